/*
 * Puts this remote service, its update listener and its A/B test installer in place, but only when
 * the settings name Firebase as the preferred service; otherwise it leaves the locator untouched.
 */
namespace OstrelSDK.Module.FirebaseRemoteConfig;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.RemoteConfig;

/// <summary>Binds this remote service, if the settings prefer it.</summary>
public static class FirebaseRemoteConfigConfigurator
{
    public static void Configure()
    {
        if (Ostrel.Settings.RemoteConfigSettings.PreferredRemoteConfigService != RemoteConfigServiceType.Firebase)
            return;

        Ostrel.ServiceLocator.Bind<IRemoteConfigUpdateListener>()?.AsSingleton<FirebaseRemoteConfigUpdateListener>();
        Ostrel.ServiceLocator.Bind<IRemoteConfigService>()?.FromInstance(new FirebaseRemoteConfigService());
        Ostrel.ServiceLocator.AddInstaller(new FirebaseAbTestInstaller());
    }
}
