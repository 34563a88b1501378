/*
 * Asks for confirmation before clearing the open map, and reports which button was pressed.
 * Confirming removes the entities, starts the reset of floor and sky, settles the unsaved work and
 * dismisses the window; closing only reports and dismisses.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;

/// <summary>Asks before the open map is emptied and given back its first floor and sky. Saved maps are not touched.</summary>
public sealed class UIMapEditorClearMapConfirmation : UIServiceWindow
{
    [Authored] internal UIButton _deleteButton = null!;

    private MapEditorController _controller = null!;
    private AnalyticsService _analyticsService = null!;

    public void Construct(MapEditorController controller, AnalyticsService analyticsService) =>
        (_controller, _analyticsService) = (controller, analyticsService);

    protected override void WhenOpening(object?[] parameters) => OnClick(_deleteButton, DeleteButtonClicked);

    protected override void CloseWindowButtonClicked(UIButton uiButton)
    {
        Report("Close");
        Dismiss();
    }

    private void DeleteButtonClicked()
    {
        Report("Clear");
        MapEditorController.RemoveEntities();
        // Not awaited, so the window is dismissed without waiting for the floor and sky.
        _controller.ResetFloorAndSky().Unawaited();
        _controller.UnsavedWork.Settle();
        // Otherwise the save panel would still hold the cleared map's name. Without an editor
        // window the assignment is skipped.
        _controller.MapEditorWindow?._savePanel._saveNameField.Text = "";
        Dismiss();
    }

    private void Report(string button) =>
        _analyticsService.SendUIEvent(AnalyticsService.MapEditorWindowEventName, "MapEditorClearMapConfirmation", "Button", button);
}
