namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports hangs.</summary>
public sealed class QuentaApplicationHealth(IAnalytics service) : AbstractApplicationHealthAnalytics(service);
