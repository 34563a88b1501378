/*
 * Narrows rewarded video reporting by giving the needed, show, fully watched, close and click
 * steps empty bodies. Unlike the banner handler, it leaves SendAdLoaded to the base class, so
 * loads are not silenced here. Steps without an override keep the base behaviour.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports a rewarded video's loads, the try to show it, and its revenue.</summary>
public sealed class QuentaMediationRewardedAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationRewardedAdsWithCounters(gameService, service)
{
    public override void SendAdNeeded(IMediationAdActionParams ad) { }

    public override void SendAdShow(IMediationAdActionParams ad) { }

    public override void SendAdFullyWatched(IMediationAdActionParams ad) { }

    public override void SendAdClosed(IMediationAdActionParams ad) { }

    public override void SendAdClicked(IMediationAdActionParams ad) { }
}
