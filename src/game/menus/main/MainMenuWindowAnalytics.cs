/*
 * Ties each main menu button to the words that describe its press in analytics. ListenToControls
 * hands every button to Report, and EventName supplies the one event name they share. A new button
 * needs both a field and a line in ListenToControls.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>Reports the presses on the main menu's buttons.</summary>
public sealed class MainMenuWindowAnalytics : WindowReporter
{
    [Authored] internal UIButton _playButton = null!;
    [Authored] internal UIButton _editorsButton = null!;
    [Authored] internal UIButton _workshopButton = null!;
    [Authored] internal UIButton _settingsButton = null!;
    [Authored] internal UIButton _discordButton = null!;
    [Authored] internal UIButton _telegramButton = null!;

    protected override string EventName => AnalyticsService.MainMenuWindowEventName;

    protected override void ListenToControls()
    {
        // The words after the button form pairs of name and value: Panel is LeftMenu, Button is
        // Play. Keep their number even.
        Report(_playButton, "Panel", "LeftMenu", "Button", "Play");
        Report(_editorsButton, "Panel", "LeftMenu", "Button", "Editors");
        Report(_workshopButton, "Panel", "LeftMenu", "Button", "Workshop");
        Report(_settingsButton, "Panel", "LeftMenu", "Button", "Settings");
        Report(_discordButton, "Panel", "Social", "Button", "Discord");
        Report(_telegramButton, "Panel", "Social", "Button", "Telegram");
    }
}
