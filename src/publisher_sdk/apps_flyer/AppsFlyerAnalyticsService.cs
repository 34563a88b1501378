/*
 * Runs the attribution provider in two phases. PreInitialize needs the locator from
 * ResolveDependencies; it creates the listener, prepares the provider and the extension modules,
 * and settles consent. Initialize later starts the provider and then the modules, using the
 * listener and module list kept from the first phase. After that, events are reported as maps of
 * text, and deep links from the listener go to the deep link analytics.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;

/// <summary>Starts the attribution provider, and reports events to it with every value as text.</summary>
public sealed class AppsFlyerAnalyticsService : AbstractAnalyticsService, IAppsFlyerAnalytics, IResolvable
{
    public const string Name = "AppsFlyer";

    private readonly IAttribution _attribution = OutsideServices.Current.Attribution;
    private IServiceLocator _serviceLocator = null!;
    private IAppsFlyerListener? _listener;
    /// <summary>
    /// Empty until PreInitialize, which keeps the caller's list itself and not a copy, so later
    /// changes to that list show here.
    /// </summary>
    private List<IAppsFlyerModule> _modules = [];

    public override string ServiceName => Name;

    protected override IEventFilter? EventFilter => AnalyticsFilter.AppsFlyerAnalyticsFilter;

    public void ResolveDependencies(IServiceLocator serviceLocator) => _serviceLocator = serviceLocator;

    public string GetUserId() => _attribution.DeviceId;

    /// <summary>Prepares the provider at installation, long before it may be started.</summary>
    public void PreInitialize(List<IAppsFlyerModule> modules)
    {
        _modules = modules;
        Ostrel.Logger.LogInfo("PreInitialize AppsFlyer");
        bool isVerbose = _serviceLocator.Require<LoggingSettings>().IsExternalSdkInfoLogEnabled;
        _attribution.SetVerbose(isVerbose);
        _modules.ForEach(module => module.SetDebug(isVerbose));

        // Created before Prepare, which takes the listener's component; without a listener it is
        // given null.
        _listener = CreateListener();
        AppsFlyerSettings settings = _serviceLocator.Require<AppsFlyerSettings>();
        _attribution.Prepare(settings.DevKey, settings.AppId, _listener?.Component);
        if (_listener is not null)
        {
            AppsFlyerEvents.SetAppsFlyerListener(_listener);
            // Comes before Init, so that a module can already use the listener there.
            _modules.ForEach(module => module.SetAppsFlyerListener(_listener));
        }

        _modules.ForEach(module => module.Init());
        AppsFlyerEvents.InvokeSdkInitCalled();
        // Settled before Initialize starts the provider. With no consent manager bound, the user
        // is declared outside the GDPR; otherwise the stored consent is followed.
        if (_serviceLocator.Resolve<IConsentManager>() is null)
            _attribution.DeclareConsent(isSubjectToGdpr: false);
        else
            _attribution.FollowStoredConsent();
    }

    public override void Initialize(bool isTrackingEnabled)
    {
        base.Initialize(isTrackingEnabled);
        Ostrel.Logger.LogInfo("Initialize AppsFlyer (StartSdk)");
        // Without a listener or its component the whole call is skipped, including the lookup of
        // the parent.
        _listener?.Component?.Transform.SetParent(_serviceLocator.Require<IAnalyticsManagerSettings>().ParentGameObject.Transform);
        _attribution.Start();
        _modules.ForEach(module => module.Start());
        AppsFlyerEvents.InvokeSdkStartCalled();
        InvokeOnServiceInitialized(InitializationStatus.Success);
        _serviceLocator.Resolve<AnalyticsServicesEvents>()?.StartAppsFlyerIdCheck();
    }

    protected override void SendEventToService(string eventName, EventData? properties, bool force)
    {
        // Null properties become an empty map, so the provider always gets a map.
        Dictionary<string, string> values = properties?.ToDictionary(pair => pair.Key, pair => ValueUtility.TextOf(pair.Value)) ?? [];
        _attribution.Report(eventName, values);
        Ostrel.Logger.LogEvent(Name, eventName, values);
    }

    /// <summary>
    /// The two failures end differently. A missing factory is logged and replaced by the default
    /// one; a factory that creates nothing is logged and gives null, and PreInitialize goes on
    /// without a listener.
    /// </summary>
    private IAppsFlyerListener? CreateListener()
    {
        IAppsFlyerListenerFactory? factory = _serviceLocator.Resolve<IAppsFlyerListenerFactory>();
        if (factory is null)
            Ostrel.Logger.LogError("AppsFlyerListenerFactory must be non-null. Default factory will be used.");

        factory ??= new AppsFlyerListenerFactory();
        if (factory.CreateListener() is not { } listener)
        {
            Ostrel.Logger.LogError($"AppsFlyerListener must be non-null. Not valid factory was provided: {factory.GetType().FullName}");
            return null;
        }

        // This binding is how AppsFlyerCrossPromoClickProcessor finds the listener.
        _serviceLocator.Bind<IAppsFlyerListener>()?.FromInstance(listener);
        listener.DeepLinkReceived += ReportDeepLink;
        return listener;
    }

    private void ReportDeepLink(DeepLink? link)
    {
        // A null link, or one with no values, is dropped without a log entry.
        if (link?.Values is { Count: > 0 } values)
            _serviceLocator.Resolve<IDeepLinkAnalyticsService>()?.SendDeepLinkReceived(Name, values);
    }
}
