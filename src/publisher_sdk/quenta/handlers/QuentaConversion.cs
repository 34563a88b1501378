namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports conversion data.</summary>
public sealed class QuentaConversion(IAnalytics service) : AbstractAnalyticsConversion(service);
