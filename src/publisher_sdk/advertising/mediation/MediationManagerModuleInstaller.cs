/*
 * Registers the three format controllers and the mediation manager as singletons, so the
 * controllers that the manager resolves and connects are the same ones other code gets from the
 * locator. Nothing is wired here; that happens in the manager's Initialize.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Mediation;

using OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;
using OstrelSDK.Module.Core;

/// <summary>Binds the mediation manager and its three controllers.</summary>
public sealed class MediationManagerModuleInstaller : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.AdvertisingService;

    public override void Install()
    {
        ServiceLocator.Bind<BannerController>()?.AsSingleton<BannerController>();
        ServiceLocator.Bind<InterstitialController>()?.AsSingleton<InterstitialController>();
        ServiceLocator.Bind<RewardedVideoController>()?.AsSingleton<RewardedVideoController>();
        ServiceLocator.Bind<IMediationAdsManager>()?.AsSingleton<MediationAdsManager>();
    }
}
