namespace OstrelSDK.Module.Analytics.Filtering;

/// <summary>Blocks a fixed list of names, matched exactly.</summary>
public sealed class EventsFilter(params string[] blockedEvents) : IEventFilter
{
    private readonly HashSet<string> _blockedEvents = [.. blockedEvents];

    public bool CanSendEvent(string eventName) => !_blockedEvents.Contains(eventName);

    public string[] GetBlockedEvents() => [.. _blockedEvents];
}
