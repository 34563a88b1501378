/*
 * Wires the four menu buttons on each opening: three show a window by its type, while the workshop
 * goes through ModBrowser. The version panel follows the window, shown at the end of opening and
 * hidden in Close.
 */
namespace CodeBase.UI.Windows;

/// <summary>The first screen of the game. It stays open under the windows that its buttons open.</summary>
public sealed class UIMainMenuWindow : UIServiceWindow
{
    [Authored] internal UIHighlightedButton _playButton = null!;
    [Authored] internal UIHighlightedButton _workshopButton = null!;
    [Authored] internal UIHighlightedButton _settingsButton = null!;
    [Authored] internal UIHighlightedButton _editorsButton = null!;
    [Authored] internal UIPanel _versionPanel = null!;

    public override void Close()
    {
        // The panel is shown by its own call, so it is hidden by its own call too, before the
        // window closes.
        _versionPanel.Hide();
        base.Close();
    }

    protected override void WhenOpening(object?[] parameters)
    {
        OnClick(_playButton, () => Show<UISandboxSelectionWindow>());
        OnClick(_settingsButton, () => Show<UISettingsWindow>());
        OnClick(_workshopButton, () => ModBrowser.Open(UIService));
        OnClick(_editorsButton, () => Show<UIChooseEditorsWindows>());
        _versionPanel.Show();
    }
}
