namespace OstrelSDK.Module.RemoteConfig;

using OstrelSDK.Module.Core;

/// <summary>Enters the remote configuration in the start-up.</summary>
public static class RemoteConfigConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new RemoteConfigModuleInitializer());
}
