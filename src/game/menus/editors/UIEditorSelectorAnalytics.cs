/*
 * Pairs the close button and the three editor buttons with the labels they are reported under, all
 * sharing one event name. Each label must stay matched to its own button, since the label is what
 * tells the choices apart.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>Reports which editor the player chose.</summary>
public sealed class UIEditorSelectorAnalytics : WindowReporter
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _mapEditorButton = null!;
    [Authored] internal UIButton _stickmanEditorButton = null!;
    [Authored] internal UIButton _craftEditorButton = null!;

    protected override string EventName => AnalyticsService.EditorSelectWindow;

    protected override void ListenToControls()
    {
        Report(_closeButton, "Button", "Close");
        Report(_mapEditorButton, "Button", "MapEditor");
        Report(_stickmanEditorButton, "Button", "StickmanEditor");
        Report(_craftEditorButton, "Button", "CraftEditor");
    }
}
