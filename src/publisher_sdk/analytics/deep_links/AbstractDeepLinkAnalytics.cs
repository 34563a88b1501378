namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the providers' deep-link handlers.</summary>
public abstract class AbstractDeepLinkAnalytics : IDeepLinkAnalytics
{
    public const string DeepLinkReceived = "appsflyer_deeplink_received";

    public virtual void SendDeepLinkReceived(string serviceName, EventData deepLink) { }

    /// <summary>Sends the link on if it came from the attribution module.</summary>
    protected static void ForwardAttributed(IAnalytics analytics, string serviceName, EventData deepLink)
    {
        if (string.Equals(serviceName, "appsflyer", StringComparison.InvariantCultureIgnoreCase))
            analytics.SendEvent(DeepLinkReceived, deepLink);
    }
}
