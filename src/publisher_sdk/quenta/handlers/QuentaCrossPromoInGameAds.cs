namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports every step of a cross-promotion ad in the world.</summary>
public sealed class QuentaCrossPromoInGameAds(IAnalytics analytics) : AbstractAnalyticsCrossPromoInGameAdsWithCounters(analytics);
