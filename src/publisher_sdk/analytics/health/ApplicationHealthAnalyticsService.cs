/*
 * Passes hang reports to the registered handlers when the verbosity level is high enough. Each log
 * method names the least level it needs, and Tell compares that with the stored one, so the filter
 * rests on the enum's order of None, Minimal, All.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;

/// <summary>Fans out the hang reports that the verbosity level lets through.</summary>
public sealed class ApplicationHealthAnalyticsService : IApplicationHealthAnalyticsService
{
    private readonly HandlerSet<IApplicationHealthAnalytics> _applicationHealthAnalytics;
    /// <summary>
    /// Starts as None, the enum's zero value, so nothing goes out until a level is set.
    /// </summary>
    private AnrCheckerAnalyticsVerbosityLevel _analyticsSendingVerbosityLevel;

    public ApplicationHealthAnalyticsService() => _applicationHealthAnalytics = new(this);

    public void AddApplicationHealthAnalytics(IApplicationHealthAnalytics handler) => _applicationHealthAnalytics.Add(handler);

    public void SetAnrCheckerEventVerbosityLevel(AnrCheckerAnalyticsVerbosityLevel level) => _analyticsSendingVerbosityLevel = level;

    public void LogAnrDetected(EventData data) => Tell(AnrCheckerAnalyticsVerbosityLevel.All, handler => handler.LogAnrDetected(data));

    public void LogAnrFalsePositive(EventData data) =>
        Tell(AnrCheckerAnalyticsVerbosityLevel.All, handler => handler.LogAnrFalsePositive(data));

    public void LogAnrPreviousSession(EventData data) =>
        Tell(AnrCheckerAnalyticsVerbosityLevel.Minimal, handler => handler.LogAnrPreviousSession(data));

    private void Tell(AnrCheckerAnalyticsVerbosityLevel leastLevel, Action<IApplicationHealthAnalytics> report)
    {
        // At Minimal, a report of the previous session passes because the levels are equal, and a
        // live one is dropped because it needs All.
        if (_analyticsSendingVerbosityLevel >= leastLevel)
            _applicationHealthAnalytics.Tell(report);
    }
}
