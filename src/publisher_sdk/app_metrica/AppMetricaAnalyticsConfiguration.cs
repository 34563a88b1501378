namespace OstrelSDK.Module.AppMetrica;

using OstrelSDK.Module.Core;

/// <summary>Enters the provider of the game's own events in the start-up.</summary>
public static class AppMetricaAnalyticsConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new AppMetricaInstaller());
}
