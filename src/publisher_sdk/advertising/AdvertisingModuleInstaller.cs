/*
 * Brings the advertising module up in a fixed order. The constructor binds the settings and
 * InstallModule the manager; Initialize then starts the manager, and after it creates the mediator
 * and the facade that depend on it.
 */
namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Advertising.Implementation.Mediation;
using OstrelSDK.Module.Att;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Creates the advertising manager, and once that is up, its mediator and its facade.</summary>
public sealed class AdvertisingModuleInstaller : AbstractModuleInstaller
{
    public AdvertisingModuleInstaller() => ServiceLocator.Bind<AdvertisingSettings>()?.FromInstance(Ostrel.Settings.AdvertisingSettings);

    public override ModuleType Module => ModuleType.Advertising;

    public override IEnumerator<Wait> Initialize()
    {
        // Without a tracking service, tracking counts as disabled.
        bool isTrackingEnabled = ServiceLocator.Resolve<IAttService>() is { IsTrackingEnabled: true };
        // Must be bound before the manager starts, because AdvertisingManager skips the mediation
        // when it finds no such settings.
        ServiceLocator.Bind<IMediationAdsSettings>()?.FromInstance(new MediationAdsSettings(isTrackingEnabled));
        yield return Wait.For(ServiceLocator.Require<IAdvertisingManager>().Initialize());

        // With neither source present, the mediator would have nothing to listen to.
        if (ServiceLocator.Resolve<IConsentManager>() is not null || ServiceLocator.Resolve<IWebPresenter>() is IWebView)
            ServiceLocator.Bind<AdvertisingMediator>()?.FromInstance(new AdvertisingMediator());

        ServiceLocator.Bind<OstrelAdvertising>()?.FromInstance(new OstrelAdvertising());
        IsInitialized = true;
    }

    protected override void InstallModule() => ServiceLocator.Bind<IAdvertisingManager>()?.AsSingleton<AdvertisingManager>();
}
