/*
 * Keeps hang event names apart from property keys: AbstractApplicationHealthAnalytics sends under
 * the names, and ApplicationHealthAnalyticsEventHandler fills in the keys.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>The names of the hang events.</summary>
public static class ApplicationHealthEvents
{
    public static class Events
    {
        public const string Detected = "anr_detected";
        public const string FalsePositive = "anr_false_positive_detected";
        public const string PreviousSession = "anr_previous_session_error";
    }

    public static class Parameters
    {
        public const string Title = "title";
        public const string Device = "device";
        public const string StackTrace = "stack_trace";
    }
}
