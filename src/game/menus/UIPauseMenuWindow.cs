/*
 * Runs the pause menu: WhenOpening decides which buttons are visible and attaches their actions.
 * Settings and the two save windows are opened through Show, while leaving for the main menu or
 * another map runs as a task that nobody waits for. Construct must have supplied the scenes
 * service before the window opens.
 */
namespace _Tarnwick2.CodeBase.UI.Windows.PauseMenu;

using global::CodeBase.Infrastructure.Services;
using global::CodeBase.UI.Windows;

/// <summary>The menu over a game in progress. Whoever opens it decides whether time stops.</summary>
public sealed class UIPauseMenuWindow : UIServiceWindow
{
    /// <summary>The parameter that leaves out the two save buttons.</summary>
    public const string HideSaves = "hideSaves";

    [Authored] internal UIButton _settingsButton = null!;
    [Authored] internal UIButton _mainMenuButton = null!;
    [Authored] internal UIButton _newSaveButton = null!;
    [Authored] internal UIButton _loadSaveButton = null!;
    [Authored] internal UIButton _changeMapButton = null!;

    private GameScenesService _gameScenesService = null!;

    public void Construct(GameScenesService gameScenesService) => _gameScenesService = gameScenesService;

    protected override void WhenOpening(object?[] parameters)
    {
        // Only the first parameter counts: ["hideSaves"] hides the buttons, while an empty list or
        // ["other", "hideSaves"] leaves them visible.
        bool hasSaves = parameters is not [HideSaves, ..];
        _newSaveButton.SetActive(hasSaves);
        _loadSaveButton.SetActive(hasSaves);

        // No map leads back to another menu.
        _changeMapButton.SetActive(_gameScenesService.OtherMainMenu is null);
        OnClick(_settingsButton, () => Show<UISettingsWindow>());
        OnClick(_mainMenuButton, () => GoToMainMenu().Unawaited());
        OnClick(_newSaveButton, () => Show<UISaveLocationWindow>());
        // The active scene is read at the press, not when the menu opens.
        OnClick(_loadSaveButton, () => Show<UILoadLocationWindow>(_gameScenesService.ActiveScene!.ID));
        OnClick(_changeMapButton, () => ChangeMap().Unawaited());
    }

    private async Task GoToMainMenu()
    {
        // The loading window is up before the scene change is asked for.
        await UIService.OpenWindow<UILoadingWindow>();
        _gameScenesService.LoadMainMenu();
    }

    private async Task ChangeMap()
    {
        await UIService.OpenWindow<UISandboxSelectionWindow>();
        // Comes last, so this menu stays if the selection window fails to open.
        Dismiss();
    }
}
