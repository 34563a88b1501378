namespace OstrelSDK.Module.Att;

using OstrelSDK.Module.Core;

/// <summary>Enters the tracking-permission module in the start-up, on platforms that have the permission.</summary>
public static class AttModuleConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new AttModuleInstaller());
}
