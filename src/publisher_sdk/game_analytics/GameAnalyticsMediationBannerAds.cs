/*
 * Turns the steps of a banner's life into ad events. Each override builds the properties with
 * helpers of the base class and passes them to an AdStepSender, which fills absent values and
 * calls SendAdEvent. Closing takes another way, as a named event through SendEvent.
 */
namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers.Analytics;

/// <summary>Reports the steps of a banner. No installer adds it.</summary>
public sealed class GameAnalyticsMediationBannerAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationBannerAdsWithCounters(gameService, service)
{
    private AdStepSender GameAnalytics => new(analytics, AdKind.Banner);

    public override void SendAdRequested(IMediationAdActionParams ad) => GameAnalytics.Send(
        AdStep.Request, ad, CreateParameters(ad, includeImpressionData: false, includeMediation: true, includeAdNetwork: true));

    public override void SendAdLoaded(IMediationAdActionParams ad)
    {
        GameAnalytics.Send(AdStep.Loaded, ad, WithCreative(Counted(ad, includeAdNetwork: true), ad));
        // Counting comes after the send, so the properties of this load are built before CountAd
        // runs.
        CountAd();
    }

    public override void SendAdShow(IMediationAdActionParams ad) =>
        GameAnalytics.Send(AdStep.Show, ad, Visibility(ad, AdAnalyticsEvents.Values.On, includeMediation: false));

    public override void SendAdShowFailed(IMediationAdActionParams ad) =>
        GameAnalytics.Send(AdStep.FailedShow, ad, WithError(Placed(ad), ad));

    /// <summary>
    /// SendEvent has no argument for the mediation, which Send passes separately, so here the
    /// mediation is asked for among the properties.
    /// </summary>
    public override void SendAdClosed(IMediationAdActionParams ad) =>
        analytics.SendEvent(
            VisibilityEventName, AdStepSender.Completed(Visibility(ad, AdAnalyticsEvents.Values.Off, includeMediation: true)));

    public override void SendAdClicked(IMediationAdActionParams ad) => GameAnalytics.Send(AdStep.Clicked, ad, Placed(ad));

    public override void SendAdImpressionReceived(IMediationAdActionParams ad) { }

    private EventMap Visibility(IMediationAdActionParams ad, string visibility, bool includeMediation)
    {
        EventMap properties = CreateParameters(ad, includeImpressionData: false, includeMediation, includeAdNetwork: true);
        // Assigning through the indexer replaces a value that CreateParameters may have set under
        // the same key, where Add would throw.
        properties[VisibilityParameter] = visibility;
        properties[PlacementParameter] = ad.Placement;
        // A null or empty format leaves the key out altogether. Added as null, it would be sent as
        // "missing" by Completed.
        if (!string.IsNullOrEmpty(ad.AdFormatName))
            properties[GameAnalyticsConstants.AdFormat] = ad.AdFormatName;

        return properties;
    }
}
