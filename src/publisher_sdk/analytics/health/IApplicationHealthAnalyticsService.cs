/*
 * Adds handler registration and a verbosity level to the report calls that a single handler takes.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>Reports hangs to every provider.</summary>
public interface IApplicationHealthAnalyticsService : IApplicationHealthAnalytics
{
    void AddApplicationHealthAnalytics(IApplicationHealthAnalytics handler);

    void SetAnrCheckerEventVerbosityLevel(AnrCheckerAnalyticsVerbosityLevel level);
}
