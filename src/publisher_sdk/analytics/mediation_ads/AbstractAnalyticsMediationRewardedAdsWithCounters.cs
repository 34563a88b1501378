/*
 * Gives the full-screen flow its rewarded event names and adds the one report that the base leaves
 * silent, the video watched to the end.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>The detailed events of rewarded videos.</summary>
public abstract class AbstractAnalyticsMediationRewardedAdsWithCounters(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationFullScreenAdsWithCounters(gameService, service)
{
    protected override string RequestedEventName => Rewarded.Requested;

    protected override string LoadedEventName => Rewarded.Loaded;

    protected override string LoadFailedEventName => Rewarded.LoadFailed;

    protected override string ImpressionEventName => Rewarded.Impression;

    protected override string ClickedEventName => Rewarded.Clicked;

    protected override string NeededEventName => Rewarded.Needed;

    protected override string TryShowEventName => Rewarded.TryShow;

    protected override string ShowRequestedEventName => Rewarded.Show;

    protected override string ShowFailedEventName => Rewarded.ShowFailed;

    protected override string ClosedEventName => Rewarded.Closed;

    protected virtual string FullyWatchedEventName => Rewarded.FullyWatched;

    /// <summary>
    /// Does not move the counter. Reported before the close, the full view of ad 4 carries number 4
    /// like its show; reported after it, the same view would carry 5, since SendAdClosed has
    /// counted by then.
    /// </summary>
    public override void SendAdFullyWatched(IMediationAdActionParams ad) => analytics.SendEvent(FullyWatchedEventName, Placed(ad));
}
