/*
 * Turns the steps of a rewarded video's life into ad events, through an AdStepSender made for that
 * kind. Steps that the provider has a shape for go through Send. The attempt to show and the
 * closing go through SendPlain, which logs a note and then calls SendEvent, and an impression is
 * only logged.
 */
namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers.Analytics;

/// <summary>Reports the steps of a rewarded video. No installer adds it.</summary>
public sealed class GameAnalyticsMediationRewardedAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationRewardedAdsWithCounters(gameService, service)
{
    private AdStepSender GameAnalytics => new(analytics, AdKind.RewardedVideo);

    public override void SendAdRequested(IMediationAdActionParams ad) =>
        GameAnalytics.Send(AdStep.Request, ad, Counted(ad, includeAdNetwork: true));

    /// <summary>
    /// Request and load carry the Counted properties, while the steps from the attempt to show
    /// onwards carry the Placed ones.
    /// </summary>
    public override void SendAdLoaded(IMediationAdActionParams ad) =>
        GameAnalytics.Send(AdStep.Loaded, ad, WithCreative(Counted(ad, includeAdNetwork: true), ad));

    public override void SendAdTryShow(IMediationAdActionParams ad) => GameAnalytics.SendPlain("TryShow", TryShowEventName, Placed(ad));

    public override void SendAdShow(IMediationAdActionParams ad) => GameAnalytics.Send(AdStep.Show, ad, Placed(ad));

    public override void SendAdShowFailed(IMediationAdActionParams ad) =>
        GameAnalytics.Send(AdStep.FailedShow, ad, WithError(Placed(ad), ad));

    public override void SendAdFullyWatched(IMediationAdActionParams ad) => GameAnalytics.Send(AdStep.RewardReceived, ad, Placed(ad));

    public override void SendAdClicked(IMediationAdActionParams ad) => GameAnalytics.Send(AdStep.Clicked, ad, Placed(ad));

    public override void SendAdImpressionReceived(IMediationAdActionParams ad) => GameAnalytics.NoteUnsupported("AdImpressionReceived");

    public override void SendAdClosed(IMediationAdActionParams ad)
    {
        GameAnalytics.SendPlain("AdClosed", ClosedEventName, Placed(ad));
        // The count moves on at closing, once the event is sent, and not at loading as for a
        // banner. Loads that are repeated before a closing therefore do not advance it from here.
        CountAd();
    }
}
