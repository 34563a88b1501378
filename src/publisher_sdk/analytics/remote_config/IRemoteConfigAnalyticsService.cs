namespace OstrelSDK.Module.Analytics;

/// <summary>Reports the remote configuration to every provider.</summary>
public interface IRemoteConfigAnalyticsService : IRemoteConfigAnalytics
{
    void AddAnalytics(IRemoteConfigAnalytics handler);
}
