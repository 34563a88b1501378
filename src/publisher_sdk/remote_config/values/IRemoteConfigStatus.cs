namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Says where the current values came from.</summary>
public interface IRemoteConfigStatus
{
    /// <summary>Raised at every outcome of a fetch, also when the status stays the same.</summary>
    event Action<RemoteConfigStatus>? StatusChanged;

    RemoteConfigStatus Status { get; }
}

/// <summary>Where values came from.</summary>
public enum RemoteConfigStatus
{
    NotInitialized,

    /// <summary>Built into the game.</summary>
    Defaults,

    /// <summary>Fetched just now.</summary>
    Remotes,

    /// <summary>Kept from an earlier fetch.</summary>
    Cached,
}
