/*
 * Ties each button of the settings window to one word for analytics. ListenToControls hands the
 * buttons to Report under the event name from EventName. Unlike the main menu's reports, these
 * carry a single pair, with no panel name. The reporter only describes presses; UISettingsWindow
 * changes the settings.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Reports every press in the settings window.</summary>
public sealed class UISettingsAnalytics : WindowReporter
{
    [Authored] internal Button _closeButton = null!;
    [Authored] internal Button _increaseQuality = null!;
    [Authored] internal Button _decreaseQuality = null!;
    [Authored] internal Button _increaseSensitivity = null!;
    [Authored] internal Button _decreaseSensitivity = null!;
    [Authored] internal Button _termsOfService = null!;
    [Authored] internal Button _privacyPolicy = null!;
    [Authored] internal Button _privacySettings = null!;

    protected override string EventName => AnalyticsService.SettingsWindowEventName;

    protected override void ListenToControls()
    {
        Report(_closeButton, "Button", "Close");
        // The direction is part of the value, so raising and lowering the same setting stay apart
        // in the reports.
        Report(_increaseQuality, "Button", "IncreaseQuality");
        Report(_decreaseQuality, "Button", "DecreaseQuality");
        Report(_increaseSensitivity, "Button", "IncreaseSensitivity");
        Report(_decreaseSensitivity, "Button", "DecreaseSensitivity");
        Report(_termsOfService, "Button", "TermsOfService");
        Report(_privacyPolicy, "Button", "PrivacyPolicy");
        Report(_privacySettings, "Button", "PrivacySettings");
    }
}
