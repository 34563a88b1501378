namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Core;

/// <summary>Enters the progress provider in the start-up.</summary>
public static class GameAnalyticsConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new GameAnalyticsInstaller());
}
