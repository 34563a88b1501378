/*
 * Gives the full-screen flow its interstitial event names; the steps, the counters and the moment
 * of counting are those of the base classes.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>The detailed events of interstitials.</summary>
public abstract class AbstractAnalyticsMediationInterAdsWithCounters(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationFullScreenAdsWithCounters(gameService, service)
{
    protected override string RequestedEventName => Inter.Requested;

    protected override string LoadedEventName => Inter.Loaded;

    protected override string LoadFailedEventName => Inter.LoadFailed;

    protected override string ImpressionEventName => Inter.Impression;

    protected override string ClickedEventName => Inter.Clicked;

    protected override string NeededEventName => Inter.Needed;

    protected override string TryShowEventName => Inter.TryShow;

    protected override string ShowRequestedEventName => Inter.Show;

    protected override string ShowFailedEventName => Inter.ShowFailed;

    protected override string ClosedEventName => Inter.Closed;

    /// <summary>
    /// Shorter than the 60 s of the base: after a need at 0 s, an equal one at 20 s is reported
    /// here, where the base delay would drop it.
    /// </summary>
    protected override double AdNeededEventDelaySeconds => 15.0;
}
