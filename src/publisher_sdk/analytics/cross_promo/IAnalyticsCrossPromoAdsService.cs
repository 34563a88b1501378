namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Reports cross-promotion ads to every provider.</summary>
public interface IAnalyticsCrossPromoAdsService : IAnalyticsCrossPromoAds, IAnalyticsAdMediations
{
    void AddAnalyticsCrossPromoAds(IAnalyticsCrossPromoAds handler, AdType adType);

    void AddAnalyticsAdMediations(IAnalyticsAdMediations handler);
}
