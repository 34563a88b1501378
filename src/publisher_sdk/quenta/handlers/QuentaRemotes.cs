namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Reports the remote configuration, and gives the client the player's A/B groups.</summary>
public sealed class QuentaRemotes(IAnalytics analytics) : AbstractRemoteConfigAnalytics(analytics)
{
    public override void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string> properties) =>
        (Analytics as IQuenta)?.SetAbProperties(remoteServiceAbbreviation, properties);
}
