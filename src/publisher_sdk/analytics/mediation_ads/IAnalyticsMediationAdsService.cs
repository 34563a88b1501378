namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Reports the advertising module's steps to every provider.</summary>
public interface IAnalyticsMediationAdsService : IAnalyticsMediationAds, IAnalyticsAdMediations, IAnalyticsAdMediationsWithCustomAdapters
{
    void AddAnalyticsAdMediations(IAnalyticsAdMediations handler);

    void AddAnalyticsAds(IAnalyticsMediationAds handler, AdType adType);

    /// <summary>How many ads of the kind have been watched to the end, over all runs.</summary>
    int GetFullViewsCount(AdType adType);
}
