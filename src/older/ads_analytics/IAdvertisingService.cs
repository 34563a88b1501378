/*
 * Declares what the older windows need for rewarded, interstitial and banner ads, with timers and
 * a switch to turn ads off.
 */
using CodeBase.Infrastructure.Services;

/// <summary>Ads as the older windows ask for them: without placements.</summary>
public interface IAdvertisingService : IService
{
    event Action<int>? InterstitialTimerCounterChanged;

    event Action<int>? EnableAdsTimerCounterChanged;

    bool AdsDisabled { get; }

    int AdsDisabledTimer { get; }

    int InterstitialTimer { get; }

    bool ReadyToShowInter { get; }

    /// <summary>
    /// DummyAdvertisingService runs the first action before returning, so state that the action
    /// relies on must be set before the call.
    /// </summary>
    void ShowRewardAds(Action? afterRewardAction, Action? afterFailedAction);

    void ShowInterstitialAds(Action? afterCompleteAction);

    void ShowBannerAds();

    void HideBannerAds();

    void DisableAds(bool forever);

    void DropInterCooldown();

    void DropDisableAdsCooldown();
}
