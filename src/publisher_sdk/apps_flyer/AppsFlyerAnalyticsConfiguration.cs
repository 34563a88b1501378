namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Core;

/// <summary>Enters the attribution module in the start-up.</summary>
public static class AppsFlyerAnalyticsConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new AppsFlyerInstaller());
}
