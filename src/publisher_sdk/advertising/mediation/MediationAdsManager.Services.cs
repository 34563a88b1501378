/*
 * Brings the ad services up and passes the controllers' events on with the manager as sender.
 * Initialize picks the services that support the platform, resolves and connects the three
 * controllers, subscribes the start reports, and only then hands the services to the inherited
 * start routine. The dictionary behind GetService and ValidateIntegration is filled through
 * Mirror, from the base class's collection-change callback, so both methods find nothing until
 * services have been announced there.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Mediation;

using System.Collections.Specialized;
using OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;
using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Starting the ad services, and relaying the controllers' events.</summary>
public sealed partial class MediationAdsManager
{
    private readonly Dictionary<Type, IAdvertisingService> _availableAdvertisingServices = [];
    private IAnalyticsMediationAdsService? _analyticsMediationAdsService;
    private IMediationAdsSettings? _settings;

    public event Action<IAdsManager, IAdActionParams>? OnAdRequest;

    public event Action<IAdsManager, IAdActionParams>? OnAdRespond;

    public event Action<IAdsManager, IAdActionParams>? OnAdTryShow;

    public event Action<IAdsManager, IAdActionParams>? OnAdOpened;

    public event Action<IAdsManager, IAdActionParams>? OnAdClosed;

    public event Action<IAdsManager, IAdActionParams>? OnAdClicked;

    public event Action<IAdsManager, IAdActionParams>? OnAdNeeded;

    public event Action<IAdsManager, IAdActionParams>? OnAdsFullyWatch;

    public event Action<IAdsManager, IAdActionParams>? OnAdImpression;

    /// <summary>
    /// Not an iterator itself: everything up to the return runs during the call, and only the
    /// routine returned by the inherited overload is left to be stepped.
    /// </summary>
    public IEnumerator<Wait> Initialize()
    {
        IServiceLocator locator = Ostrel.ServiceLocator;
        _availableAdvertisingServices.Clear();
        // ToArray runs the query once, so the controllers, the subscriptions and the start all
        // work on the same list.
        IAdvertisingService[] services =
            locator.ResolveMany<IAdvertisingService>().Where(service => service.IsSupportedByCurrentPlatform).ToArray();
        _analyticsMediationAdsService = locator.Resolve<IAnalyticsMediationAdsService>();
        // All three controllers are connected before any service is started, so events raised
        // during the start are relayed too. A controller that does not resolve leaves its property
        // null, which IsAdTypeEnabled reports as a disabled format.
        Connect(InterstitialController = locator.Resolve<InterstitialController>(), services);
        Connect(RewardedVideoController = locator.Resolve<RewardedVideoController>(), services);
        Connect(BannerController = locator.Resolve<BannerController>(), services);

        IInitObserver? observer = locator.Resolve<IInitObserver>();
        foreach (IAdvertisingService service in services)
        {
            Ostrel.Logger.LogInfo($"MediationAdsManager: {service.ServiceName} Initialization");
            _analyticsMediationAdsService?.SendMediationInit(service.ServiceName, service.ServiceVersion);
            // Subscribed before the start routine is even created, so a service that finishes
            // quickly is still reported.
            service.OnServiceInitialized += ReportStart;
            observer?.SubscribeToInitializer(service, ModuleType.Advertising, service.ServiceName);
        }

        // Settings that resolved once are kept for later calls. If none resolve, the pattern gives
        // false and the services start with tracking off.
        _settings ??= locator.Resolve<IMediationAdsSettings>();
        return Initialize(services, _settings is { IsTrackingEnabled: true });
    }

    /// <summary>
    /// The lookup needs the exact key: asking by a base type or interface does not find a service
    /// stored under another type, and gives null.
    /// </summary>
    public T? GetService<T>() where T : class, IAdvertisingService => _availableAdvertisingServices.GetValueOrDefault(typeof(T)) as T;

    public void ValidateIntegration()
    {
        if (_availableAdvertisingServices.Count == 0)
            Ostrel.Logger.LogError("Empty list of available advertising services!");

        foreach (IAdvertisingService service in _availableAdvertisingServices.Values)
        {
            Ostrel.Logger.LogInfo($"Start validating integration for {service.ServiceName}");
            service.ValidateIntegration();
        }
    }

    protected override void AvailableServicesOnCollectionChanged(object? sender, NotifyCollectionChangedEventArgs change) =>
        Mirror(change, _availableAdvertisingServices);

    /// <summary>
    /// The relays are attached before the controller is initialized, so events raised inside its
    /// Initialize get through. Each lambda reads the manager's event when it fires, so subscribers
    /// who join later are reached as well.
    /// </summary>
    private void Connect<T>(AdvertisingController<T>? controller, IAdvertisingService[] services) where T : EventAdsImplementor
    {
        if (controller is null)
            return;

        controller.OnAdRequested += ad => OnAdRequest?.Invoke(this, ad);
        controller.OnAdRespond += ad => OnAdRespond?.Invoke(this, ad);
        controller.OnAdTryShow += ad => OnAdTryShow?.Invoke(this, ad);
        controller.OnAdOpened += ad => OnAdOpened?.Invoke(this, ad);
        controller.OnAdClosed += ad => OnAdClosed?.Invoke(this, ad);
        controller.OnAdClick += ad => OnAdClicked?.Invoke(this, ad);
        controller.OnAdNeeded += ad => OnAdNeeded?.Invoke(this, ad);
        controller.OnAdsFullyWatch += ad => OnAdsFullyWatch?.Invoke(this, ad);
        controller.OnAdImpression += ad => OnAdImpression?.Invoke(this, ad);
        controller.Initialize(services);
    }

    /// <summary>
    /// Success ends the subscription, while a failure keeps it, so a service that fails and then
    /// succeeds sends one failure and one success report. Other statuses send nothing. The service
    /// must pass itself as the first argument, because of the cast.
    /// </summary>
    private void ReportStart(IInitializable initialized, InitializationStatus status)
    {
        var service = (IAdvertisingService)initialized;
        if (status == InitializationStatus.Success)
        {
            service.OnServiceInitialized -= ReportStart;
            _analyticsMediationAdsService?.SendMediationInitSuccess(service.ServiceName, service.ServiceVersion);
        }
        else if (status == InitializationStatus.Failed)
        {
            _analyticsMediationAdsService?.SendMediationInitFail(service.ServiceName, service.ServiceVersion);
        }
    }
}
