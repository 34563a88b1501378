/*
 * Turns clicks in the builder into analytics events that share one event name. ListenToControls
 * subscribes to the listed buttons, both grids and the quick row, and the handlers all send
 * through SendPanelEvent, which names the panel, the kind of control and the item. Catalogue cards
 * and quick slots are reported by resource name, the saves grid by fixed words.
 */
namespace CodeBase.UI.Crafts;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;

/// <summary>Reports what the player presses and picks in the craft builder.</summary>
public sealed class VehicleBuildingWindowAnalytics : WindowReporter
{
    private const string SavesGrid = "SavesGrid";

    /// <summary>
    /// Each entry joins a button to the panel and item its event names, so another plain button is
    /// reported by listing it here, without new code.
    /// </summary>
    [Authored] internal List<(UIButton Button, string Panel, string Item)> _buttons = [];
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    [Authored] internal UIEntitiesGrid _savesEntitiesGrid = null!;
    [Authored] internal UIVehicleBuildingQuickSpawnPanel _quickSpawnPanel = null!;

    protected override string EventName => AnalyticsService.VehicleBuildingWindowEventName;

    protected override void ListenToControls()
    {
        foreach ((UIButton button, string panel, string item) in _buttons)
            Listen(button, () => SendPanelEvent(panel, "Button", item));

        _entitiesGrid.ItemClicked += ReportCard;
        // The quick row raises this only for selections made with notify set, such as a click on a
        // slot. Its own restore passes false and is not reported.
        _quickSpawnPanel.SelectedItemChanged += ReportSlot;
        _savesEntitiesGrid.ButtonClicked += ReportCraft;
        _savesEntitiesGrid.DeleteClicked += ReportDelete;
        _savesEntitiesGrid.ShareClicked += ReportShare;
        _savesEntitiesGrid.ContextMenuClicked += ReportContextMenu;
        // Removal needs a delegate equal to the one added, which is why the handlers above are
        // named methods and not lambdas.
        UndoWhenDisabled(() =>
        {
            _entitiesGrid.ItemClicked -= ReportCard;
            _quickSpawnPanel.SelectedItemChanged -= ReportSlot;
            _savesEntitiesGrid.ButtonClicked -= ReportCraft;
            _savesEntitiesGrid.DeleteClicked -= ReportDelete;
            _savesEntitiesGrid.ShareClicked -= ReportShare;
            _savesEntitiesGrid.ContextMenuClicked -= ReportContextMenu;
        });
    }

    private void SendPanelEvent(string panel, string group, string item) => Send("Panel", panel, group, item);

    /// <summary>
    /// A card without a resource is still reported, with an empty item name.
    /// </summary>
    private void ReportCard(UIHighlightedButton card, IResource? resource) => SendPanelEvent("ItemsGrid", "Item", resource?.Name ?? "");

    private void ReportSlot(IResource resource) => SendPanelEvent("QuickItems", "Item", resource.Name);

    /// <summary>
    /// The craft is left out of the event, so the name the player gave it is not sent.
    /// </summary>
    private void ReportCraft(IResource? craft) => SendPanelEvent(SavesGrid, "Button", "VehicleCraft");

    private void ReportDelete() => SendPanelEvent(SavesGrid, "Button", "DeleteButton");

    private void ReportShare() => SendPanelEvent(SavesGrid, "Button", "ShareButton");

    private void ReportContextMenu() => SendPanelEvent(SavesGrid, "Button", "ContextMenu");
}
