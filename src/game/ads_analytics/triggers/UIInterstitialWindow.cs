namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Counts down to an interstitial, and offers ad-free time after it. The player cannot close it.</summary>
public sealed class UIInterstitialWindow : UIServiceWindow
{
    [Authored] internal Label _timerText = null!;
    [Authored] internal int _timer = 3;

    private AdvertisingService _advertisingService = null!;

    public void Construct(AdvertisingService advertisingService) => _advertisingService = advertisingService;

    /// <summary>The countdown ends with the window, whose object is switched off when it closes.</summary>
    protected override void WhenEnabled() => StartRoutine(CountDown());

    protected override void CloseWindowButtonClicked(UIButton uiButton) { }

    private IEnumerator<Wait> CountDown()
    {
        for (; _timer > 0; _timer--)
        {
            _timerText.Text = $"{_timer}";
            yield return Wait.RealSeconds(1f);
        }

        if (!_advertisingService.ShowInterstitialAds(AfterInterstitial, AfterInterstitial))
            Dismiss();
    }

    private void AfterInterstitial()
    {
        Show<UINoAdsFreeWindow>();
        _advertisingService.RestartInterstitial();
        Dismiss();
    }
}
