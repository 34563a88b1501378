namespace OstrelSDK.Module.Analytics;

/// <summary>One provider's handler of hang reports.</summary>
public interface IApplicationHealthAnalytics
{
    void LogAnrDetected(EventData data);

    void LogAnrFalsePositive(EventData data);

    void LogAnrPreviousSession(EventData data);
}
