namespace OstrelSDK.Module.AppMetrica;

/// <summary>The name under which this module logs. Its events have the common names.</summary>
public static class AppMetricaConstants
{
    public const string ServiceName = "AppMetrica";
}
