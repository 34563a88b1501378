/*
 * Narrows the counter-keeping base to two steps of an interstitial. The try to show and the
 * revenue run through the base and are then flushed. The other overrides are empty, which silences
 * those steps.
 */
namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports only an interstitial's try and its revenue, and has both sent at once.</summary>
public sealed class AppMetricaAnalyticsMediationInterAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationInterAdsWithCounters(gameService, service)
{
    public override void SendAdTryShow(IMediationAdActionParams ad)
    {
        // The base call comes first, so that its event is already with the provider when the
        // buffer is emptied.
        base.SendAdTryShow(ad);
        AppMetricaUtility.ForceSendEvents();
    }

    public override void SendAdImpressionReceived(IMediationAdActionParams ad)
    {
        base.SendAdImpressionReceived(ad);
        AppMetricaUtility.ForceSendEvents();
    }

    /// <summary>
    /// From here down the base is not called, so anything else it does at these steps is skipped
    /// too. To report one of them again, remove its override.
    /// </summary>
    public override void SendAdRequested(IMediationAdActionParams ad) { }

    public override void SendAdLoaded(IMediationAdActionParams ad) { }

    public override void SendAdLoadFailed(IMediationAdActionParams ad) { }

    public override void SendAdShow(IMediationAdActionParams ad) { }

    public override void SendAdShowFailed(IMediationAdActionParams ad) { }

    public override void SendAdNeeded(IMediationAdActionParams ad) { }

    public override void SendAdFullyWatched(IMediationAdActionParams ad) { }

    public override void SendAdClosed(IMediationAdActionParams ad) { }

    public override void SendAdClicked(IMediationAdActionParams ad) { }
}
