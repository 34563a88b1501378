namespace OstrelSDK.Module.Analytics;

/// <summary>Reports deep links to every provider.</summary>
public interface IDeepLinkAnalyticsService : IDeepLinkAnalytics
{
    void AddDeepLinkAnalytics(IDeepLinkAnalytics handler);
}
