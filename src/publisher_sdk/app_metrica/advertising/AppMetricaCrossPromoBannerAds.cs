namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every step of a cross-promotion banner. No installer adds it.</summary>
public sealed class AppMetricaCrossPromoBannerAds(IAnalytics analytics) : AbstractAnalyticsCrossPromoBannerAdsWithCounters(analytics);
