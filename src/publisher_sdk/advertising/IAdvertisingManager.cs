namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Advertising.Implementation.Mediation;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Decides whether an ad may be shown, and has it shown.</summary>
public interface IAdvertisingManager
{
    event Action<IAdActionParams>? OnAdRequest;

    event Action<IAdActionParams>? OnAdRespond;

    event Action<IAdActionParams>? OnAdTryShow;

    event Action<IAdActionParams>? OnAdOpened;

    event Action<IAdActionParams>? OnAdClosed;

    event Action<IAdActionParams>? OnAdClicked;

    event Action<IAdActionParams>? OnAdsFullyWatch;

    IMediationAdsManager? MediationAdsManager { get; }

    /// <summary>The source of ads for the publisher's other games. This game has none.</summary>
    IAdsManager? CrossPromoAdsManager { get; }

    bool IsInitialized { get; }

    bool IsFullScreenAdShowing { get; }

    bool IsBannerShowing { get; }

    IEnumerator<Wait> Initialize();

    bool IsAdTypeAvailable(AdType adType, string? placement);

    string? GetPlacementForAdType(AdType adType);

    void TryShowAdByModule(AdType type, string? adShowingPlacement, Action<AdActionResultType>? callback);

    void TryHideAdByModule(AdType type, Action<AdActionResultType>? callback);

    /// <summary>Each lock needs an unlock of its own.</summary>
    void LockAd(AdType adType, string reason);

    void UnlockAd(AdType adType, string reason);
}
