namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every step of a banner. No installer adds it.</summary>
public class AppMetricaAnalyticsBannerAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationBannerAdsWithCounters(gameService, service);
