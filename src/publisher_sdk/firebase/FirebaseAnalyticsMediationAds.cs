/*
 * Turns each ad impression into one or two revenue events built from the same map. The custom
 * event is sent for each impression, while the standard one is held back for networks on the
 * ignore list. Fully watched ads go to SendMilestone by their type instead.
 */
namespace OstrelSDK.Module.Firebase;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports the revenue of every ad, and the milestones of ads watched.</summary>
public sealed class FirebaseAnalyticsMediationAds(IAnalyticsMediationAdsService adsService, IAnalytics service)
    : AbstractAnalyticsMediationAds(adsService, service, AnalyticsOverridableModule.Firebase)
{
    /// <summary>
    /// Read once at construction; a missing settings asset or a disabled filter gives an empty
    /// list, and then no network is held back.
    /// </summary>
    private readonly string[] _networksToIgnore =
        FirebaseRevenueFilterSettings.Instance is { RevenueFilterEnabled: true } filter ? [.. filter.NetworksToFilter.Distinct()] : [];

    public override void SendAdFullyWatched(IMediationAdActionParams ad) => SendMilestone(ad.AdType);

    public override void SendAdImpressionReceived(IMediationAdActionParams ad)
    {
        var properties = new EventMap
        {
            [FirebaseConstants.AdPlatform] = ad.MediationName,
            [FirebaseConstants.AdSource] = ad.AdNetworkName,
            [FirebaseConstants.AdUnitName] = ad.AdTypeName,
            [FirebaseConstants.AdFormat] = ad.AdFormatName,
            [FirebaseConstants.Placement] = ad.Placement,
            [FirebaseConstants.Currency] = "USD",
            [FirebaseConstants.Value] = ad.Revenue,
        };

        analytics.SendEvent(FirebaseConstants.CustomAdImpressionEventName, properties);
        // Matches any part of the name and ignores case, so the entry AdMob also catches
        // admob_native; an ad without a network name matches nothing, and its event is sent.
        if (!_networksToIgnore.Any(network => ad.AdNetworkName?.Contains(network, StringComparison.InvariantCultureIgnoreCase) == true))
            analytics.SendEvent(FirebaseConstants.AdImpressionEventName, properties);
    }
}
