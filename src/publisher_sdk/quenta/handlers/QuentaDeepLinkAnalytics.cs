/*
 * Passes each received deep link, with the name of its source service, to ForwardAttributed
 * together with the Quenta service.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;

/// <summary>Reports the attribution module's deep links.</summary>
public sealed class QuentaDeepLinkAnalytics(IQuenta service) : AbstractDeepLinkAnalytics
{
    public override void SendDeepLinkReceived(string serviceName, EventData deepLink) => ForwardAttributed(service, serviceName, deepLink);
}
