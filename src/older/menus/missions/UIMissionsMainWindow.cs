/*
 * Fills its labels from the current location as it opens, and wires its two buttons. A restart
 * reloads the location behind a loading screen, while the exit button only opens the pause menu
 * window and leaves nothing by itself.
 */
using Tarnwick.Engine.UI;

/// <summary>Lies over a running mission: its goal, a restart, and the way out.</summary>
public sealed class UIMissionsMainWindow : LocationWindow
{
    [Authored] internal UIButton _restartButton = null!;
    [Authored] internal UIButton _exitToMainMenuButton = null!;
    [Authored] internal Label _title = null!;
    [Authored] internal Label _goal = null!;

    public void DisableAdsButtonClicked() => Windows.OpenWindow<UIDisableAdsWindow>().Unawaited();

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_restartButton, RestartButtonClicked);
        OnClick(_exitToMainMenuButton, ExitToMainMenuButtonClicked);
        // Without a current location, both labels keep the text of their template.
        if (Locations.CurrentLocation is { } mission)
            (_title.Text, _goal.Text) = (mission.SceneName, mission.Desctiption);
    }

    private void RestartButtonClicked() => LeaveBehindLoadingScreen(Locations.ReloadLocation).Unawaited();

    private void ExitToMainMenuButtonClicked() => Windows.OpenWindow<Game.Older.UIPauseMenuWindow>().Unawaited();
}
