namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Hands the player's A/B tests to the analytics, whenever there are any.</summary>
public sealed class AbTestControl : IDisposable
{
    private readonly IAnalyticsManager? _analyticsManager = Ostrel.ServiceLocator.Resolve<IAnalyticsManager>();
    private readonly RemoteConfigSettings _configSettings = Ostrel.Settings.RemoteConfigSettings;
    private AbTestData? _abTestData;

    public AbTestControl() => Ostrel.ServiceLocator.Require<IRemoteConfig>().InvokeOnFullyInitialized(Follow);

    private string ServiceAbbreviation => _configSettings.PreferredRemoteConfigService switch
    {
        RemoteConfigServiceType.Firebase => "FBS",
        RemoteConfigServiceType.GameAnalytics => "GMA",
        _ => "Unknown",
    };

    public void Dispose() => _abTestData?.Updated -= Report;

    private void Follow()
    {
        _abTestData = Ostrel.ServiceLocator.Require<AbTestData>();
        Report(_abTestData);
        _abTestData.Updated += Report;
    }

    private void Report(AbTestData data)
    {
        if (!data.ActiveABTestsExist)
            return;

        var groups = new Dictionary<string, string>();
        foreach (ABTest test in data.ABTests)
        {
            if (!groups.TryAdd(test.Name, test.Group))
                Ostrel.Logger.LogWarning($"There is more than one A/B test named {test.Name}. The first is reported.");
        }

        _analyticsManager?.RemoteConfigAnalyticsService?.SetAbProperties(ServiceAbbreviation, groups);
    }
}
