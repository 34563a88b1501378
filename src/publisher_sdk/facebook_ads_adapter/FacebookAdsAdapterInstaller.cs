/*
 * Binds the interface to one shared adapter at the priority of the advertising service, and does
 * nothing when Bind returns null.
 */
namespace OstrelSDK.Module.FacebookAdsAdapter;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdaptersSupport;

/// <summary>Binds the audience network's adapter.</summary>
public sealed class FacebookAdsAdapterInstaller : AbstractServiceInstaller
{
    public override InstallerPriority Priority => InstallerPriority.AdvertisingService;

    public override void Install() => ServiceLocator.Bind<IFacebookAdsAdapter>()?.AsSingleton<FacebookAdsAdapter>();
}
