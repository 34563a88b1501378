namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports an interstitial up to the try to show it, and its revenue.</summary>
public sealed class QuentaMediationInterAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationInterAdsWithCounters(gameService, service)
{
    public override void SendAdShow(IMediationAdActionParams ad) { }

    public override void SendAdClosed(IMediationAdActionParams ad) { }

    public override void SendAdClicked(IMediationAdActionParams ad) { }
}
