namespace OstrelSDK.Module.AppMetrica.Analytics.Advertising;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports mediation starts and pre-bid requests in full.</summary>
public sealed class AppMetricaAnalyticsAdMediations(IAnalytics service) : AbstractAnalyticsAdMediations(service);
