namespace OstrelSDK.Module.Analytics.Filtering;

/// <summary>Decides by name which events a provider gets.</summary>
public interface IEventFilter
{
    bool CanSendEvent(string eventName);

    string[] GetBlockedEvents();
}
