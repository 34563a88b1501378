/*
 * Starts the analytics adapters and gives access to them and to the services of each analytics
 * area. ResolveDependencies fetches the settings and the area services from the locator;
 * Initialize then announces the adapters to the start-up observer and passes those that can be
 * initialized to the inherited routine. Changes in the base class's collection of available
 * services go through Mirror into the dictionary that GetService searches.
 */
namespace OstrelSDK.Module.Analytics;

using System.Collections.Specialized;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Starts the adapters and keeps those that came up.</summary>
public sealed class AnalyticsManager : ServicesInitializer, IAnalyticsManager, IResolvable
{
    private readonly Dictionary<Type, IAnalytics> _availableAnalyticServices = [];
    private IAnalyticsManagerSettings? _analyticsManagerSettings;

    /// <summary>
    /// This and the other area services are set only in ResolveDependencies, and stay null where
    /// the locator has none.
    /// </summary>
    public IAnalyticsMediationAdsService? AnalyticsMediationAdsService { get; private set; }

    public IAnalyticsGameService? AnalyticsGameService { get; private set; }

    public IAnalyticsUserService? AnalyticsUserService { get; private set; }

    public IAnalyticsCrossPromoAdsService? AnalyticsCrossPromoAdsService { get; private set; }

    public IApplicationHealthAnalyticsService? ApplicationHealthAnalyticsService { get; private set; }

    public IDeepLinkAnalyticsService? DeepLinkAnalyticsService { get; private set; }

    public IRemoteConfigAnalyticsService? RemoteConfigAnalyticsService { get; private set; }

    public void ResolveDependencies(IServiceLocator serviceLocator)
    {
        _analyticsManagerSettings = serviceLocator.Resolve<IAnalyticsManagerSettings>();
        AnalyticsMediationAdsService = serviceLocator.Resolve<IAnalyticsMediationAdsService>();
        AnalyticsGameService = serviceLocator.Resolve<IAnalyticsGameService>();
        AnalyticsUserService = serviceLocator.Resolve<IAnalyticsUserService>();
        AnalyticsCrossPromoAdsService = serviceLocator.Resolve<IAnalyticsCrossPromoAdsService>();
        ApplicationHealthAnalyticsService = serviceLocator.Resolve<IApplicationHealthAnalyticsService>();
        DeepLinkAnalyticsService = serviceLocator.Resolve<IDeepLinkAnalyticsService>();
        RemoteConfigAnalyticsService = serviceLocator.Resolve<IRemoteConfigAnalyticsService>();
    }

    /// <summary>
    /// The body runs during the call, and only the returned routine is stepped later. The settings
    /// must be bound by then; a null left by an early resolve is replaced here and kept.
    /// </summary>
    public IEnumerator<Wait> Initialize()
    {
        // Someone may have resolved the manager before its settings were bound.
        IAnalyticsManagerSettings settings = _analyticsManagerSettings ??= Ostrel.ServiceLocator.Require<IAnalyticsManagerSettings>();
        IInitObserver? observer = Ostrel.ServiceLocator.Resolve<IInitObserver>();
        foreach (IAnalytics service in settings.Services)
            observer?.SubscribeToInitializer(service as IInitializable, ModuleType.Analytics, service.ServiceName);

        // OfType leaves out adapters that are not IInitializable: of three adapters with two that
        // are, two are started. In the loop above, the third is passed to the observer as null.
        return Initialize([.. settings.Services.OfType<IInitializable>()], settings.IsTrackingEnabled);
    }

    /// <summary>
    /// Found by exact type only. A miss, which includes an adapter that has not been announced as
    /// available, logs an error and returns null.
    /// </summary>
    public T? GetService<T>() where T : class, IAnalytics
    {
        if (!_availableAnalyticServices.TryGetValue(typeof(T), out IAnalytics? service))
            Ostrel.Logger.LogError($"Service with type {typeof(T).FullName} is empty");

        return service as T;
    }

    protected override void AvailableServicesOnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs change) =>
        Mirror(change, _availableAnalyticServices);

    /// <summary>
    /// Sends the user info whatever the status is, so a failed start does not hold it back.
    /// </summary>
    protected override void BeforeInitializationCallback(InitializationStatus status) => AnalyticsUserService?.SendUserInfo();
}
