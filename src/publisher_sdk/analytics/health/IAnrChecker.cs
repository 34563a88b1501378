namespace OstrelSDK.Module.Analytics;

using System.Diagnostics.CodeAnalysis;

/// <summary>A watchdog that notices when the application stops responding. This game binds none.</summary>
public interface IAnrChecker
{
    event Action<IAnrCheckerData>? OnPossibleAnrDetected;

    event Action<IAnrCheckerData>? OnFalseAnrDetected;

    bool WasAnrInPreviousSession([NotNullWhen(true)] out IAnrCheckerData? data);

    AnrCheckerAnalyticsVerbosityLevel GetEventSettings();

    void OverrideEventSettings(AnrCheckerAnalyticsVerbosityLevel level);

    void StartChecking();

    void StopChecking();

    void SetStackTraceLineLimit(int lines);

    void SetAllThreadsLogging(bool isEnabled);

    void RaiseTestReport(bool isFalsePositive);
}

/// <summary>Which of the watchdog's reports become events.</summary>
public enum AnrCheckerAnalyticsVerbosityLevel
{
    None,

    /// <summary>Only a hang that ended the previous session.</summary>
    Minimal,
    All,
}
