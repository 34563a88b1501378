/// <summary>A window that follows a mission, and can lead back to the main menu.</summary>
public abstract class MissionEndWindow : LocationWindow
{
    [Authored] internal UIButton _exitToMainMenuButton = null!;

    protected override void WhenOpening(object?[] parameters) =>
        LeavesOn(_exitToMainMenuButton, () => Locations.LoadMainMenu(tryShowAds: true));

    protected void LeavesOn(UIButton button, Action leave) => OnClick(button, () => LeaveBehindLoadingScreen(leave).Unawaited());

    // The mission's own buttons are gone by now, so closing would leave no way out.
    protected override void CloseWindowButtonClicked(UIButton uiButton) { }
}
