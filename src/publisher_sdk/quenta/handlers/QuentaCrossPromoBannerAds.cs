/*
 * Silences the visibility, click, show and close reports of cross-promotion banners by overriding
 * them with empty bodies; whatever else is reported is left to the base class with counters.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports only the errors of cross-promotion banners.</summary>
public sealed class QuentaCrossPromoBannerAds(IAnalytics analytics) : AbstractAnalyticsCrossPromoBannerAdsWithCounters(analytics)
{
    public override void SendAdVisibilityChanged(ICrossPromoAdActionParams ad, bool isVisible) { }

    public override void SendAdClicked(ICrossPromoAdActionParams ad) { }

    public override void SendAdShow(ICrossPromoAdActionParams ad) { }

    public override void SendAdClosed(ICrossPromoAdActionParams ad) { }
}
