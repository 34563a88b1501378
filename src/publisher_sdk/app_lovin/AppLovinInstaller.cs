/*
 * Binds the settings, the ad modules and the pre-bid adapter to the service locator. The
 * constructor binds the settings, which the service and the pre-bid adapter require when they are
 * initialized. InstallAdModules then registers one module for each ad kind and hands the adapter
 * to the service.
 */
namespace OstrelSDK.Module.AppLovin;

using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Installs the mediation's adapter with its three modules and its pre-bid adapter.</summary>
public sealed class AppLovinInstaller : AbstractAdvertisingInstaller<AppLovinSdkSettings, AppLovinAdvertisingServiceImplementor>
{
    public AppLovinInstaller()
    {
        ServiceLocator.Bind<AppLovinSdkSettings>()?.FromInstance(Ostrel.Settings.AppLovinSdkSettings);
        ServiceLocator.Bind<AmazonSettings>()?.FromInstance(Ostrel.Settings.AmazonSettings);
    }

    protected override bool IsEnabled => true;

    protected override void InstallAdModules()
    {
        InstallAdImplementor<AppLovinRewardedVideoModuleImplementor>(AdType.RewardedVideo);
        InstallAdImplementor<AppLovinInterstitialModuleImplementor>(AdType.Interstitial);
        InstallAdImplementor<AppLovinBannerModuleImplementor>(AdType.Banner);
        // The binding must precede the Require in the next statement. The adapter must join the
        // list before the service is initialized, since Initialize starts just the adapters it
        // finds there.
        ServiceLocator.Bind<AmazonAdsAdapter>()?.AsSingleton<AmazonAdsAdapter>();
        Service.CustomAdapters.Add(ServiceLocator.Require<AmazonAdsAdapter>());
    }
}
