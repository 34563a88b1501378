/*
 * Turns presses on the creator's screen into analytics events that each name a panel and a button.
 * ListenToControls ties the authored buttons to fixed pairs of names through ReportButton and
 * subscribes to the events of the saves grid, whose handlers send fixed names too. All of them end
 * in SendPanelEvent. Nothing here carries a press out; it is only reported.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Reports what is pressed on the stickman creator's screen.</summary>
public sealed class StickmanCreatorWindowAnalytics : WindowReporter
{
    [Authored] internal UIButton _playButton = null!;
    [Authored] internal UIButton _workshopButton = null!;
    [Authored] internal UIButton _createButton = null!;
    [Authored] internal UIButton _saveButton = null!;
    [Authored] internal UIButton _loadButton = null!;
    [Authored] internal UIButton _uploadButton = null!;
    [Authored] internal UIButton _importButton = null!;
    [Authored] internal UIButton _localCategoryButton = null!;
    [Authored] internal UIButton _workshopCategoryButton = null!;
    [Authored] internal UIButton _exitButton = null!;
    [Authored] internal UIEntitiesGrid _savesEntitiesGrid = null!;
    [Authored] internal UIButton _closeSaveGridButton = null!;

    protected override string EventName => AnalyticsService.StickmanCreatorWindowEventName;

    protected override void ListenToControls()
    {
        ReportButton(_playButton, "LeftMenu", "Play");
        ReportButton(_workshopButton, "LeftMenu", "Workshop");
        ReportButton(_createButton, "Bottom", "Create");
        ReportButton(_saveButton, "Saves", "Save");
        ReportButton(_loadButton, "Saves", "Load");
        ReportButton(_uploadButton, "Saves", "Upload");
        ReportButton(_importButton, "Saves", "Import");
        ReportButton(_localCategoryButton, "Saves", "LocalCategory");
        ReportButton(_workshopCategoryButton, "Saves", "WorkshopCategory");
        ReportButton(_closeSaveGridButton, "SavesGrid", "Close");
        ReportButton(_exitButton, "Other", "Exit");

        _savesEntitiesGrid.ButtonClicked += ReportCard;
        _savesEntitiesGrid.DeleteClicked += ReportDelete;
        _savesEntitiesGrid.ShareClicked += ReportShare;
        _savesEntitiesGrid.ContextMenuClicked += ReportContextMenu;
        // The grid's events are subscribed by hand, so each needs its line here, or its handler
        // would stay attached after disabling. Named methods are used because removing a handler
        // needs the same method that was added.
        UndoWhenDisabled(() =>
        {
            _savesEntitiesGrid.ButtonClicked -= ReportCard;
            _savesEntitiesGrid.DeleteClicked -= ReportDelete;
            _savesEntitiesGrid.ShareClicked -= ReportShare;
            _savesEntitiesGrid.ContextMenuClicked -= ReportContextMenu;
        });
    }

    /// <summary>
    /// Names and values alternate: a press on the play button goes out as Panel "LeftMenu", Button
    /// "Play".
    /// </summary>
    private void SendPanelEvent(string panel, string item) => Send("Panel", panel, "Button", item);

    private void ReportButton(UIButton button, string panel, string item) => Listen(button, () => SendPanelEvent(panel, item));

    /// <summary>
    /// The resource is ignored, so the report says that a card was clicked but not which one. A
    /// card without a resource is reported alike.
    /// </summary>
    private void ReportCard(IResource? resource) => SendPanelEvent("SavesGrid", "StickmanSave");

    private void ReportDelete() => SendPanelEvent("SavesGrid", "DeleteButton");

    private void ReportShare() => SendPanelEvent("SavesGrid", "ShareButton");

    private void ReportContextMenu() => SendPanelEvent("SavesGrid", "ContextMenu");
}
