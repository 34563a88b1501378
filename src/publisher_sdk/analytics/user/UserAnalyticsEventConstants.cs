namespace OstrelSDK.Module.Analytics;

/// <summary>The names of the user events. The keys of the device's facts are in <see cref="DeviceReport"/>.</summary>
public static class UserAnalyticsEventConstants
{
    public static class EventName
    {
        public const string ConversionInfo = "conversion_info";
        public const string ApplicationStart = "application_start";
        public const string AppForeground = "app_fg";
    }

    public static class ParameterName
    {
        public const string Service = "_service";
        public const string TimeInBackground = "time_in_bg";
    }
}
