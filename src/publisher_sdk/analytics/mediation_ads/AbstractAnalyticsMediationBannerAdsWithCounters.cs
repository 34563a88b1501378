/*
 * Reports a banner's life with the counters of the base class, where each load closes one number
 * and opens the next. Showing and hiding become a single visibility event with the value on or
 * off, and needs and show attempts are not reported.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>The detailed events of a banner, which counts as an ad each time it loads.</summary>
public abstract class AbstractAnalyticsMediationBannerAdsWithCounters(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationAdsWithCounters(gameService, service)
{
    protected override string RequestedEventName => Banner.Requested;

    protected override string LoadedEventName => Banner.Loaded;

    protected override string LoadFailedEventName => Banner.LoadFailed;

    protected override string ImpressionEventName => Banner.Impression;

    protected override string ClickedEventName => Banner.Clicked;

    /// <summary>
    /// This name and the next are read only by the base versions of SendAdNeeded and SendAdTryShow,
    /// which are overridden below to send nothing. A subclass that restores either must also supply
    /// its name.
    /// </summary>
    protected override string NeededEventName => "";

    protected override string TryShowEventName => "";

    protected virtual string VisibilityEventName => Banner.Visibility;

    protected virtual string VisibilityParameter => Parameters.Visible;

    /// <summary>
    /// The load has already moved the counter: the first banner loads as 1, Number becomes 2, and
    /// its revenue is reported for 2 - 1 = 1.
    /// </summary>
    protected override int ImpressionNumber => Number - 1;

    public override void SendAdRequested(IMediationAdActionParams ad) =>
        analytics.SendEvent(
            RequestedEventName, CreateParameters(ad, includeImpressionData: false, includeMediation: true, includeAdNetwork: false));

    public override void SendAdLoaded(IMediationAdActionParams ad)
    {
        analytics.SendEvent(LoadedEventName, WithCreative(Counted(ad, includeAdNetwork: true), ad));
        // Comes after the event, so a load that follows three failures still reports retry 3.
        CountAd();
    }

    public override void SendAdNeeded(IMediationAdActionParams ad) { }

    public override void SendAdTryShow(IMediationAdActionParams ad) { }

    public override void SendAdShow(IMediationAdActionParams ad) => SendVisibility(ad, Values.On);

    public override void SendAdClosed(IMediationAdActionParams ad) => SendVisibility(ad, Values.Off);

    private void SendVisibility(IAdActionParams ad, string visibility) =>
        analytics.SendEvent(VisibilityEventName, new EventMap { [VisibilityParameter] = visibility, [PlacementParameter] = ad.Placement });
}
