/*
 * Gives the game static methods and events for ads, in front of the IAdvertisingManager found
 * through the service locator. Requests go through ManagerOrLog to the manager. In the other
 * direction, the first instance subscribes the Relay methods to the manager, and they reduce its
 * detailed events to an ad kind, dropping some results. The instance, the manager and the
 * listeners are static and last until Dispose or a runtime reset clears them.
 */
namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>
/// Where the game asks for ads. A request never throws: a refusal comes back inside the call, any other result later.
/// Before the advertising module is installed, a request is logged and gets no answer.
/// </summary>
public sealed class OstrelAdvertising
{
    public const string AdvertisingNotInitialisedMessage = "Advertising not initialised.";

    private static OstrelAdvertising? _instance;
    private static IAdvertisingManager? _advertisingManager;

    /// <summary>
    /// Static events would otherwise carry listeners from one run into the next.
    /// </summary>
    static OstrelAdvertising() => Runtime.OnReset(Forget);

    public OstrelAdvertising()
    {
        // A second instance must not subscribe, or each event would reach the game twice.
        if (_instance is not null)
            return;

        _instance = this;
        if (AdvertisingManager is not { } manager)
            return;

        manager.OnAdRespond += RelayLoad;
        manager.OnAdTryShow += RelayTryShow;
        manager.OnAdOpened += RelayOpening;
        manager.OnAdClosed += RelayClose;
        manager.OnAdClicked += RelayClick;
        manager.OnAdsFullyWatch += RelayFullView;
    }

    public static event Action<AdType>? OnAdLoaded;

    public static event Action<AdType>? OnAdTryShow;

    public static event Action<AdType>? OnAdOpened;

    public static event Action<AdType>? OnAdClosed;

    public static event Action<AdType>? OnAdClicked;

    /// <summary>
    /// Raised for an opening whose result is anything but Success.
    /// </summary>
    public static event Action<AdType>? OnAdShowFailed;

    public static event Action? OnRewardedVideoAdRewarded;

    /// <summary>
    /// Looked up again at each use until found, then kept until Forget.
    /// </summary>
    public static IAdvertisingManager? AdvertisingManager => _advertisingManager ??= Ostrel.ServiceLocator.Resolve<IAdvertisingManager>();

    public static bool IsVideoAdsShowing => AdvertisingManager is { IsFullScreenAdShowing: true };

    public static string? RewardPlacement => AdvertisingManager?.GetPlacementForAdType(AdType.RewardedVideo);

    /// <summary>
    /// Null without a manager, whereas the manager itself gives an empty string when the kind has
    /// no source.
    /// </summary>
    public static string? InterstitialPlacement => AdvertisingManager?.GetPlacementForAdType(AdType.Interstitial);

    public static string? BannerPlacement => AdvertisingManager?.GetPlacementForAdType(AdType.Banner);

    /// <summary>
    /// The comparison turns the null of a missing manager into false.
    /// </summary>
    public static bool IsAdAvailable(AdType adType, string? placement) => AdvertisingManager?.IsAdTypeAvailable(adType, placement) == true;

    public static void ShowRewardVideo(string? placement, Action<AdActionResultType>? resultAction = null) =>
        ManagerOrLog(LogLevel.Error)?.TryShowAdByModule(AdType.RewardedVideo, placement, resultAction);

    public static void ShowInterstitialVideo(string? placement, Action<AdActionResultType>? resultAction = null) =>
        ManagerOrLog(LogLevel.Error)?.TryShowAdByModule(AdType.Interstitial, placement, resultAction);

    /// <summary>May call back more than once: when the request is taken, and when the banner appears.</summary>
    public static void DisplayBanner(string? placement, Action<AdActionResultType>? resultAction = null) =>
        ManagerOrLog(LogLevel.Error)?.TryShowAdByModule(AdType.Banner, placement, resultAction);

    public static void HideBanner(Action<AdActionResultType>? resultAction = null) =>
        ManagerOrLog(LogLevel.Error)?.TryHideAdByModule(AdType.Banner, resultAction);

