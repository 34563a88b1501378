namespace OstrelSDK.Module.Facebook;

using OstrelSDK.Module.Core;

/// <summary>Enters the social provider in the start-up.</summary>
public static class FacebookAnalyticsConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new FacebookInstaller());
}
