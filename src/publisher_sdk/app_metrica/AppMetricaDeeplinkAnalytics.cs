/*
 * Passes each deep link, with the name of the service that received it, to the AppMetrica adapter
 * through the base's ForwardAttributed.
 */
namespace OstrelSDK.Module.AppMetrica.Analytics.Deeplink;

using OstrelSDK.Module.Analytics;

/// <summary>Reports the attribution module's deep links.</summary>
public sealed class AppMetricaDeeplinkAnalytics(IAppMetricaAnalytics analytics) : AbstractDeepLinkAnalytics
{
    public override void SendDeepLinkReceived(string serviceName, EventData deepLink) =>
        ForwardAttributed(analytics, serviceName, deepLink);
}