    /// <summary>
    /// Without a manager the lock is logged and not kept for later. The level is Info here, while a
    /// lost request for an ad is an Error.
    /// </summary>
    public static void LockAd(AdType adType, string reason) => ManagerOrLog(LogLevel.Info)?.LockAd(adType, reason);

    public static void UnlockAd(AdType adType, string reason) => ManagerOrLog(LogLevel.Info)?.UnlockAd(adType, reason);

    public static void ValidateIntegration() => ManagerOrLog(LogLevel.Error)?.MediationAdsManager?.ValidateIntegration();

    /// <summary>Matters only while automatic loading is off in the settings.</summary>
    public static void SetAdLoadingStatus(AdType adType, bool canBeLoaded)
    {
        AdvertisingSettings settings = Ostrel.Settings.AdvertisingSettings;
        // The kinds are flags in one value. With banner and interstitial set, false for the banner
        // leaves the interstitial, and true adds the banner back; repeating a call changes
        // nothing. Initializing the manager resets the value from the configured kinds, so call
        // this afterwards.
        settings.ActiveLoadingAdModules =
            canBeLoaded ? settings.ActiveLoadingAdModules | adType : settings.ActiveLoadingAdModules & ~adType;
    }

    public static void Dispose()
    {
        // Comes before Forget, which drops the reference to the manager needed for unsubscribing.
        if (AdvertisingManager is { } manager)
        {
            manager.OnAdRespond -= RelayLoad;
            manager.OnAdTryShow -= RelayTryShow;
            manager.OnAdOpened -= RelayOpening;
            manager.OnAdClosed -= RelayClose;
            manager.OnAdClicked -= RelayClick;
            manager.OnAdsFullyWatch -= RelayFullView;
        }

        Forget();
    }

    /// <summary>
    /// Clears the game's listeners as well, so they must subscribe again afterwards. With the
    /// instance gone, the next one constructed attaches itself to the manager anew.
    /// </summary>
    private static void Forget()
    {
        (_instance, _advertisingManager, OnRewardedVideoAdRewarded) = (null, null, null);
        OnAdLoaded = OnAdTryShow = OnAdOpened = OnAdClosed = OnAdClicked = OnAdShowFailed = null;
    }

    /// <summary>
    /// Returns null after logging, so callers chain with a null-conditional call and their callback
    /// is not invoked.
    /// </summary>
    private static IAdvertisingManager? ManagerOrLog(LogLevel level)
    {
        if (AdvertisingManager is null)
            Ostrel.Logger.Log(level, AdvertisingNotInitialisedMessage);

        return AdvertisingManager;
    }

    /// <summary>
    /// A failed load is not passed on to the game.
    /// </summary>
    private static void RelayLoad(IAdActionParams ad)
    {
        if (ad.ActionResultType == AdActionResultType.Success)
            OnAdLoaded?.Invoke(ad.AdType);
    }

    private static void RelayTryShow(IAdActionParams ad) => OnAdTryShow?.Invoke(ad.AdType);

    /// <summary>
    /// One manager event becomes two here: Success raises OnAdOpened, and a result such as
    /// NoInternet raises OnAdShowFailed.
    /// </summary>
    private static void RelayOpening(IAdActionParams ad) =>
        (ad.ActionResultType == AdActionResultType.Success ? OnAdOpened : OnAdShowFailed)?.Invoke(ad.AdType);

    private static void RelayClose(IAdActionParams ad)
    {
        // A skipped ad was on the screen too, so it counts as closed. Other results raise nothing.
        if (ad.ActionResultType is AdActionResultType.Success or AdActionResultType.Skip)
            OnAdClosed?.Invoke(ad.AdType);
    }

    private static void RelayClick(IAdActionParams ad) => OnAdClicked?.Invoke(ad.AdType);

    private static void RelayFullView(IAdActionParams ad)
    {
        // An interstitial watched to its end earns no reward, so it is dropped here.
        if (ad.AdType == AdType.RewardedVideo)
            OnRewardedVideoAdRewarded?.Invoke();
    }
}
