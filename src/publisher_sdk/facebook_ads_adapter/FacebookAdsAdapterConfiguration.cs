namespace OstrelSDK.Module.FacebookAdsAdapter;

using OstrelSDK.Module.Core;

/// <summary>Enters the audience network's adapter in the start-up.</summary>
public static class FacebookAdsAdapterConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new FacebookAdsAdapterInstaller());
}
