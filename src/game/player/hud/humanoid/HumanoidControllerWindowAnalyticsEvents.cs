/*
 * Turns presses on the humanoid's HUD into analytics reports made of a panel name and a button
 * name. ListenToControls hands each button to Report through one of two ReportPanel overloads, one
 * for each button type. The list of found items has no fixed buttons to register, so its
 * EntryChosen event is handled separately and sent by ReportFound. The names are plain text in the
 * reports, so changing one changes what is recorded.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>Reports every tap on the humanoid's HUD, under the panel that the button belongs to.</summary>
public sealed class HumanoidControllerWindowAnalyticsEvents : WindowReporter
{
    /// <summary>
    /// Reported under "Toolbar" as "ToolBar1" to "ToolBar5", so the order of the pairs below must
    /// match the fields.
    /// </summary>
    [Authored] internal UIButton ToolBar1Button = null!;
    [Authored] internal UIButton ToolBar2Button = null!;
    [Authored] internal UIButton ToolBar3Button = null!;
    [Authored] internal UIButton ToolBar4Button = null!;
    [Authored] internal UIButton ToolBar5Button = null!;

    /// <summary>
    /// These six form the "Actions" panel. Its "Inventory" is the button on the HUD, not the one of
    /// that name under "ItemActions".
    /// </summary>
    [Authored] internal UIButton InventoryButton = null!;
    [Authored] internal UIButton FPVButton = null!;
    [Authored] internal UIButton ReloadButton = null!;
    [Authored] internal UIButton RagdollButton = null!;
    [Authored] internal UIButton CombatModeButton = null!;
    [Authored] internal UIButton BreakControlButton = null!;

    [Authored] internal UIButton FlyOrJumpButton = null!;
    [Authored] internal UIButton BoostButton = null!;

    [Authored] internal UIButton PunchButton = null!;
    [Authored] internal UIButton ShotButton = null!;
    [Authored] internal UIButton ThrowButton = null!;

    /// <summary>
    /// These share the names Grab, Control, Equip and Drive with the item actions below; only the
    /// panel, "ContextActions", tells them apart.
    /// </summary>
    [Authored] internal UIButton GrabActionButton = null!;
    [Authored] internal UIButton ControlActionButton = null!;
    [Authored] internal UIButton EquipActionButton = null!;
    [Authored] internal UIButton DriveActionButton = null!;

    /// <summary>
    /// From here on the fields are engine Buttons rather than UIButtons, so they go through the
    /// second ReportPanel overload.
    /// </summary>
    [Authored] internal Button _inventoryHatButton = null!;
    [Authored] internal Button _inventoryShirtButton = null!;
    [Authored] internal Button _inventoryPantsButton = null!;
    [Authored] internal Button _inventoryBootsButton = null!;
    [Authored] internal Button _inventoryArmorButton = null!;
    [Authored] internal Button _inventoryGlasseButton = null!;
    [Authored] internal Button _inventoryMaskButton = null!;
    [Authored] internal Button _inventoryGlovesButton = null!;
    [Authored] internal Button _inventoryBackpackButton = null!;
    [Authored] internal Button _inventoryCloseButton = null!;

    /// <summary>
    /// The second inventory repeats the item names of the first. A press on its hat slot is
    /// reported as panel "InventoryOther", button "Hat", while the first gives "InventoryMain",
    /// "Hat".
    /// </summary>
    [Authored] internal Button _inventoryOtherHatButton = null!;
    [Authored] internal Button _inventoryOtherShirtButton = null!;
    [Authored] internal Button _inventoryOtherPantsButton = null!;
    [Authored] internal Button _inventoryOtherBootsButton = null!;
    [Authored] internal Button _inventoryOtherArmorButton = null!;
    [Authored] internal Button _inventoryOtherGlasseButton = null!;
    [Authored] internal Button _inventoryOtherMaskButton = null!;
    [Authored] internal Button _inventoryOtherGlovesButton = null!;
    [Authored] internal Button _inventoryOtherBackpackButton = null!;
    [Authored] internal Button _inventoryOtherCloseButton = null!;

    /// <summary>Its entries come and go, so that it is asked itself.</summary>
    [Authored] internal UIHumanoidControllerFoundedItemsWidget _foundedItemsWidget = null!;
    /// <summary>
    /// Closes the item actions; "Close" is also used by both inventories, so it means little
    /// without its panel.
    /// </summary>
    [Authored] internal Button _itemActionClose = null!;
    [Authored] internal Button _itemActionGrabButton = null!;
    [Authored] internal Button _itemActionControlButton = null!;
    [Authored] internal Button _itemActionDriveButton = null!;
    [Authored] internal Button _itemActionEquipButton = null!;
    [Authored] internal Button _itemActionInventoryButton = null!;

    protected override string EventName => AnalyticsService.HumanoidControllerWindowEventName;

    /// <summary>
    /// A new button on the HUD is reported only once it has both a field above and a pair in one of
    /// these calls.
    /// </summary>
    protected override void ListenToControls()
    {
        ReportPanel("Toolbar",
            (ToolBar1Button, "ToolBar1"), (ToolBar2Button, "ToolBar2"), (ToolBar3Button, "ToolBar3"), (ToolBar4Button, "ToolBar4"),
            (ToolBar5Button, "ToolBar5"));
        ReportPanel("Actions",
            (InventoryButton, "Inventory"), (FPVButton, "FPV"), (ReloadButton, "Reload"), (RagdollButton, "Ragdoll"),
            (CombatModeButton, "CombatMode"), (BreakControlButton, "BreakControl"));
        ReportPanel("Movement",
            (FlyOrJumpButton, "FlyOrJump"), (BoostButton, "Boost"));
        ReportPanel("Combat",
            (PunchButton, "Punch"), (ShotButton, "Shot"), (ThrowButton, "Throw"));
        ReportPanel("ContextActions",
            (GrabActionButton, "Grab"), (ControlActionButton, "Control"), (EquipActionButton, "Equip"), (DriveActionButton, "Drive"));
        ReportPanel("InventoryMain",
            (_inventoryHatButton, "Hat"), (_inventoryShirtButton, "Shirt"), (_inventoryPantsButton, "Pants"),
            (_inventoryBootsButton, "Boots"), (_inventoryArmorButton, "Armor"), (_inventoryGlasseButton, "Glasse"),
            (_inventoryMaskButton, "Mask"), (_inventoryGlovesButton, "Gloves"), (_inventoryBackpackButton, "Backpack"),
            (_inventoryCloseButton, "Close"));
        ReportPanel("InventoryOther",
            (_inventoryOtherHatButton, "Hat"), (_inventoryOtherShirtButton, "Shirt"), (_inventoryOtherPantsButton, "Pants"),
            (_inventoryOtherBootsButton, "Boots"), (_inventoryOtherArmorButton, "Armor"), (_inventoryOtherGlasseButton, "Glasse"),
            (_inventoryOtherMaskButton, "Mask"), (_inventoryOtherGlovesButton, "Gloves"), (_inventoryOtherBackpackButton, "Backpack"),
            (_inventoryOtherCloseButton, "Close"));
        // The same panel name is used by ReportFound, so choosing an entry in the list and then an
        // action on it land under one panel.
        ReportPanel("ItemActions",
            (_itemActionClose, "Close"), (_itemActionGrabButton, "Grab"), (_itemActionControlButton, "Control"),
            (_itemActionDriveButton, "Drive"), (_itemActionEquipButton, "Equip"), (_itemActionInventoryButton, "Inventory"));

        // This is a direct subscription, not one made through Report, so its removal has to be
        // registered by hand in the next statement.
        _foundedItemsWidget.EntryChosen += ReportFound;
        UndoWhenDisabled(() => _foundedItemsWidget.EntryChosen -= ReportFound);
    }

    /// <summary>
    /// Sends a kind and not the item itself: anything that is IDriveable counts as
    /// "FoundedVehicle", and all else as "FoundedItem".
    /// </summary>
    private void ReportFound(InteractableObject item) =>
        Send("Panel", "ItemActions", "Button", item is IDriveable ? "FoundedVehicle" : "FoundedItem");

    /// <summary>
    /// Each pair becomes one Report call with two key and value pairs: for example, "Panel" =
    /// "Combat" and "Button" = "Shot".
    /// </summary>
    private void ReportPanel(string panel, params ReadOnlySpan<(UIButton Button, string Item)> buttons)
    {
        foreach ((UIButton button, string item) in buttons)
            Report(button, "Panel", panel, "Button", item);
    }

    /// <summary>
    /// The same for engine Buttons. The type of the fields in a call picks the overload, so the
    /// keys must stay alike in both.
    /// </summary>
    private void ReportPanel(string panel, params ReadOnlySpan<(Button Button, string Item)> buttons)
    {
        foreach ((Button button, string item) in buttons)
            Report(button, "Panel", panel, "Button", item);
    }
}
