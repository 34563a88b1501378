namespace CodeBase.UI.Windows;

/// <summary>Stands in for an interstitial while ads are faked. Its parameter is called once the player has closed it.</summary>
public sealed class UIFakeAdsInterstitialWindow : UIServiceWindow
{
    [Authored] internal UIButton _closeButton = null!;

    private Action? _completeAction;

    protected override void WhenOpening(object?[] parameters)
    {
        _completeAction = parameters.FirstOrDefault() as Action;
        OnClick(_closeButton, Finish);
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Finish();

    private void Finish()
    {
        Action? complete = _completeAction;
        _completeAction = null;
        Dismiss();
        complete?.Invoke();
    }
}
