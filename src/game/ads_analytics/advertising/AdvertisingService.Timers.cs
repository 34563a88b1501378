/*
 * Runs two one-second countdowns as routines, raising events at each step and at the end.
 * StartCooldown counts towards InterstitialReady and can be held by pause requests; DisableAds
 * stops it and, unless ads are to stay off, starts the other countdown, which turns them back on.
 * Ticks go through setters that floor at zero and tell the listeners. Pauses are counted, so each
 * needs its own resume.
 */
namespace CodeBase.Infrastructure.Services;

// The cooldown between interstitials and the ad-free time. Both count real seconds.
public sealed partial class AdvertisingService
{
    public const int FIRST_INTER_CD = 180;
    public const int REGULAR_INTER_CD = 120;
    public const int DISABLE_ADS_CD = 1200;

    private Routine? _enablingAds;
    private Routine? _waitingInterstitial;
    private int _cooldownPauseRequests;
    private int _interstitialPauseRequests;

    /// <summary>An interstitial may be shown now. The service never shows one by itself.</summary>
    public event Action? InterstitialReady;

    public event Action<int>? EnableAdsTimerCounterChanged;

    public event Action<int>? InterstitialTimerCounterChanged;

    public event Action? NoAdsStatusChanged;

    /// <summary>No interstitial and no banner; rewarded videos still play.</summary>
    public bool AdsDisabled { get; private set; }

    public int AdsDisabledTimer { get; private set; }

    public int InterstitialTimer { get; private set; }

    public bool ReadyToShowInter =>
        InterstitialTimer == 0 && AdsDisabledTimer == 0 && !AdsDisabled && !IsInterstitialPaused && _interstitial.Ready;

    public bool IsInterstitialPaused => _interstitialPauseRequests > 0;

    public bool IsInterstitialCooldownPaused => _cooldownPauseRequests > 0 || IsInterstitialPaused;

    public void PauseInterstitialAds() => _interstitialPauseRequests++;

    public void ResumeInterstitialAds()
    {
        if (!IsInterstitialPaused)
            return;

        _interstitialPauseRequests--;
        // ReadyToShowInter includes the pause count, so of two pauses only the second resume can
        // raise the event.
        if (ReadyToShowInter)
            InterstitialReady?.Invoke();
    }

    public void PauseCooldown() => _cooldownPauseRequests++;

    public void UnpauseCooldown() => Drop(ref _cooldownPauseRequests);

    public void RestartInterstitial()
    {
        UnpauseCooldown();
        RestartInterstitialCooldown();
    }

    public void DisableAds(bool forewer)
    {
        if (AdsDisabled)
            return;

        AdsDisabled = true;
        // Clears the wish for a banner too, so the end of the ad-free time has to ask for it anew.
        HideBannerAds();
        _waitingInterstitial?.Stop();
        _enablingAds?.Stop();
        if (!forewer)
            _enablingAds = StartRoutine(EnableAdsAfterTime(DISABLE_ADS_CD));

        NoAdsStatusChanged?.Invoke();
    }

    /// <summary>The cooldown ends at its next tick.</summary>
    public void DropInterCooldown() => SetInterstitialTimer(0);

    /// <summary>Both countdowns end at their next tick.</summary>
    public void DropDisableAdsCooldown()
    {
        SetAdsDisabledTimer(0);
        SetInterstitialTimer(0);
    }

    private void RestartInterstitialCooldown()
    {
        // A reward's own callback runs before the restart; if it has disabled ads, no cooldown
        // starts during the ad-free time.
        if (!AdsDisabled)
            StartCooldown(REGULAR_INTER_CD);
    }

    private void StartCooldown(int seconds)
    {
        // Two countdowns at once would each take seconds off the same timer.
        _waitingInterstitial?.Stop();
        _waitingInterstitial = StartRoutine(TriggerInterstitialAfterTime(seconds));
    }

    private IEnumerator<Wait> TriggerInterstitialAfterTime(int seconds)
    {
        SetInterstitialTimer(seconds);
        while (InterstitialTimer > 0)
        {
            yield return Wait.RealSeconds(1f);
            // A pause holds the number but not the ticking: 120 with a five-second pause ends
            // after about 125 seconds. A timer dropped to 0 ends the loop even when paused.
            if (!IsInterstitialCooldownPaused)
                SetInterstitialTimer(InterstitialTimer - 1);
        }

        // Cleared before the event, or a listener that calls ShowInterstitialAds could be refused
        // for the cooldown.
        _waitingInterstitial = null;
        InterstitialReady?.Invoke();
    }

    private IEnumerator<Wait> EnableAdsAfterTime(int seconds)
    {
        SetAdsDisabledTimer(seconds);
        InterstitialTimer = 0;
        while (AdsDisabledTimer > 0)
        {
            yield return Wait.RealSeconds(1f);
            SetAdsDisabledTimer(AdsDisabledTimer - 1);
        }

        _enablingAds = null;
        // RestoreBanner refuses while AdsDisabled is true, so this comes before the banner is
        // asked for.
        AdsDisabled = false;
        ShowBannerAds("Show after cooldown");
        InterstitialReady?.Invoke();
        NoAdsStatusChanged?.Invoke();
    }

    private void SetInterstitialTimer(int seconds)
    {
        InterstitialTimer = Math.Max(seconds, 0);
        InterstitialTimerCounterChanged?.Invoke(InterstitialTimer);
    }

    private void SetAdsDisabledTimer(int seconds)
    {
        AdsDisabledTimer = Math.Max(seconds, 0);
        EnableAdsTimerCounterChanged?.Invoke(AdsDisabledTimer);
    }
}
