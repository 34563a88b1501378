namespace OstrelSDK.Module.Analytics;

/// <summary>Where and when the device is.</summary>
public interface IUserAnalyticsLocaleInfo
{
    string Locale { get; }

    DateTime LocalTime { get; }
}
