/// <summary>Asks whether to play freely or to take on a mission.</summary>
public sealed class UIGameModeSelectionWindow : LocationWindow
{
    [Authored] internal UIButton _sandboxButton = null!;
    [Authored] internal UIButton _missionsButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_sandboxButton, GiveWayTo<UISandboxChoiceWindow>);
        OnClick(_missionsButton, GiveWayTo<UIMissionSelectionWindow>);
    }

    private void GiveWayTo<T>() where T : UIWindow
    {
        Windows.OpenWindow<T>().Unawaited();
        Dismiss();
    }
}
