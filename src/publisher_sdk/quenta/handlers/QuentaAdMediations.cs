namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports how a mediation's start ended, and the pre-bid requests.</summary>
public sealed class QuentaAdMediations(IAnalytics service) : AbstractAnalyticsAdMediations(service)
{
    public override void SendMediationInit(string mediationName, string version) { }
}
