namespace CodeBase.UI;

/// <summary>The time until the next interstitial is due.</summary>
public sealed class UIInterTimerView : AdCountdownView
{
    protected override void WhenEnabled()
    {
        Advertising.InterstitialTimerCounterChanged += Show;
        Show(Advertising.InterstitialTimer);
    }

    protected override void WhenDisabled() => Advertising.InterstitialTimerCounterChanged -= Show;
}
