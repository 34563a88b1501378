/*
 * Starts the ad mediator with the configured ad units and passes its result on as the service's
 * initialization status. Initialize first starts the custom adapters, then reads the settings,
 * starts the audience adapter and calls Mediator.Start. The mediator answers through Started, and
 * OnMediatorStarted initializes the ad modules that have an ad unit. Custom adapters must be in
 * the list before Initialize, since that is where they are started.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;

using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters.Interfaces;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdaptersSupport;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers;
using Tarnwick.Providers.Ads;

/// <summary>The game's one ad service: starts the mediator and, once that is up, the modules.</summary>
public sealed class AppLovinAdvertisingServiceImplementor : AbstractAdvertisingService
{
    private static readonly AdType[] Kinds = [AdType.RewardedVideo, AdType.Interstitial, AdType.Banner];

    private AdvertisingSettings _advertisingSettings = null!;
    private AppLovinSdkSettings _appLovinSdkSettings = null!;
    private LoggingSettings _loggingSettings = null!;
    private IFacebookAdsAdapter? _facebookAdsAdapter;
    /// <summary>
    /// Opens ValidateIntegration. It follows the mediator's result, but is also set when the
    /// network is unreachable at start.
    /// </summary>
    private bool _isInitialized;

    public override string ServiceName => OstrelConstants.AppLovinServiceName;

    public override string ServiceVersion => "8.4.2";

    public override bool IsSupportedByCurrentPlatform => true;

    public List<IAppLovinCustomAdapter> CustomAdapters { get; } = [];

    internal IAdMediator Mediator { get; } = OutsideServices.Current.Ads;

    public override void Initialize(bool isTrackingEnabled)
    {
        base.Initialize(isTrackingEnabled);
        CustomAdapters.ForEach(adapter => adapter.Initialize());
        // Subscribed before Mediator.Start, so an answer raised during that call is not missed.
        Mediator.Started += OnMediatorStarted;

        IServiceLocator locator = Ostrel.ServiceLocator;
        _advertisingSettings = locator.Require<AdvertisingSettings>();
        _appLovinSdkSettings = locator.Require<AppLovinSdkSettings>();
        _loggingSettings = locator.Require<LoggingSettings>();
        _facebookAdsAdapter = locator.Resolve<IFacebookAdsAdapter>();
        StartAudienceAdapter();

        // Where there is a consent form, the mediator goes by the answer stored with it.
        bool hasUserConsent = locator.Resolve<IConsentManager>() is not { IsUserConsentMutable: true };
        // OfType drops the kinds without an ad unit. With all three kinds enabled and units set
        // for two of them, the mediator gets two ids.
        string[] unitIds = [.. Kinds.Where(_advertisingSettings.IsAdTypeEnabled).Select(GetKeysForCurrentAdType).OfType<string>()];
        // Consent is passed as false only when a consent manager exists and its answer can be
        // changed; with no manager, or a fixed answer, it is true.
        Mediator.Start(new MediatorSetup(unitIds, hasUserConsent, DoNotSell: false, _loggingSettings.IsExternalSdkInfoLogEnabled));
        if (OutsideServices.Current.Network.IsReachable)
            return;

        // Without a network the service reports a warning at once instead of waiting for the
        // mediator. The Started subscription stays, so a later successful start still initializes
        // the modules.
        _isInitialized = true;
        InvokeOnServiceInitialized(InitializationStatus.Warning);
    }

    public override void ValidateIntegration()
    {
        if (_isInitialized)
            Mediator.ShowDiagnostics();
        else
            Ostrel.Logger.LogWarning($"{ServiceName} is not initialized yet.");
    }

    /// <returns>The kind's ad unit, or null when the settings have none.</returns>
    internal string? GetKeysForCurrentAdType(AdType adType) => _appLovinSdkSettings.GetAdModuleSettingsForAdType(adType)?.ModuleId;

    /// <summary>
    /// The audience adapter is optional: without it a warning is logged and the start goes on. Its
    /// processing options are set before its own Initialize.
    /// </summary>
    private void StartAudienceAdapter()
    {
        if (_facebookAdsAdapter is null)
        {
            Ostrel.Logger.LogWarning("Facebook Ads Adapter is missing");
            return;
        }

        _facebookAdsAdapter.SetDataProcessingOptions();
        _facebookAdsAdapter.Initialize();
    }

    private void OnMediatorStarted(bool isSuccessful)
    {
        _isInitialized = isSuccessful;
        InvokeOnServiceInitialized(isSuccessful ? InitializationStatus.Success : InitializationStatus.Failed);
        if (!isSuccessful)
            return;

        // Unsubscribing only after success keeps the modules from being initialized twice, while a
        // failed start leaves the way open for a later one.
        Mediator.Started -= OnMediatorStarted;
        foreach (AdsLoader module in SupportedAdsModules.OfType<AdsLoader>())
        {
            // A kind without an ad unit is logged and skipped, and the remaining modules still
            // start.
            if (GetKeysForCurrentAdType(module.AdType) is null)
                Ostrel.Logger.LogError($"{ServiceName} has no ad unit for {module.AdType}, so there will be no ads of that kind");
            else
                module.Initialize();
        }
    }
}
