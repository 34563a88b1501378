namespace OstrelSDK.Module.GameAnalytics;

/// <summary>The names that only this module uses. Its level events have the common ones.</summary>
public static class GameAnalyticsConstants
{
    public const string ServiceName = "GameAnalytics";

    /// <summary>Stands in for a text that is absent.</summary>
    public const string Missing = "missing";

    public const string Level = "level";
    public const string AdFormat = "ad_format";
}
