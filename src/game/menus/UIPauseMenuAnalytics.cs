/*
 * Pairs each pause menu button with the label it is reported under, all sharing the pause menu's
 * event name. The base class calls for the pairs through ListenToControls.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>Reports the presses on the pause menu's buttons.</summary>
public sealed class UIPauseMenuAnalytics : WindowReporter
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _settingsButton = null!;
    [Authored] internal UIButton _mainMenuButton = null!;
    [Authored] internal UIButton _saveLocationButton = null!;
    [Authored] internal UIButton _loadLocationButton = null!;

    protected override string EventName => AnalyticsService.PauseMenuWindowEventName;

    protected override void ListenToControls()
    {
        // The strings are sent as data, so a changed label makes later presses count separately
        // from earlier ones.
        Report(_closeButton, "Button", "Close");
        Report(_settingsButton, "Button", "Settings");
        Report(_mainMenuButton, "Button", "MainMenu");
        Report(_saveLocationButton, "Button", "SaveLocation");
        Report(_loadLocationButton, "Button", "LoadLocation");
    }
}
