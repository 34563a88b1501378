namespace OstrelSDK.Module.Analytics.Abstraction;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Creates a provider's adapter and, once that has started, lets it register its handler for each area.</summary>
public abstract class AbstractAnalyticsInstaller<TAnalyticsSettings, TService> : AbstractServiceInstaller
    where TAnalyticsSettings : class
    where TService : class, IAnalytics, IInitializable, new()
{
    private AnalyticsSettings? _analyticsSettings;
    private AdvertisingSettings? _advertisingSettings;
    private CrossPromoSettings? _crossPromoSettings;
    private IAnalyticsManager? _analyticsManager;
    private TAnalyticsSettings? _serviceSettings;
    private TService? _service;

    protected AbstractAnalyticsInstaller(TAnalyticsSettings settings) => ServiceLocator.Bind<TAnalyticsSettings>()?.FromInstance(settings);

    public override InstallerPriority Priority => InstallerPriority.AnalyticsService;

    public virtual bool IsEnabled => true;

    protected bool IsInstalled => _service is not null;

    protected TService Service => _service ??= ServiceLocator.Require<TService>();

    protected IAnalyticsManager AnalyticsManager => _analyticsManager ??= ServiceLocator.Require<IAnalyticsManager>();

    private AdvertisingSettings? AdvertisingSettings => _advertisingSettings ??= ServiceLocator.Resolve<AdvertisingSettings>();

    private CrossPromoSettings? CrossPromoSettings => _crossPromoSettings ??= ServiceLocator.Resolve<CrossPromoSettings>();

    public override void Install()
    {
        _analyticsSettings ??= ServiceLocator.Resolve<AnalyticsSettings>();
        _serviceSettings ??= ServiceLocator.Resolve<TAnalyticsSettings>();
        if (_analyticsSettings is null || _serviceSettings is null || !IsEnabled)
            return;

        ServiceLocator.Bind<TService>()?.AsSingleton<TService>();
        Service.OnServiceInitialized += OnServiceInitialized;
    }

    protected virtual void InstallAnalyticsMediationAds(IAnalyticsMediationAdsService service) { }

    protected virtual void InstallAnalyticsGame(IAnalyticsGameService service) { }

    protected virtual void InstallAnalyticsUser(IAnalyticsUserService service) { }

    protected virtual void InstallAnalyticsCrossPromoAds(IAnalyticsCrossPromoAdsService service) { }

    protected virtual void InstallApplicationHealthAnalytics(IApplicationHealthAnalyticsService service) { }

    protected virtual void InstallDeepLinkAnalytics(IDeepLinkAnalyticsService service) { }

    protected virtual void InstallRemotesAnalytics(IRemoteConfigAnalyticsService service) { }

    /// <summary>Registers the handler, if the game has that kind of ad.</summary>
    protected void InstallAnalyticsMediationAds(IAnalyticsMediationAds handler, AdType adType)
    {
        if (AdvertisingSettings?.IsAdTypeEnabled(adType) == true)
            AnalyticsManager.AnalyticsMediationAdsService?.AddAnalyticsAds(handler, adType);
    }

    /// <summary>Registers the handler, if the game has that kind of ad and cross-promotes with it.</summary>
    protected void InstallAnalyticsCrossPromoAds(IAnalyticsCrossPromoAds handler, AdType adType)
    {
        if (AdvertisingSettings?.IsAdTypeEnabled(adType) == true && CrossPromoSettings?.IsAdTypeEnabled(adType) == true)
            AnalyticsManager.AnalyticsCrossPromoAdsService?.AddAnalyticsCrossPromoAds(handler, adType);
    }

    private static void InstallInto<TArea>(TArea? area, Action<TArea> install) where TArea : class
    {
        if (area is not null)
            install(area);
    }

    private void OnServiceInitialized(IInitializable service, InitializationStatus status)
    {
        if (status != InitializationStatus.Success)
            return;

        service.OnServiceInitialized -= OnServiceInitialized;
        InstallAnalytics();
    }

    private void InstallAnalytics()
    {
        if (AdvertisingSettings is not null)
            InstallInto(AnalyticsManager.AnalyticsMediationAdsService, InstallAnalyticsMediationAds);

        InstallInto(AnalyticsManager.AnalyticsGameService, InstallAnalyticsGame);
        InstallInto(AnalyticsManager.AnalyticsUserService, InstallAnalyticsUser);
        InstallInto(AnalyticsManager.AnalyticsCrossPromoAdsService, InstallAnalyticsCrossPromoAds);
        InstallInto(AnalyticsManager.ApplicationHealthAnalyticsService, InstallApplicationHealthAnalytics);
        InstallInto(AnalyticsManager.DeepLinkAnalyticsService, InstallDeepLinkAnalytics);
        InstallInto(AnalyticsManager.RemoteConfigAnalyticsService, InstallRemotesAnalytics);
    }
}
