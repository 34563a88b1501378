/*
 * Decides whether a request for an ad goes through to the mediation. Availability rests on three
 * things: no full-screen ad is showing, the kind has no lock reasons, and the mediation has an ad.
 * For the banner, the game's wish is kept apart from the locks, and ApplyBannerVisibility compares
 * the two after each change. A full-screen ad uses the same locks to keep the banner away until
 * its result arrives.
 */
namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Advertising.Implementation.Mediation;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>
/// Refuses locked kinds and a second full-screen ad, and keeps the banner on the screen exactly while it is wanted and allowed.
/// </summary>
public sealed partial class AdvertisingManager : IAdvertisingManager, IInitializationResultNotifier
{
    private const string _fullScreenAdLockReason = "FullScreenAdsShowing";

    /// <summary>
    /// Lists and not sets, because the same reason may be held twice. After two locks for one
    /// reason, a single unlock leaves one entry, and the kind stays locked.
    /// </summary>
    private readonly Dictionary<AdType, List<string>> _lockAdReasons = new()
    {
        [AdType.Banner] = [],
        [AdType.Interstitial] = [],
        [AdType.RewardedVideo] = [],
        [AdType.InGameAds] = [],
    };

    /// <summary>
    /// Whether the game wants a banner. Locks leave it alone, so the banner can return when the
    /// last one goes.
    /// </summary>
    private bool _isNeedShowBanner;
    private IMediationAdsManager? _mediationAdsManager;

    public IMediationAdsManager? MediationAdsManager => _mediationAdsManager ??= Ostrel.ServiceLocator.Resolve<IMediationAdsManager>();

    public IAdsManager? CrossPromoAdsManager => null;

    public bool IsFullScreenAdShowing => IsShowing(AdType.Interstitial) || IsShowing(AdType.RewardedVideo);

    public bool IsBannerShowing => IsShowing(AdType.Banner);

    /// <summary>
    /// The pattern matches an empty list but not null, so a kind without a list is refused, as is
    /// one with a reason in its list.
    /// </summary>
    public bool IsAdTypeAvailable(AdType adType, string? placement) =>
        !IsFullScreenAdShowing &&
        _lockAdReasons.GetValueOrDefault(adType) is [] &&
        ActiveManager(adType)?.IsAdTypeAvailable(adType, placement) == true;

    public string? GetPlacementForAdType(AdType adType) =>
        ActiveManager(adType) is { } manager ? manager.GetPlacementForAdType(adType) : "";

    public void TryShowAdByModule(AdType type, string? adShowingPlacement, Action<AdActionResultType>? callback)
    {
        // A refused banner request does not record the wish, so the banner will not turn up later
        // by itself.
        if (!IsAdTypeAvailable(type, adShowingPlacement) || ActiveManager(type) is not { } manager)
            callback?.Invoke(AdActionResultType.NotAvailable);
        else if (type == AdType.Banner)
            ShowBanner(manager, adShowingPlacement, callback);
        else
            ShowFullScreen(manager, type, adShowingPlacement, callback);
    }

    public void TryHideAdByModule(AdType type, Action<AdActionResultType>? callback)
    {
        // Withdrawn even if no banner is showing, so that one still loading stays hidden when it
        // arrives.
        if (type == AdType.Banner)
            _isNeedShowBanner = false;

        if (IsShowing(type))
            MediationAdsManager?.TryHideAdByModule(type, callback);
        else
            callback?.Invoke(AdActionResultType.NotAvailable);
    }

    public void LockAd(AdType adType, string reason)
    {
        // A kind without a list is ignored. For full-screen kinds the lock matters at the next
        // request; an ad already showing is not closed.
        _lockAdReasons.GetValueOrDefault(adType)?.Add(reason);
        if (adType == AdType.Banner)
            RefreshBanner();
    }

    public void UnlockAd(AdType adType, string reason)
    {
        // An unlock that matches no lock changes nothing, so callers may unlock without knowing
        // whether they had locked.
        if (_lockAdReasons.GetValueOrDefault(adType)?.Remove(reason) == true && adType == AdType.Banner)
            RefreshBanner();
    }

    /// <summary>
    /// In-game ads have no manager, so they are unavailable even when unlocked. The banner has one
    /// only while the mediation has that kind enabled.
    /// </summary>
    private IAdsManager? ActiveManager(AdType adType) => adType switch
    {
        AdType.RewardedVideo or AdType.Interstitial => MediationAdsManager,
        AdType.Banner when MediationAdsManager?.IsAdTypeEnabled(AdType.Banner) == true => MediationAdsManager,
        _ => null,
    };

    private bool IsShowing(AdType adType) => adType switch
    {
        AdType.RewardedVideo => MediationAdsManager?.RewardedVideoController is { IsShowing: true },
        AdType.Interstitial => MediationAdsManager?.InterstitialController is { IsShowing: true },
        AdType.Banner => MediationAdsManager?.BannerController is { IsBannerShowing: true },
        _ => false,
    };

    private void ShowBanner(IAdsManager manager, string? placement, Action<AdActionResultType>? callback)
    {
        // Set first, because ApplyBannerVisibility would otherwise hide the banner. The callback
        // is handed on at more than one step and must bear repeated calls.
        _isNeedShowBanner = true;
        manager.TryShowAdByModule(AdType.Banner, placement, preShowCallback: null, callback);
        ApplyBannerVisibility(placement, callback);
        manager.TryShowAdByModule(AdType.Banner, placement, preShowCallback: null, callback);
    }

    /// <summary>
    /// The lock is taken just before the ad shows and released on its result, ahead of the caller's
    /// callback. If the ad fails before showing, there is no lock and the unlock does nothing.
    /// </summary>
    private void ShowFullScreen(IAdsManager manager, AdType type, string? placement, Action<AdActionResultType>? callback) =>
        manager.TryShowAdByModule(type, placement, () => LockAd(AdType.Banner, _fullScreenAdLockReason), result =>
        {
            UnlockAd(AdType.Banner, _fullScreenAdLockReason);
            callback?.Invoke(result);
        });

    /// <summary>
    /// Passes no callback, since this follows a lock, an unlock or a load and not a request.
    /// </summary>
    private void RefreshBanner() => ApplyBannerVisibility(GetPlacementForAdType(AdType.Banner), callback: null);

    private void ApplyBannerVisibility(string? placement, Action<AdActionResultType>? callback)
    {
        IAdsManager? manager = ActiveManager(AdType.Banner);
        if (manager?.GetAdsControllerForAdType(AdType.Banner) is not IBannerController banner)
            return;

        // With the banner wanted and one lock held, this hides it; when that lock goes, the next
        // refresh shows it again. Without a wish it is hidden whatever the locks say.
        if (_isNeedShowBanner && IsAdTypeAvailable(AdType.Banner, placement))
        {
            Ostrel.Logger.LogInfo($"{manager.GetType().FullName} show banner ");
            banner.ShowBanner(placement, callback);
        }
        else
        {
            banner.HideBanner(callback);
        }
    }
}
