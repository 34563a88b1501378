namespace OstrelSDK.Module.RemoteConfig;

/// <summary>Knows which events are blocked.</summary>
public interface IEventConfig
{
    bool IsEventBlocked(string eventName);
}
