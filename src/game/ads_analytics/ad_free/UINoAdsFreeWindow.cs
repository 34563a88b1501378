namespace CodeBase.UI.Windows;

/// <summary>The offer of ad-free time that follows every interstitial.</summary>
public sealed class UINoAdsFreeWindow : AdFreeOfferWindow
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _watchAdToDisableButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_closeButton, Dismiss);
        OnClick(_watchAdToDisableButton, () => WatchVideo("WatchAdToDisableAds"));
    }
}
