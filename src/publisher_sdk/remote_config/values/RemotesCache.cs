namespace OstrelSDK.Module.RemoteConfig;

/// <summary>All remote values as they were at the last update. The map is replaced whole, never edited.</summary>
public sealed class RemotesCache
{
    public RemoteConfigStatus Status { get; private set; }

    public bool IsLocked { get; private set; }

    public IReadOnlyDictionary<string, ConfigValue> KeyValues { get; private set; } = new Dictionary<string, ConfigValue>();

    public void SaveCache(RemoteConfigStatus status, IReadOnlyDictionary<string, ConfigValue> data)
    {
        if (!IsLocked)
            (Status, KeyValues) = (status, data);
    }

    public void SetLock(bool isLocked) => IsLocked = isLocked;
}
