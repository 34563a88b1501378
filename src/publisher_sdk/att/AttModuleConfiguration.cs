namespace OstrelSDK.Module.Att;

using OstrelSDK.Module.Core;

/// <summary>Enters the tracking-permission module in the start-up, where there is one to ask for. Here nothing calls it.</summary>
public static class AttModuleConfiguration
{
    public static void Configure() => Ostrel.ServiceLocator.AddInstaller(new AttModuleInstaller());
}
