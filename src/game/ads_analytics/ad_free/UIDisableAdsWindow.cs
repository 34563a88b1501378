using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>Offers ad-free time while an interstitial is due. It can be declined only after a moment.</summary>
public sealed class UIDisableAdsWindow : AdFreeOfferWindow
{
    private const float DeclineDelay = 3f;
    private const float DimmedOpacity = 0.5f;

    private bool _wasGranted;

    /// <summary>Raised as the window closes, with whether ad-free time was granted.</summary>
    public event Action<bool>? AdsViewed;

    public UIButton DisableAds { get; set; } = null!;

    public UIButton KeepAds { get; set; } = null!;

    public UiGroup KeepAdsCanvasGroup { get; set; } = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(DisableAds, () => WatchVideo("Disable ads"));
        UndoWhenClosed(() => AdsViewed?.Invoke(_wasGranted));
        StartRoutine(HoldBackDecline());
    }

    protected override void WhenGranted()
    {
        _wasGranted = true;
        Show<UIAdsDisabledWindow>();
    }

    private IEnumerator<Wait> HoldBackDecline()
    {
        (KeepAdsCanvasGroup.Opacity, KeepAds.IsIgnoringButtonClicks) = (DimmedOpacity, true);
        yield return Wait.RealSeconds(DeclineDelay);
        (KeepAdsCanvasGroup.Opacity, KeepAds.IsIgnoringButtonClicks) = (1f, false);
    }
}
