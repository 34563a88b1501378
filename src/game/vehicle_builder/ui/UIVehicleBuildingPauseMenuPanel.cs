/*
 * Offers closing, the settings window and the return to the main menu, with clicks wired in
 * WhenShown and dropped on Hide.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>The builder's own small menu: the settings, and the way out.</summary>
public sealed class UIVehicleBuildingPauseMenuPanel : UIBuilderPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _settingsButton = null!;
    [Authored] internal UIButton _mainMenuButton = null!;

    private UIService _uiService = null!;
    private GameScenesService _gameScenesService = null!;

    public void Construct(UIService uiService, GameScenesService gameScenesService) =>
        (_uiService, _gameScenesService) = (uiService, gameScenesService);

    protected override void WhenShown()
    {
        OnClick(_closeButton, Hide);
        OnClick(_settingsButton, () => _uiService.OpenWindow<UIGameSettingsWindow>().Unawaited());
        OnClick(_mainMenuButton, GoToMainMenu);
    }

    private void GoToMainMenu()
    {
        // Not awaited: the loading window is asked for first, and the return to the menu starts
        // without waiting until it is open.
        _uiService.OpenWindow<UILoadingWindow>().Unawaited();
        _gameScenesService.LoadMainMenu();
    }
}
