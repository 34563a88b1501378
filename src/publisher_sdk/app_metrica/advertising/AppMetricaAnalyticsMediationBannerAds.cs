namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every step of a mediated banner. No installer adds it.</summary>
public sealed class AppMetricaAnalyticsMediationBannerAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AppMetricaAnalyticsBannerAds(gameService, service);
