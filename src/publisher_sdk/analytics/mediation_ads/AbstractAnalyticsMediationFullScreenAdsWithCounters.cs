/*
 * Reports ads that take over the screen, leaving the event names to subclasses. Only closing calls
 * CountAd, so the request, load, show and revenue that come before it share one number, by which
 * they can be joined.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>The detailed events of an ad that covers the game, which counts when it is closed.</summary>
public abstract class AbstractAnalyticsMediationFullScreenAdsWithCounters(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationAdsWithCounters(gameService, service)
{
    protected abstract string ShowRequestedEventName { get; }

    protected abstract string ShowFailedEventName { get; }

    protected abstract string ClosedEventName { get; }

    public override void SendAdRequested(IMediationAdActionParams ad) =>
        analytics.SendEvent(RequestedEventName, Counted(ad, includeAdNetwork: false));

    public override void SendAdLoaded(IMediationAdActionParams ad)
    {
        // Loading does not reset Retry; the failures before it stay visible until the ad is
        // closed.
        EventMap properties = Counted(ad, includeAdNetwork: true);
        properties[RevenueParameter] = ad.Revenue;
        analytics.SendEvent(LoadedEventName, WithCreative(properties, ad));
    }

    public override void SendAdShow(IMediationAdActionParams ad) => analytics.SendEvent(ShowRequestedEventName, Placed(ad));

    /// <summary>
    /// A failed show does not count as an ad, so the next attempt keeps the same number.
    /// </summary>
    public override void SendAdShowFailed(IMediationAdActionParams ad) =>
        analytics.SendEvent(ShowFailedEventName, Placed(ad, includeError: true));

    public override void SendAdClosed(IMediationAdActionParams ad)
    {
        analytics.SendEvent(ClosedEventName, Placed(ad));
        // The first ad closes as 1, and the next request then carries number 2 and retry 0.
        CountAd();
    }
}
