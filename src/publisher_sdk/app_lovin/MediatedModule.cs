/*
 * Offers extension methods that the ad modules and FullScreenAdUnit share: creating event
 * parameters, relaying revenue and gathering pre-bids.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;

using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.AppLovin.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using Tarnwick.Providers.Ads;

/// <summary>What the three modules do alike.</summary>
internal static class MediatedModule
{
    public static AppLovinMediationAdActionParams Describe(
        this EventAdsImplementor module, AdActionResultType result = AdActionResultType.Unknown, string? placement = null) =>
        module.CreateParameters<AppLovinMediationAdActionParams>(result, placement);

    /// <summary>
    /// Subscribes for the life of the channel and has no matching removal, so call it once for each
    /// module; a second call would report each impression twice.
    /// </summary>
    public static void RelayRevenue(this EventAdsImplementor module, IAdChannel channel) =>
        channel.RevenuePaid += ad =>
            module.Invoke_OnImpressionDataReceive(module.Describe().SetBaseParameters(ad).SetImpressionParameters(ad));

    /// <summary>Lets the pre-bid adapters bid side by side, and waits for all of them.</summary>
    public static IEnumerator<Wait> GatherBids(this AdsLoader module, IEnumerable<IEnumerator<Wait>> requests)
    {
        // ToList starts all requests before the first wait. Without it each bidder would start
        // only after the previous one had finished, and the waits would add up.
        foreach (Routine? request in requests.Select(module.CoroutineRunner.Run).ToList())
            yield return Wait.For(request);
    }
}
