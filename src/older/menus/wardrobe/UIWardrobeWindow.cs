/// <summary>Where the player picks a skin. It takes the main menu's place, and gives it back.</summary>
public sealed class UIWardrobeWindow : LocationWindow
{
    [Authored] internal UIWardrobeSkinsGrid _UIWardrobeSkinsGrid = null!;
    [Authored] internal UIButton _appearanceButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        _UIWardrobeSkinsGrid.Init().Unawaited();
        UndoWhenClosed(_UIWardrobeSkinsGrid.Dispose);
        OnClick(_appearanceButton, () => Windows.OpenWindow<UIPlayerAppearanceWindow>().Unawaited());
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton)
    {
        Windows.OpenWindow<UIMainMenuWindowOld>().Unawaited();
        Dismiss();
    }
}
