/*
 * Registers an ad provider's service and its ad modules with ServiceLocator, and does nothing when
 * either settings object is missing or the subclass reports itself disabled. Install binds the
 * service first and then calls InstallAdModules, from which a subclass can call
 * InstallAdImplementor for each kind of ad. Modules installed that way land in the service's
 * SupportedAdsModules, the list in which the controllers look for theirs.
 */
namespace OstrelSDK.Module.Advertising.Abstraction;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Binds an ad provider's adapter, and a module for each kind of ad that the game has.</summary>
public abstract class AbstractAdvertisingInstaller<TSettings, TService> : AbstractServiceInstaller
    where TSettings : class
    where TService : class, IAdvertisingService, new()
{
    public override InstallerPriority Priority => InstallerPriority.AdvertisingService;

    protected abstract bool IsEnabled { get; }

    /// <summary>
    /// A null result is not kept, so the next read resolves again.
    /// </summary>
    protected AdvertisingSettings? AdvertisingSettings => field ??= ServiceLocator.Resolve<AdvertisingSettings>();

    protected TSettings? ServiceSettings => field ??= ServiceLocator.Resolve<TSettings>();

    protected TService Service => field ??= ServiceLocator.Require<TService>();

    public override void Install()
    {
        if (AdvertisingSettings is null || ServiceSettings is null || !IsEnabled)
            return;

        ServiceLocator.Bind<TService>()?.AsSingleton<TService>();
        InstallAdModules();
    }

    protected abstract void InstallAdModules();

    /// <summary>
    /// Returns null, with nothing bound, when the settings do not enable this kind of ad.
    /// </summary>
    protected TModule? InstallAdImplementor<TModule>(AdType adType) where TModule : class, IEventAds, new()
    {
        if (AdvertisingSettings?.IsAdTypeEnabled(adType) != true)
            return null;

        ServiceLocator.Bind<TModule>()?.AsSingleton<TModule>();
        TModule module = ServiceLocator.Require<TModule>();
        Service.SupportedAdsModules.Add(module);
        return module;
    }
}
