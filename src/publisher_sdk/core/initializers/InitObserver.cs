namespace OstrelSDK.Module.Core;

/// <summary>Collects the start-up times and hands them out when the SDK is up.</summary>
public sealed class InitObserver : IInitObserver
{
    private readonly Dictionary<ModuleType, ModuleInfo> _moduleInfos = [];
    private readonly Dictionary<IInitializable, InitializerInfo> _initializers = [];
    private float _timeSinceStartup;
    private float _initTime;

    public event Action<IOstrelInitInfo>? OnInitDataReady;

    public float CurrentTime => Clock.RealTime - _timeSinceStartup;

    public float InitStarted()
    {
        Ostrel.Logger.LogInfo("Start OstrelSDK initialization");
        return _timeSinceStartup = Clock.RealTime;
    }

    public float InitCompleted()
    {
        _initTime = CurrentTime;
        Ostrel.Logger.LogInfo($"OstrelSDK initialization time {_initTime}");
        OnInitDataReady?.Invoke(new OstrelInitInfo(_timeSinceStartup, _initTime, _moduleInfos));
        return _initTime;
    }

    public float SetModuleUnitInitTime(ModuleType moduleType, string name, float startTime, bool isUserDependent)
    {
        float elapsed = CurrentTime - startTime;
        ModuleInfo module = InfoOf(moduleType);
        module.Records.Add(new TimeRecord(isUserDependent, name, elapsed));
        Ostrel.Logger.LogInfo($"{name} time in {module.Name} (+{elapsed}) {CurrentTime}");
        return elapsed;
    }

    public float SetModuleInitTime(ModuleType moduleType, float startTime)
    {
        ModuleInfo module = InfoOf(moduleType);
        module.InitTime = CurrentTime - startTime;
        Ostrel.Logger.LogInfo($"{module.Name} Initialization time: (+{module.InitTime}) {CurrentTime}");
        return module.InitTime;
    }

    public void SubscribeToInitializer(IInitializable? initializable, ModuleType moduleType, string serviceName)
    {
        if (initializable is not null && _initializers.TryAdd(initializable, new InitializerInfo(serviceName, 0f, moduleType)))
            initializable.OnServiceInitializationStart += NoteStart;
    }

    private void NoteStart(IInitializable service)
    {
        service.OnServiceInitializationStart -= NoteStart;
        _initializers[service] = _initializers[service] with { InitStartTime = CurrentTime };
        service.OnServiceInitialized += NoteReport;
    }

    private void NoteReport(IInitializable service, InitializationStatus status)
    {
        if (status == InitializationStatus.None)
            return;

        service.OnServiceInitialized -= NoteReport;
        if (_initializers.Remove(service, out InitializerInfo info))
            SetModuleUnitInitTime(info.ModuleType, info.Name, info.InitStartTime, isUserDependent: false);
    }

    private ModuleInfo InfoOf(ModuleType moduleType)
    {
        if (!_moduleInfos.TryGetValue(moduleType, out ModuleInfo? info))
            _moduleInfos[moduleType] = info = new ModuleInfo($"{moduleType}Module");

        return info;
    }

    private readonly record struct InitializerInfo(string Name, float InitStartTime, ModuleType ModuleType);
}
