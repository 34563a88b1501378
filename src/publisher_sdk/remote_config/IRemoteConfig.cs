namespace OstrelSDK.Module.RemoteConfig;

/// <summary>The remote values, as the rest of the SDK reads them.</summary>
public interface IRemoteConfig : IValuesGetter, IRemoteConfigStatus, IValuesCollector
{
    /// <summary>The defaults are in place and the fetch has begun.</summary>
    event Action? ServiceInitialized;

    /// <summary>The first fetch has ended, well or not.</summary>
    event Action? FullyInitialized;

    event Action<RemoteConfigError>? Error;

    bool IsServiceInitialized { get; }

    bool IsFullyInitialized { get; }

    RemotesCache Cache { get; }

    void Initialize();

    IRemoteConfig StopFetch();

    /// <summary>Freezes the values until <see cref="CheckForUpdates"/>.</summary>
    IRemoteConfig LockStatus();

    IRemoteConfig UpdateCache();

    void CheckForUpdates();

    void LogAllKeyValues();

    void InvokeOnFullyInitialized(Action<RemoteConfigStatus> action);

    void InvokeOnFullyInitialized(Action action);

    /// <exception cref="InvalidCastException">The type is not supported, or the text names no member of it.</exception>
    T GetValue<T>(string key);
}
