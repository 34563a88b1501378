/*
 * Wires the menu's four buttons when the window opens. Settings and the exit question take this
 * menu's place, while the save and load windows open without closing it.
 */
namespace Game.Older;

using CodeBase.UI.Windows;

/// <summary>The older game's menu in a location. It does not stop time.</summary>
public sealed class UIPauseMenuWindow : LocationWindow
{
    [Authored] internal UIButton _settingsButton = null!;
    [Authored] internal UIButton _mainMenuButton = null!;
    [Authored] internal UIButton _saveLocationButton = null!;
    [Authored] internal UIButton _loadLocationButton = null!;

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_settingsButton, () => GiveWayTo<UIGameSettingsWindow>().Unawaited());
        OnClick(_mainMenuButton, () => GiveWayTo<UIExitToMainMenuWindow>().Unawaited());
        OnClick(_saveLocationButton, () => Windows.OpenWindow(typeof(UISaveLocationWindow)).Unawaited());
        // The location is read at the click, not at the opening. The button is shown only if the
        // check below found a sandbox location.
        OnClick(_loadLocationButton, () => Windows.OpenWindow(typeof(UILoadLocationWindow), Locations.CurrentLocation!.ID).Unawaited());

        // No other scene restores a save.
        bool isSandbox = Locations.CurrentLocation is { LocationType: LocationType.Sandbox };
        _saveLocationButton.SetActive(isSandbox);
        _loadLocationButton.SetActive(isSandbox);
    }

    private async Task GiveWayTo<T>() where T : UIWindow
    {
        // Waiting first keeps this menu up until its successor has opened; if the opening throws,
        // the menu is not closed.
        await Windows.OpenWindow<T>();
        Windows.CloseWindow<UIPauseMenuWindow>();
    }
}
