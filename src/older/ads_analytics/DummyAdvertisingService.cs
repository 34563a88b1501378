/// <summary>Shows no ads, and grants every reward at once.</summary>
public sealed class DummyAdvertisingService : IAdvertisingService
{
    public event Action? Initialized;

    /// <summary>
    /// Empty accessors satisfy the interface and keep no handler, since no countdown runs here.
    /// </summary>
    public event Action<int>? InterstitialTimerCounterChanged { add { } remove { } }

    public event Action<int>? EnableAdsTimerCounterChanged { add { } remove { } }

    /// <summary>
    /// True from the start, so a caller that checks it need not wait for Initialize, which only
    /// raises the event, once per call.
    /// </summary>
    public bool IsInitialized => true;

    public bool AdsDisabled => false;

    public int AdsDisabledTimer => 1;

    public int InterstitialTimer => 1;

    public bool ReadyToShowInter => false;

    public void Initialize() => Initialized?.Invoke();

    /// <summary>
    /// The reward callback runs before this method returns, and the failure callback is never used.
    /// </summary>
    public void ShowRewardAds(Action? afterRewardAction, Action? afterFailedAction) => afterRewardAction?.Invoke();

    public void ShowInterstitialAds(Action? afterCompleteAction) { }

    public void ShowBannerAds() { }

    public void HideBannerAds() { }

    public void DisableAds(bool forever) { }

    public void DropInterCooldown() { }

    public void DropDisableAdsCooldown() { }
}
