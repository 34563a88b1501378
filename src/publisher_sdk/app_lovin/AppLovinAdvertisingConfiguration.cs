namespace OstrelSDK.Module.AppLovin;

using OstrelSDK.Module.Core;

/// <summary>Enters the mediation's adapter in the start-up.</summary>
public static class AppLovinAdvertisingConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new AppLovinInstaller());
}
