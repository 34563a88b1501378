/*
 * Sets analytics up in stages. InstallModule binds the area services, the manager and the event
 * handlers; Initialize gathers the registered adapters into the manager's settings and runs the
 * manager's start; PostInitialize then uses two of the bound handlers for the Firebase id and the
 * previous session. The manager's settings have to be bound before its start, which requires them.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Att;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Binds the analytics areas and starts every provider's adapter.</summary>
public sealed class AnalyticsModuleInstaller : AbstractModuleInstaller
{
    private readonly AnalyticsSettings _settings = Ostrel.Settings.AnalyticsSettings;

    /// <summary>
    /// Field initializers run before this body, so _settings is already set. Binding it here makes
    /// the settings resolvable as soon as the installer exists.
    /// </summary>
    public AnalyticsModuleInstaller() => ServiceLocator.Bind<AnalyticsSettings>()?.FromInstance(_settings);

    public override ModuleType Module => ModuleType.Analytics;

    public override IEnumerator<Wait> Initialize()
    {
        // Without a tracking service the pattern gives false, so tracking counts as off. The
        // adapters are copied into a list at this point, so one bound later is not started.
        ServiceLocator.Bind<IAnalyticsManagerSettings>()?.FromInstance(new AnalyticsManagerSettings(
            ServiceLocator.Resolve<IAttService>() is { IsTrackingEnabled: true },
            _settings.UseLegacyEventSystem,
            Ostrel.Instance.SceneObject.AddChild("AnalyticsManager"),
            [.. ServiceLocator.ResolveMany<IAnalytics>()]));
        yield return Wait.For(ServiceLocator.Require<IAnalyticsManager>().Initialize());
        yield return Wait.NextFrame;

        // Set only after the manager's routine has been waited for and one more frame has passed.
        IsInitialized = true;
    }

    public override void PostInitialize()
    {
        ServiceLocator.Require<AnalyticsServicesEvents>().SendFirebaseIdIfNeeded();
        ServiceLocator.Require<ApplicationHealthAnalyticsEventHandler>().CheckPreviousSession();
    }

    protected override void InstallModule()
    {
        ServiceLocator.Bind<IAnalyticsUserService>()?.AsSingleton<AnalyticsUserService>();
        ServiceLocator.Bind<IAnalyticsGameService>()?.AsSingleton<AnalyticsGameService>();
        ServiceLocator.Bind<IApplicationHealthAnalyticsService>()?.AsSingleton<ApplicationHealthAnalyticsService>();
        ServiceLocator.Bind<IAnalyticsManager>()?.AsSingleton<AnalyticsManager>();
        ServiceLocator.Bind<IAnalyticsMediationAdsService>()?.AsSingleton<AnalyticsMediationAdsService>();
        ServiceLocator.Bind<IAnalyticsCrossPromoAdsService>()?.AsSingleton<AnalyticsCrossPromoAdsService>();
        ServiceLocator.Bind<IDeepLinkAnalyticsService>()?.AsSingleton<DeepLinkAnalyticsService>();
        ServiceLocator.Bind<AnalyticsServicesEvents>()?.AsSingleton<AnalyticsServicesEvents>();
        // Not created lazily, unlike the bindings here that keep the default.
        ServiceLocator.Bind<ApplicationHealthAnalyticsEventHandler>()?.AsSingleton<ApplicationHealthAnalyticsEventHandler>(
            lazyInitiate: false);
        ServiceLocator.Bind<IRemoteConfigAnalyticsService>()?.AsSingleton<RemoteConfigAnalyticsService>();
    }
}
