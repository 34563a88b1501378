/*
 * Answers whether mediated ads are available and routes show and hide requests to the controller
 * of the format. GetAdsControllerForAdType is the common lookup: a format is enabled when its
 * controller exists, and available when that controller also has an ad and, for full-screen
 * formats, the network is reachable. The controllers are set in Initialize, so before it no format
 * counts as enabled. A show request passes the connection check, then the availability check, and
 * only then reaches a controller.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Mediation;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using Tarnwick.Providers;

/// <summary>Hands each request to the controller of its kind of ad.</summary>
public sealed partial class MediationAdsManager : ServicesInitializer, IMediationAdsManager
{
    public BannerController? BannerController { get; private set; }

    public InterstitialController? InterstitialController { get; private set; }

    public RewardedVideoController? RewardedVideoController { get; private set; }

    private static bool IsOnline => OutsideServices.Current.Network.IsReachable;

    /// <summary>
    /// A type outside these three logs an error and gives null, so the methods built on this lookup
    /// treat it as disabled and unavailable.
    /// </summary>
    public IAdsController? GetAdsControllerForAdType(AdType adType) => adType switch
    {
        AdType.RewardedVideo => RewardedVideoController,
        AdType.Interstitial => InterstitialController,
        AdType.Banner => BannerController,
        _ => NotImplemented<IAdsController?>(adType, null),
    };

    public bool IsAdTypeEnabled(AdType adType) => GetAdsControllerForAdType(adType) is not null;

    /// <summary>
    /// A missing controller matches none of the interfaces and ends in false. A banner's answer
    /// does not depend on the connection.
    /// </summary>
    public bool IsAdTypeAvailable(AdType adType, string? placement) => GetAdsControllerForAdType(adType) switch
    {
        IRewardedVideoController rewarded => IsOnline && rewarded.IsRewardedVideoAvailable(placement),
        IInterstitialController interstitials => IsOnline && interstitials.IsInterstitialAvailable(placement),
        IBannerController banner => banner.IsBannerAvailable(),
        _ => false,
    };

    /// <summary>
    /// Null means that the format has no controller or its controller has no placement; an
    /// unsupported type logs an error instead.
    /// </summary>
    public string? GetPlacementForAdType(AdType adType) => adType switch
    {
        AdType.RewardedVideo => RewardedVideoController?.AdvertisingPlacement,
        AdType.Interstitial => InterstitialController?.AdvertisingPlacement,
        AdType.Banner => BannerController?.AdvertisingPlacement,
        _ => NotImplemented(adType, ""),
    };

    public void TryShowAdByModule(AdType type, string? adShowingPlacement, Action? preShowCallback, Action<AdActionResultType>? callback)
    {
        // For a banner there is no more to do here: the advertising manager decides when it is on the screen.
        if (type == AdType.Banner)
            BannerController?.AdvertisingPlacement = adShowingPlacement;

        // Asked before availability, because IsAdTypeAvailable is also false for full-screen ads
        // when offline, and the caller would then get NotAvailable instead of NoInternet. An
        // available banner passes through all branches without either callback being run.
        if (!IsOnline)
        {
            callback?.Invoke(AdActionResultType.NoInternet);
        }
        else if (!IsAdTypeAvailable(type, adShowingPlacement))
        {
            callback?.Invoke(AdActionResultType.NotAvailable);
        }
        else if (type == AdType.Interstitial)
        {
            // Runs only once both checks have passed, so a refused request does not trigger it.
            preShowCallback?.Invoke();
            InterstitialController?.ShowInterstitial(adShowingPlacement, callback);
        }
        else if (type == AdType.RewardedVideo)
        {
            preShowCallback?.Invoke();
            RewardedVideoController?.ShowRewardedVideo(adShowingPlacement, callback);
        }
    }

    /// <summary>
    /// Without a controller no case matches, and the callback is not invoked.
    /// </summary>
    public void TryHideAdByModule(AdType type, Action<AdActionResultType>? callback)
    {
        switch (GetAdsControllerForAdType(type))
        {
            case IRewardedVideoController rewarded:
                rewarded.HideRewardedVideo(callback);
                break;
            case IInterstitialController interstitials:
                interstitials.HideInterstitial(callback);
                break;
            case IBannerController banner:
                banner.HideBanner(callback);
                break;
        }
    }

    /// <summary>
    /// Returning the given answer lets a switch arm log the error and yield its value in one
    /// expression.
    /// </summary>
    private static T NotImplemented<T>(AdType adType, T answer)
    {
        Ostrel.Logger.LogError($"{adType} is not implemented!");
        return answer;
    }
}
