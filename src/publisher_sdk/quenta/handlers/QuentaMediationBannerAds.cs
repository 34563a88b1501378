/*
 * Narrows banner reporting by giving the load, show, close and click steps empty bodies, since
 * those calls would otherwise reach the base class; the steps not overridden here, and the
 * counters, stay with that base.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports a banner's requests, failures and revenue.</summary>
public sealed class QuentaMediationBannerAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationBannerAdsWithCounters(gameService, service)
{
    public override void SendAdLoaded(IMediationAdActionParams ad) { }

    public override void SendAdShow(IMediationAdActionParams ad) { }

    public override void SendAdClosed(IMediationAdActionParams ad) { }

    public override void SendAdClicked(IMediationAdActionParams ad) { }
}
