namespace OstrelSDK.Module.Analytics;

/// <summary>Takes the link through which the game was opened.</summary>
public interface IDeepLinkAnalytics
{
    void SendDeepLinkReceived(string serviceName, EventData deepLink);
}
