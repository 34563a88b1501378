/*
 * Draws AdsDisabledTimer once on enabling, since the event comes only when the timer is next set,
 * then follows it until disabled.
 */
namespace CodeBase.UI;

/// <summary>The ad-free time that is left.</summary>
public sealed class UIDisableAdsTimerView : AdCountdownView
{
    protected override void WhenEnabled()
    {
        Advertising.EnableAdsTimerCounterChanged += Show;
        Show(Advertising.AdsDisabledTimer);
    }

    protected override void WhenDisabled() => Advertising.EnableAdsTimerCounterChanged -= Show;
}
