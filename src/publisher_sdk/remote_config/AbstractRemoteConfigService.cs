/*
 * Gives remote config providers a common life cycle. A derived service starts its fetch and
 * reports the end through NotifyFetchCompleted or NotifyFetchFailed; both cache the keys, refresh
 * the status and then raise the matching event. Pushed updates take a separate path, from an
 * optional listener into OnPushedUpdate. Initialize must run first, because it connects that
 * listener, and Dispose disconnects it.
 */
namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;

/// <summary>Base of the remote services: turns the end of a fetch, or a pushed update, into a status and an event.</summary>
public abstract class AbstractRemoteConfigService(IServiceLocator serviceLocator, ILogger logger) : IRemoteConfigService, IDisposable
{
    internal const string DefaultLabel = "[RemoteConfig] ";

    private RemoteConfigStatus _remotesStatus;
    private IRemoteConfigUpdateListener? _remoteConfigListener;

    protected AbstractRemoteConfigService()
        : this(Ostrel.ServiceLocator, Ostrel.Logger)
    {
    }

    public event Action<RemoteConfigStatus>? StatusChanged;

    public event Action? Fetched;

    public event Action? ValuesUpdated;

    public event Action<RemoteConfigError>? FetchError;

    public abstract string ServiceName { get; }

    public virtual string RemoteConfigLabel => DefaultLabel;

    public RemoteConfigStatus Status
    {
        get => _remotesStatus;
        private set
        {
            // Runs on every assignment, so StatusChanged is raised even when the value stays the
            // same. The field is stored before the event, so handlers that read Status see the new
            // value.
            Logger.LogInfo($"{RemoteConfigLabel} new remote service status: {value}, old: {_remotesStatus}");
            _remotesStatus = value;
            StatusChanged?.Invoke(value);
        }
    }

    protected IServiceLocator ServiceLocator { get; } = serviceLocator;

    protected ILogger Logger { get; } = logger;

    public virtual void Initialize(IReadOnlyDictionary<string, ConfigValue> defaults)
    {
        // An override must call this base method, or pushed updates are never heard. A null
        // listener is allowed and leaves only fetches.
        _remoteConfigListener = ServiceLocator.Resolve<IRemoteConfigUpdateListener>();
        _remoteConfigListener?.Updated += OnPushedUpdate;
    }

    public abstract void Fetch();

    public abstract void CancelFetch();

    public abstract IReadOnlyDictionary<string, ConfigValue> GetAllKeyValues();

    public abstract bool GetBool(string key);

    public abstract string GetString(string key);

    public abstract int GetInt(string key);

    public abstract long GetLong(string key);

    public abstract float GetFloat(string key);

    public abstract double GetDouble(string key);

    public abstract IEnumerable<byte> GetBytes(string key);

    public abstract T GetEnum<T>(string key) where T : struct, Enum;

    public abstract object? GetEnum(string key, Type type);

    public void Dispose()
    {
        _remoteConfigListener?.Updated -= OnPushedUpdate;
        _remoteConfigListener?.StopTracking();
    }

    protected abstract RemoteConfigStatus GetActualStatus();

    protected abstract void CacheKeys();

    protected virtual void UpdateValues() { }

    protected void NotifyFetchCompleted()
    {
        // Tracking of pushed updates is started only here, after a successful fetch; a failed one
        // does not start it.
        _remoteConfigListener?.StartTracking();
        CacheKeys();
        Status = GetActualStatus();
        Fetched?.Invoke();
    }

    protected void NotifyFetchFailed(ErrorType errorType, string message)
    {
        // A failure also refreshes keys and status, so that handlers of FetchError find both up to
        // date.
        CacheKeys();
        Status = GetActualStatus();
        FetchError?.Invoke(new RemoteConfigError(errorType, message));
    }

    private void OnPushedUpdate()
    {
        // An update that comes before any status has been set is dropped, without an event.
        if (Status == RemoteConfigStatus.NotInitialized)
            return;

        // Values are refreshed before the status and the events, so handlers read the new ones.
        UpdateValues();
        Status = RemoteConfigStatus.Remotes;
        ValuesUpdated?.Invoke();
        Logger.LogInfo($"{RemoteConfigLabel}Remote updated values: {JsonUtility.Serialize(GetAllKeyValues())}");
    }
}
