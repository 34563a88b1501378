/*
 * Brings the attribution adapter into the SDK's analytics. The constructor binds the listener
 * factory; Install then gathers the built-in module and those the locator resolves, gives them the
 * service, installs them and passes the list to PreInitialize. The InstallAnalytics overrides walk
 * that same list, hand over the analytics service in question and register the handlers that come
 * back.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Installs the attribution adapter, and whatever handlers its modules offer.</summary>
public sealed class AppsFlyerInstaller : AbstractAnalyticsInstaller<AppsFlyerSettings, AppsFlyerAnalyticsService>
{
    /// <summary>
    /// Filled by Install. An InstallAnalytics override called before that finds the list empty and
    /// registers no handler.
    /// </summary>
    private List<IAppsFlyerModule> _modules = [];

    public AppsFlyerInstaller()
        : base(Ostrel.Settings.AppsFlyerSettings) =>
            ServiceLocator.Bind<IAppsFlyerListenerFactory>()?.FromInstance(new AppsFlyerListenerFactory());

    public override void Install()
    {
        base.Install();
        // When the base leaves the adapter uninstalled, no module is resolved and the service is
        // not pre-initialized.
        if (!IsInstalled)
            return;

        // The main module comes first, so its handlers are registered ahead of those from resolved
        // modules.
        _modules = [new MainAppsFlyerModule(), .. ServiceLocator.ResolveMany<IAppsFlyerModule>()];
        foreach (IAppsFlyerModule module in _modules)
        {
            module.SetAnalytics(Service);
            module.Install();
        }

        Service.PreInitialize(_modules);
    }

    protected override void InstallAnalyticsMediationAds(IAnalyticsMediationAdsService service)
    {
        foreach (IAppsFlyerModule module in _modules)
        {
            // The setter goes before the question, because a module may build its handler from the
            // service, as MainAppsFlyerModule does.
            module.SetAnalyticsMediationAdsService(service);
            foreach (AdType adType in (AdType[])[AdType.Banner, AdType.Interstitial, AdType.RewardedVideo])
            {
                if (module.TryGetMediationAdsAnalytics(adType, out IAnalyticsMediationAds? handler))
                    InstallAnalyticsMediationAds(handler, adType);
            }
        }
    }

    protected override void InstallAnalyticsGame(IAnalyticsGameService service)
    {
        foreach (IAppsFlyerModule module in _modules)
        {
            module.SetAnalyticsGameService(service);
            // The two handlers below go together: a module that offers no game handler adds
            // neither.
            if (!module.TryGetGameAnalytics(out IAnalyticsGame? handler))
                continue;

            service.AddAnalyticsGame(handler);
            service.AddAnalyticsGame(new AppsFlyerAnalyticsGameNew(service, Service));
        }
    }

    protected override void InstallAnalyticsUser(IAnalyticsUserService service)
    {
        foreach (IAppsFlyerModule module in _modules)
        {
            module.SetAnalyticsUserService(service);
            if (module.TryGetUserAnalytics(out IAnalyticsUser? handler))
                service.AddAnalyticsUser(handler);
        }
    }

    protected override void InstallAnalyticsCrossPromoAds(IAnalyticsCrossPromoAdsService service)
    {
        ServiceLocator.Bind<ICrossPromoClickProcessor>()?.AsSingleton<AppsFlyerCrossPromoClickProcessor>();
        foreach (IAppsFlyerModule module in _modules)
        {
            module.SetAnalyticsCrossPromoService(service);
            // A module is asked once per ad type and may answer with one object for both, which is
            // then registered under Banner and under InGameAds.
            foreach (AdType adType in (AdType[])[AdType.Banner, AdType.InGameAds])
            {
                if (module.TryGetCrossPromoAnalytics(adType, out IAnalyticsCrossPromoAds? handler))
                    service.AddAnalyticsCrossPromoAds(handler, adType);
            }
        }
    }
}
