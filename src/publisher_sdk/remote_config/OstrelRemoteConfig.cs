namespace OstrelSDK.Module.RemoteConfig;

using System.Reflection;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;

/// <summary>Keeps the cache and the remote data objects in step with the remote service.</summary>
public sealed partial class OstrelRemoteConfig(IServiceLocator serviceLocator, ILogger logger, IRemoteConfigDefaults defaults)
    : IRemoteConfig
{
    private readonly IServiceLocator _serviceLocator = serviceLocator;
    private readonly ILogger _logger = logger;
    private readonly IRemoteConfigDefaults _defaults = defaults;
    private readonly List<IRemoteConfigData> _remoteDataTypes = [];
    private readonly List<IRemoteConfigData> _updatableRemoteDataTypes = [];
    private IRemoteConfigService? _remoteConfigService;
    private IRemoteConfigAnalyticsService? _analytics;
    private bool _isFirstUpdate = true;

    public OstrelRemoteConfig()
        : this(Ostrel.ServiceLocator, Ostrel.Logger, RemoteConfigDefaults.Instance)
    {
    }

    public event Action<RemoteConfigError>? Error;

    public event Action<RemoteConfigStatus>? StatusChanged;

    public event Action? ServiceInitialized;

    public event Action? FullyInitialized;

    public bool IsServiceInitialized { get; private set; }

    public bool IsFullyInitialized { get; private set; }

    public RemotesCache Cache { get; } = new();

    public RemoteConfigStatus Status => Cache.Status;

    private string Label => _remoteConfigService?.RemoteConfigLabel ?? AbstractRemoteConfigService.DefaultLabel;

    public void Initialize()
    {
        _analytics = _serviceLocator.Resolve<IRemoteConfigAnalyticsService>();
        IReadOnlyDictionary<string, ConfigValue> defaults = _defaults.GetDefaults();
        Cache.SaveCache(RemoteConfigStatus.Defaults, defaults);
        _remoteConfigService = _serviceLocator.Resolve<IRemoteConfigService>();
        if (_remoteConfigService is null)
            _logger.LogError($"{Label} The preferred remote config service is not bound. The defaults are used.");
        else
            StartService(_remoteConfigService, defaults);

        AdoptDataObjects();
        Fetch();
        IsServiceInitialized = true;
        ServiceInitialized?.Invoke();

        // Without a service the defaults are final, and nobody should wait for better.
        if (_remoteConfigService is null)
            OnStatusChanged(RemoteConfigStatus.Defaults);
    }

    public IRemoteConfig StopFetch()
    {
        _remoteConfigService?.CancelFetch();
        return this;
    }

    public IRemoteConfig LockStatus()
    {
        Cache.SetLock(true);
        return this;
    }

    public IRemoteConfig UpdateCache()
    {
        if (_remoteConfigService is { } service)
            Cache.SaveCache(service.Status, service.GetAllKeyValues());

        UpdateRemoteClassesData();
        return this;
    }

    public void CheckForUpdates()
    {
        if (_remoteConfigService is { } service)
            _analytics?.SendRemotesRequested(service.ServiceName);

        Cache.SetLock(false);
        Fetch();
    }

    public void InvokeOnFullyInitialized(Action<RemoteConfigStatus> action) => InvokeOnFullyInitialized(() => action(Status));

    public void InvokeOnFullyInitialized(Action action)
    {
        if (IsFullyInitialized)
            action();
        else
            FullyInitialized += action;
    }

    public void InvokeOnServiceInitialized(Action action)
    {
        if (IsServiceInitialized)
            action();
        else
            ServiceInitialized += action;
    }

    private static EventMap RawValuesOf(IValuesCollector values) =>
        values.GetAllKeyValues().ToDictionary(pair => pair.Key, pair => pair.Value.Value);

    private void StartService(IRemoteConfigService service, IReadOnlyDictionary<string, ConfigValue> defaults)
    {
        _logger.LogInfo($"{Label} RemoteConfig service is {service.GetType().Name}");
        service.StatusChanged += OnStatusChanged;
        service.ValuesUpdated += () => _analytics?.SendRemotesUpdate(service.ServiceName, RawValuesOf(service));
        service.FetchError += error =>
        {
            Error?.Invoke(error);
            _analytics?.SendRemotesResponseError(service.ServiceName, error.Log);
        };
        service.Fetched += () => _analytics?.SendRemotesResponse(service.ServiceName, RawValuesOf(service));
        service.Initialize(defaults);
        _analytics?.SendRemotesRequested(service.ServiceName);
    }

    private void AdoptDataObjects()
    {
        foreach (IRemoteConfigData data in _serviceLocator.ResolveMany<IRemoteConfigData>().Distinct())
        {
            _remoteDataTypes.Add(data);
            if (data.GetType().GetCustomAttribute<RemoteConfigDataAttribute>() is { IsPermanent: false })
                _updatableRemoteDataTypes.Add(data);

            UpdateRemoteClassData(data);
        }
    }

    private void Fetch() => Attempt.Run(() => _remoteConfigService?.Fetch(), $"{Label} Fetch");

    private void OnStatusChanged(RemoteConfigStatus status)
    {
        _logger.LogInfo($"{Label} React to new Remote service status {status}");
        UpdateCache().LogAllKeyValues();
        if (!IsFullyInitialized)
        {
            IsFullyInitialized = true;
            FullyInitialized?.Invoke();
        }

        StatusChanged?.Invoke(status);
    }

    private void UpdateRemoteClassesData()
    {
        (_isFirstUpdate ? _remoteDataTypes : _updatableRemoteDataTypes).ForEach(UpdateRemoteClassData);
        _isFirstUpdate = false;
    }

    private void UpdateRemoteClassData(IRemoteConfigData data)
    {
        RemoteFields.Fill(data, (key, type) => RemoteFields.Read(this, key, type), "Error during {0} update  on field {1}: {2}");
        data.UpdateNotify();
    }
}
