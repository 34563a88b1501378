/*
 * Turns presses and picks in the sandbox window into analytics events, which share the one name
 * that EventName gives. ListenToControls subscribes to the controls in three groups, and each
 * group sets the panel text that its events carry. Buttons go through ReportButton to the
 * inherited Listen, while the quick panel and the two grids are subscribed to directly, each with
 * an undo for when the component is disabled. The paths meet in SendItem, which pairs the panel
 * with an item, for example "MainPanel" with "ResetButton".
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Reports the use of the sandbox's HUD and of its catalogues.</summary>
public sealed class SandboxGameplayControllerWindowAnalyticsEvents : WindowReporter
{
    /// <summary>
    /// The buttons may be left unassigned: ReportButton accepts a null and hands it on to Listen.
    /// The reported texts are literals, separate from these names, so renaming a field does not
    /// alter the data that is sent.
    /// </summary>
    [Authored] internal UIButton? ChangeSandboxModeButton;
    [Authored] internal UIButton? WorkshopButton;
    [Authored] internal UIButton? DisableAdsButton;
    [Authored] internal UIButton? OpenPauseMenuButton;
    [Authored] internal UIButton? DeleteAllEntitiesButton;
    [Authored] internal UIButton? SetPauseButton;
    [Authored] internal UIButton? AIToggle;
    [Authored] internal UIButton? ResetButton;
    [Authored] internal UIButton? SlowTimeButton;
    [Authored] internal UIButton? OpenSpawnerButton;
    [Authored] internal UIButton? RemoveFromQueueButton;

    [Authored] internal UIButton? SpawnButton;
    [Authored] internal UIButton? SpawnToHandButton;
    [Authored] internal UIButton? BrainButton;
    [Authored] internal UIButton? BuildButton;
    [Authored] internal UIButton? ChooseSpawnToolButton;
    [Authored] internal UIButton? ChooseBrainToolButton;
    [Authored] internal UIButton? ChooseBuildToolButton;
    [Authored] internal UIButton? DeleteEntityButton;
    [Authored] internal UIButton? AddToQueueButton;
    [Authored] internal UIButton? RotatationLeftButton;
    [Authored] internal UIButton? RotatationRightButton;
    [Authored] internal UIButton? RotatationLeftSpawnerButton;
    [Authored] internal UIButton? RotatationRightSpawnerButton;
    [Authored] internal UIButton? BuildToolButton;
    [Authored] internal UIButton? DestroyToolButton;

    [Authored] internal UIButton? SelectCharactersCategoryButton;
    [Authored] internal UIButton? SelectVehiclesCategoryButton;
    [Authored] internal UIButton? SelectWeaponsCategoryButton;
    [Authored] internal UIButton? SelectPropsCategoryButton;
    [Authored] internal UIButton? SelectClothCategoryButton;
    [Authored] internal UIButton? SelectCraftsSubcategoryButton;
    [Authored] internal UIButton? HumansSubcategoryButton;
    [Authored] internal UIButton? AnimalsSubcategoryButton;
    [Authored] internal UIButton? MonstersSubcategoryButton;
    [Authored] internal UIButton? StickmansSubcategoryButton;
    [Authored] internal UIButton? BuildBlocksCategoryButton;
    [Authored] internal UIButton? StaticPropsCategoryButton;
    [Authored] internal UIButton? TrapsCategoryButton;

    /// <summary>
    /// Unlike the buttons, these three have to be assigned, because their events are subscribed to
    /// directly and a null would throw.
    /// </summary>
    [Authored] internal UIQuickSpawnPanel QuickSpawnPanel = null!;
    [Authored] internal UIEntitiesGrid EntitiesGrid = null!;
    [Authored] internal UIEntitiesGrid BuilderEntitiesGrid = null!;

    protected override string EventName => AnalyticsService.SandboxWindowEventName;

    /// <summary>
    /// A control that is added to the window reports nothing until one of these three methods
    /// subscribes to it.
    /// </summary>
    protected override void ListenToControls()
    {
        ListenToMainPanel();
        ListenToTools();
        ListenToEntitiesViews();
    }

    private void ListenToMainPanel()
    {
        const string Panel = "MainPanel";
        ReportButton(ChangeSandboxModeButton, Panel, "ChangeSandboxModeButton");
        ReportButton(WorkshopButton, Panel, "WorkshopButton");
        ReportButton(DisableAdsButton, Panel, "DisableAdsButton");
        ReportButton(OpenPauseMenuButton, Panel, "OpenPauseMenuButton");
        ReportButton(DeleteAllEntitiesButton, Panel, "DeleteAllEntitiesButton");
        ReportButton(SetPauseButton, Panel, "SetPauseButton");
        // The text is not the field's name here: a press on AIToggle is sent as "AIToggleButton".
        ReportButton(AIToggle, Panel, "AIToggleButton");
        ReportButton(ResetButton, Panel, "ResetButton");
        ReportButton(SlowTimeButton, Panel, "SlowTimeButton");
        ReportButton(OpenSpawnerButton, Panel, "OpenSpawnerButton");
        ReportButton(RemoveFromQueueButton, Panel, "RemoveFromQueueButton");
    }

    private void ListenToTools()
    {
        const string Panel = "Tools";
        ReportButton(SpawnButton, Panel, "SpawnButton");
        ReportButton(SpawnToHandButton, Panel, "SpawnToHandButton");
        ReportButton(BrainButton, Panel, "BrainButton");
        ReportButton(BuildButton, Panel, "BuildButton");
        ReportButton(ChooseSpawnToolButton, Panel, "ChooseSpawnToolButton");
        ReportButton(ChooseBrainToolButton, Panel, "ChooseBrainToolButton");
        ReportButton(ChooseBuildToolButton, Panel, "ChooseBuildToolButton");
        ReportButton(DeleteEntityButton, Panel, "DeleteEntityButton");
        ReportButton(AddToQueueButton, Panel, "AddToQueueButton");
        ReportButton(RotatationLeftButton, Panel, "RotatationLeftButton");
        ReportButton(RotatationRightButton, Panel, "RotatationRightButton");
        // The spawner's pair sends the same panel and item as the pair above, so a left turn
        // arrives as "RotatationLeftButton" whichever of the two buttons was pressed.
        ReportButton(RotatationLeftSpawnerButton, Panel, "RotatationLeftButton");
        ReportButton(RotatationRightSpawnerButton, Panel, "RotatationRightButton");
        // These two are sent with "Mode" in their text, so "BuildModeToolButton" has to be looked
        // up in the data, not the field's name.
        ReportButton(BuildToolButton, Panel, "BuildModeToolButton");
        ReportButton(DestroyToolButton, Panel, "DestroyModeToolButton");

        // The handler is a method and not a lambda, so that the undo below removes the very
        // handler that was added. Without the undo, each further run of this method would report a
        // pick once more.
        QuickSpawnPanel.SelectedItemChanged += QuickItemSelected;
        UndoWhenDisabled(() => QuickSpawnPanel.SelectedItemChanged -= QuickItemSelected);
    }

    private void ListenToEntitiesViews()
    {
        // The two grids get different panel texts, since ReportPicks sends only the item's name
        // and the panel is what tells a spawner pick from a builder pick.
        const string Spawning = "EntitiesView";
        ReportButton(SelectCharactersCategoryButton, Spawning, "SelectCharactersCategoryButton");
        ReportButton(SelectVehiclesCategoryButton, Spawning, "SelectVehiclesCategoryButton");
        ReportButton(SelectWeaponsCategoryButton, Spawning, "SelectWeaponsCategoryButton");
        ReportButton(SelectPropsCategoryButton, Spawning, "SelectPropsCategoryButton");
        ReportButton(SelectClothCategoryButton, Spawning, "SelectClothCategoryButton");
        ReportButton(SelectCraftsSubcategoryButton, Spawning, "SelectCraftsSubCategoryButton");
        // This text has no "Button" at its end, unlike its neighbours. Changing it would report
        // the same button under a new item.
        ReportButton(HumansSubcategoryButton, Spawning, "HumansSubCategory");
        ReportButton(AnimalsSubcategoryButton, Spawning, "AnimalsSubCategoryButton");
        ReportButton(MonstersSubcategoryButton, Spawning, "MonstersSubCategoryButton");
        ReportButton(StickmansSubcategoryButton, Spawning, "StickmansSubCategoryButton");
        ReportPicks(EntitiesGrid, Spawning);

        const string Building = "BuildEntitiesView";
        ReportButton(BuildBlocksCategoryButton, Building, "BuildBlocksCategoryButton");
        ReportButton(StaticPropsCategoryButton, Building, "StaticPropsCategoryButton");
        ReportButton(TrapsCategoryButton, Building, "TrapsCategoryButton");
        ReportPicks(BuilderEntitiesGrid, Building);
    }

    private void ReportButton(UIButton? button, string panel, string item) => Listen(button, () => SendItem(panel, item));

    /// <summary>
    /// Subscribes one grid for one panel. The handler is a local function because it needs the
    /// panel, which the grid's event does not carry.
    /// </summary>
    private void ReportPicks(UIEntitiesGrid grid, string panel)
    {
        void Selected(UIHighlightedButton card, IResource? item, bool isFirstSelection)
        {
            // The grid raises the same event when it selects a card by itself, with the flag true.
            // Opening a category therefore sends nothing, while a click on a card named "Crate"
            // sends "Item Crate".
            if (!isFirstSelection)
                SendItem(panel, $"Item {item?.Name}");
        }

        // Both lines turn the same local function, with the same captured panel, into a delegate.
        // The two delegates are equal, so the removal finds the one that was added.
        grid.SelectedItemChanged += Selected;
        UndoWhenDisabled(() => grid.SelectedItemChanged -= Selected);
    }

    /// <summary>
    /// This event carries no flag, so every change of selection that the quick panel announces is
    /// sent. A null item gives "Item " with nothing after it.
    /// </summary>
    private void QuickItemSelected(IResource? item) => SendItem("QuickSpawnPanel", $"Item {item?.Name}");

    /// <summary>
    /// Each event has two pairs of key and value: "Panel" with the group, and "Buttons" with the
    /// item. Picked entities go under "Buttons" too, and their "Item " prefix sets them apart from
    /// real buttons.
    /// </summary>
    private void SendItem(string panel, string item) => Send("Panel", panel, "Buttons", item);
}
