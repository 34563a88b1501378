namespace OstrelSDK.Module.Firebase;

using OstrelSDK.Module.Core;

/// <summary>Enters the typed-events provider in the start-up.</summary>
public static class FirebaseAnalyticsConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new FirebaseInstaller());
}
