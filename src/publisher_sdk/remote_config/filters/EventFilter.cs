namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;

/// <summary>Blocks the events of a remote list.</summary>
public sealed class EventFilter : IEventFilter
{
    private readonly EventConfig? _eventConfig;

    public EventFilter(EventConfig? eventConfig)
    {
        _eventConfig = eventConfig;
        if (eventConfig is null)
            Ostrel.Logger.LogError("Events config is null. You should not create empty filter");
    }

    public bool CanSendEvent(string eventName) => _eventConfig?.IsEventBlocked(eventName) != true;

    public string[] GetBlockedEvents() => _eventConfig?.BlockedEvents ?? [];
}
