/*
 * Adds two installers to the service locator: the mediation manager's first, then that of the
 * advertising module, which uses that manager.
 */
namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Advertising.Implementation.Mediation;
using OstrelSDK.Module.Core;

/// <summary>Enters the advertising module in the start-up.</summary>
public static class AdvertisingModuleConfiguration
{
    public static void Configure()
    {
        Ostrel.ServiceLocator.AddInstaller(new MediationManagerModuleInstaller());
        Ostrel.ServiceLocator.AddInstaller(new AdvertisingModuleInstaller());
    }
}
