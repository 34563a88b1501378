namespace CodeBase.UI.Windows;

/// <summary>The ways to be rid of ads, of which there is one: it leads to the offer of a video.</summary>
public sealed class UINoAdsChoiseWindow : UIServiceWindow
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _watchAdButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_closeButton, Dismiss);
        OnClick(_watchAdButton, OpenOffer);
    }

    private void OpenOffer()
    {
        Show<UINoAdsFreeWindow>();
        Dismiss();
    }
}
