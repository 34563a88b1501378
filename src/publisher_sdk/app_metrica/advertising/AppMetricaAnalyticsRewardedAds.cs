/*
 * Silences nine steps of the counter-keeping base with empty overrides, while the try to show and
 * the revenue are not overridden and so keep the base's behaviour.
 */
namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports only a rewarded video's try and its revenue.</summary>
public class AppMetricaAnalyticsRewardedAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationRewardedAdsWithCounters(gameService, service)
{
    /// <summary>
    /// Neither this nor the empty methods below call the base, so its other work at these steps is
    /// dropped as well, and a subclass that calls its base here gets nothing.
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
