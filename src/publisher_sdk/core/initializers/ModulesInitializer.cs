namespace OstrelSDK.Module.Core;

/// <summary>Runs the modules' routines in order. A module that fails is logged and left behind; the start-up goes on.</summary>
public sealed class ModulesInitializer : IModulesInitializer, IResolvable
{
    private readonly SortedDictionary<ModuleType, IModuleInitializer> _modulesInitializers = [];
    private IServiceLocator _serviceLocator = null!;
    private ILogger _logger = null!;
    private bool _isInitialized;

    public event Action<ModuleType>? OnModuleInitialized;

    public event Action<float>? ModuleInitializationProgress;

    public void ResolveDependencies(IServiceLocator serviceLocator)
    {
        _serviceLocator = serviceLocator;
        _logger = serviceLocator.Require<ILogger>();
    }

    public bool AddInitializer(IModuleInitializer? initializer)
    {
        if (_isInitialized)
            return Refuse("Cannot add module initializer, when modules already initialized.");

        if (initializer is null)
            return Refuse("Initializer cannot be null.");

        return _modulesInitializers.TryAdd(initializer.Module, initializer) || Refuse($"{initializer.Module} initializer already added!");
    }

    public bool IsModuleInitialized(ModuleType module) => _modulesInitializers.GetValueOrDefault(module) is { IsInitialized: true };

    public IEnumerator<Wait> InitializeAllModules()
    {
        if (_isInitialized)
            yield break;

        IInitObserver? observer = _serviceLocator.Resolve<IInitObserver>();
        IModuleInitializer[] modules = _modulesInitializers.Values.ToArray();
        int done = 0;
        foreach (IModuleInitializer module in modules.Where(module => !module.IsInitialized))
        {
            float startTime = observer?.CurrentTime ?? 0f;
            _logger.LogInfo($"{module.Module} Module Initialization");
            bool hasSucceeded = false;

            // The module runs as a routine of its own, so that an exception ends it and not this one.
            yield return Wait.For(_serviceLocator.Require<ICoroutineRunner>().Run(Initialize(module, () => hasSucceeded = true)));

            observer?.SetModuleInitTime(module.Module, startTime);
            ModuleInitializationProgress?.Invoke((float)++done / modules.Length);
            if (hasSucceeded)
                Attempt.Run(() => OnModuleInitialized?.Invoke(module.Module), $"A listener of the {module.Module} module");
            else
                _logger.LogError($"{module.Module} Module failed to initialize. Start-up goes on without it.");
        }

        ModuleInitializationProgress?.Invoke(1f);
        foreach (IModuleInitializer module in modules)
            Attempt.Run(module.PostInitialize, $"Post-initialization of the {module.Module} module");

        _isInitialized = true;
    }

    private static IEnumerator<Wait> Initialize(IModuleInitializer module, Action succeeded)
    {
        yield return Wait.For(module.Initialize());
        succeeded();
    }

    private bool Refuse(string reason)
    {
        _logger.LogError(reason);
        return false;
    }
}
