namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every step of an interstitial. No installer adds it.</summary>
public sealed class AppMetricaAnalyticsInterAds(IAnalyticsGameService? gameService, IAnalytics service)
    : AbstractAnalyticsMediationInterAdsWithCounters(gameService, service);
