namespace OstrelSDK.Module.RemoteConfig;

/// <summary>A filter as it stands in its JSON text.</summary>
public sealed class EventConfig : IEventConfig
{
    public string[]? BlockedEvents = [];

    private HashSet<string>? _blockedEventsHashSet;

    public bool IsEventBlocked(string eventName) =>
        BlockedEvents is not null && (_blockedEventsHashSet ??= [.. BlockedEvents]).Contains(eventName);
}
