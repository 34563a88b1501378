namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every step of a cross-promotion ad in the world. No installer adds it.</summary>
public sealed class AppMetricaCrossPromoInGameAds(IAnalytics analytics) : AbstractAnalyticsCrossPromoInGameAdsWithCounters(analytics);
