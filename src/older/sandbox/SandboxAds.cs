/// <summary>Offers ad-free time after five minutes in the older sandbox, and again whenever the last answer has worn off.</summary>
public sealed class SandboxAds : Component
{
    private const float FIRST_ADS_TIMER = 180f;
    private const float SECOND_ADS_TIMER = 60f;
    private const float SHORT_ADS_TIMER = 60f;
    private const float LONG_ADS_TIMER = 1200f;

    /// <summary>Without it no offer is ever made.</summary>
    [Authored] internal bool _startsWithScene;

    private IUIService _uiService = null!;
    private Routine? _adsTimer;

    public void Construct(IUIService uiService) => _uiService = uiService;

    protected override void WhenStarted()
    {
        // 180 + 60 + 60 makes 300 seconds before the first offer.
        if (_startsWithScene)
            OfferAfter(FIRST_ADS_TIMER + SECOND_ADS_TIMER + SHORT_ADS_TIMER);
    }

    /// <summary>
    /// Stops a running countdown. An answer may still come from a window that is already open,
    /// which is why OfferAgain checks IsRunning.
    /// </summary>
    protected override void WhenDisabled() => _adsTimer?.Stop();

    private void OfferAfter(float seconds) => _adsTimer = StartRoutine(CountDown(seconds));

    private IEnumerator<Wait> CountDown(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        ShowOffer().Unawaited();
    }

    private async Task ShowOffer()
    {
        // Opened first and then fetched, so that its answer can be listened for. If no such window
        // comes back, no further offer is scheduled.
        await _uiService.OpenWindow<UIDisableAdsWindow>();
        if (await _uiService.GetWindow<UIDisableAdsWindow>() is UIDisableAdsWindow offer)
            offer.AdsViewed += OfferAgain;
    }

    /// <summary>
    /// Closes the loop: a long grant waits 1200 seconds and a short one 60 before ShowOffer runs
    /// again.
    /// </summary>
    private void OfferAgain(bool isLongGrant)
    {
        if (IsRunning)
            OfferAfter(isLongGrant ? LONG_ADS_TIMER : SHORT_ADS_TIMER);
    }
}
