/*
 * Builds the item side of a person's HUD: the quick bar, the nearby list with its actions, and the
 * two clothes panels. Each method lays out nodes, binds them to the game's UI classes, and stores
 * the results in _window and _reports, which it shares with the rest of the HUD. Slots and cloth
 * cards add themselves to the panel object passed to them, and their callers read its lists
 * afterwards. OthersInventory has to come before Nearby, which needs the panel it yields.
 */
namespace Tarnwick.Data.Player;

using CodeBase.UI.Windows;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

// What is within reach, what is carried and what is worn.
internal sealed partial class HumanoidHud
{
    private const Key UseKey = Key.G;
    private const Key InventoryKey = Key.I;

    private const float NearbyWidth = 330f;
    private const float NearbyHeight = 250f;
    private const float SlotSize = 56f;
    private const float ClothCellWidth = 78f;
    private const float ClothCellHeight = 96f;
    private const int ClothColumns = 5;
    /// <summary>
    /// The detail text may shrink down to this size to fit into its two lines.
    /// </summary>
    private const float SmallestDetail = 11f;

    private static readonly Color PictureWell = Color.Hex(0x6676A0);

    /// <summary>
    /// Sets the order of the cards: with five columns, Hat to Shirt fill the first row and Trousers
    /// to Armour the second. A part may appear only once, because Inventory uses it as a dictionary
    /// key, and the parts looked up by OwnInventory and OthersInventory have to be present.
    /// </summary>
    private static readonly (ClothPart Part, string Name, Sprite Icon)[] ClothSlots =
    [
        (ClothPart.Hat, "Hat", Icons.Hat),
        (ClothPart.Mask, "Mask", Icons.Face),
        (ClothPart.Glasses, "Glasses", Icons.Binoculars),
        (ClothPart.Backpack, "Back", Icons.Backpack),
        (ClothPart.Shirt, "Shirt", Icons.Shirt),
        (ClothPart.Pants, "Trousers", Icons.Trousers),
        (ClothPart.Gloves, "Gloves", Icons.Hand),
        (ClothPart.Boots, "Boots", Icons.Boot),
        (ClothPart.VestArmor, "Vest", Icons.Shield),
        (ClothPart.FullArmor, "Armour", Icons.Helmet),
    ];

    /// <summary>An entry of the nearby list, which shows it once it knows its place.</summary>
    public static SceneObject NearbyEntry()
    {
        Node<Label> key = Ui.KeyCap(Keyboard.Caption(UseKey));
        ButtonNode entry = Ui.ListItem("Item", Icons.Cube, "").Glass().Holding(key);
        (entry.Detail.Wraps, entry.Detail.MostLines, entry.Detail.MinFontSize) = (true, 2, SmallestDetail);

        // Most weapons are dark, and would be lost on the glass.
        Node well = Ui.Box(PictureWell, Theme.SmallRadius).Size(Theme.ControlHeight).Into(entry.Rect.Transform);
        // First among the entry's children, so that the picture stays ahead of the text.
        well.Rect.Transform.SiblingIndex = 0;
        // The icon moves into the well without keeping its old pose, and the span from zero to one
        // then stretches it over the whole well.
        entry.Icon.Transform.SetParent(well.Rect.Transform, keepWorldPose: false);
        entry.Icon.Rect.Span(Vector2.Zero, Vector2.One);
        var button = new UIItemPreviewButton
        {
            _itemPreview = entry.Icon,
            _itemName = entry.Caption,
            _itemDescription = entry.Detail,
            _key = key,
            _look = entry.SceneObject.GetOrAdd<UiGroup>(),
        };
        return entry.AsButton(button, out UIItemPreviewButton _).Hidden();
    }

    /// <summary>
    /// The five slots are exposed twice: as a list in the panel and as single buttons in _reports.
    /// </summary>
    private Node Belongings()
    {
        var panel = new UIInventoryQuickPanel();
        // Adding to Digit0 relies on the digit keys being consecutive: 3 gives Digit3.
        Node bar = Ui.Row(Enumerable.Range(1, 5).Select(number => QuickSlot(Key.Digit0 + number, panel))).Named("Quick bar");
        // Filled by QuickSlot while the row was being built, in the order 1 to 5. Read any
        // earlier, the list would be empty and the indexing below would throw.
        List<UIInventoryQuickButton> slots = panel._quickButtons;
        (_reports.ToolBar1Button, _reports.ToolBar2Button, _reports.ToolBar3Button, _reports.ToolBar4Button, _reports.ToolBar5Button) =
            (slots[0], slots[1], slots[2], slots[3], slots[4]);
        return Hud.Gauges(bar.AsPanel<Node, UIPanel>(panel, out _window._inventoryQuickPanel));
    }

    private static Node QuickSlot(Key key, UIInventoryQuickPanel panel)
    {
        Node<Image> picture = Ui.Picture().Fill(Theme.TinyGap);
        Node number = Ui.Note(Keyboard.Caption(key)).FontSize(11f).Bold().Colored(Theme.Text).At(Spot.TopLeft, Theme.SmallRadius, Theme.TinyGap);
        ButtonNode slot = Ui.Clickable(Ui.Layer(picture, number).Named($"Slot {Keyboard.Caption(key)}").Size(SlotSize)
            .Background(PictureWell.WithAlpha(0.75f), Theme.Gap).Outlined(Theme.Line));
        // The on-screen button stands in for the key's own control path, so a click on the slot
        // counts as a press of that digit.
        slot.With(new OnScreenButton { ControlPath = Keyboard.PathOf(key) })
            .AsButton(new UIInventoryQuickButton { _entityIconsRoot = picture, _icon = picture }, out UIInventoryQuickButton button);
        panel._quickButtons.Add(button);
        return slot;
    }

    /// <summary>
    /// The widget is made before the action panel because the two refer to each other: ItemActions
    /// takes the widget and sets its _itemActionsPanel. Both lie in one layer of the same size,
    /// with the list underneath.
    /// </summary>
    private Node Nearby(UIInventoryPanel othersInventory)
    {
        Node list =
            Ui.List().As(out ScrollView entries).Fill().With(new UiGroup(), out UiGroup fade).With(new KeyShortcut { Key = UseKey });
        UIHumanoidControllerFoundedItemsWidget widget = _reports._foundedItemsWidget =
            new UIHumanoidControllerFoundedItemsWidget { _buttonsRoot = entries.Content.Transform, _canvasGroup = fade };
        return Ui.Layer(list, ItemActions(widget, othersInventory)).Named("Nearby").Size(NearbyWidth, NearbyHeight)
            .At(Spot.TopRight, Hud.Margin, Hud.TopEdge + Theme.LargeGap).AsPanel(widget, out _window._foundedItemsWidget);
    }

    /// <summary>
    /// Grab, Drive and Equip answer to the same UseKey as the list, so giving the key another
    /// meaning affects all four. The panel of the other person's clothes is passed in, so that the
    /// Inventory action has something to open.
    /// </summary>
    private Node ItemActions(UIHumanoidControllerFoundedItemsWidget widget, UIInventoryPanel othersInventory)
    {
        Node panel = Ui.Panel(
            ItemAction(ItemActionType.Grab, Icons.Hand, "Pick up", UseKey, out UIActionPreviewButton grab),
            ItemAction(ItemActionType.Control, Icons.Mind, "Take control", Key.H, out UIActionPreviewButton control),
            ItemAction(ItemActionType.Drive, Icons.Steering, "Get in", UseKey, out UIActionPreviewButton drive),
            ItemAction(ItemActionType.Equip, Icons.Shirt, "Put on", UseKey, out UIActionPreviewButton equip),
            ItemAction(ItemActionType.Inventory, Icons.Backpack, "Their clothes", Key.U, out UIActionPreviewButton inventory),
            ItemAction(ItemActionType.None, Icons.Close, "Leave", Key.None, out UIActionPreviewButton close));

        (_reports.GrabActionButton, _reports.ControlActionButton, _reports.DriveActionButton, _reports.EquipActionButton) =
            (grab, control, drive, equip);
        (_reports._itemActionGrabButton, _reports._itemActionControlButton, _reports._itemActionInventoryButton,
            _reports._itemActionClose) =
            (grab.Button, control.Button, inventory.Button, close.Button);
        (_reports._itemActionDriveButton, _reports._itemActionEquipButton) = (drive.Button, equip.Button);

        // The close button is handed over separately and kept out of _actionButtons, as its type
        // is None and it belongs to no action.
        var actions = new UIHumanoidControllerActionsPanel
        {
            _closeButton = close,
            _itemsWidget = widget,
            _actionButtons = [grab, control, drive, equip, inventory],
            _characterInventory = othersInventory,
        };
        // Escape goes through the same close button as a click, so that both ways out do the same.
        return panel.Gap(Theme.SmallRadius).Padding(Theme.SmallGap).Width(NearbyWidth).At(Spot.TopRight)
            .With(new ClosesOnEscape { CloseButton = close.Button }).AsPanel(actions, out widget._itemActionsPanel);
    }

    /// <summary>
    /// For Key.None the row only displays "Esc" and binds nothing; the key itself is handled by the
    /// ClosesOnEscape on the panel around it.
    /// </summary>
    private static Node ItemAction(ItemActionType type, Sprite icon, string text, Key key, out UIActionPreviewButton button)
    {
        ButtonNode row = Ui.ListItem(text, icon);
        return (key == Key.None ? row.ShowsKey("Esc") : row.Shortcut(key))
            .AsButton(new UIActionPreviewButton { _actionType = type }, out button);
    }

    /// <summary>
    /// Stores the panel in _window as well as returning it. Every part looked up here must be in
    /// ClothSlots, or the indexer throws.
    /// </summary>
    private Node OwnInventory(out UIInventoryPanel panel)
    {
        Node inventory = Inventory("Your clothes", out panel, out _reports._inventoryCloseButton, out Dictionary<ClothPart, Button> slots);
        _window._inventoryPanel = panel;
        _reports._inventoryHatButton = slots[ClothPart.Hat];
        _reports._inventoryShirtButton = slots[ClothPart.Shirt];
        _reports._inventoryPantsButton = slots[ClothPart.Pants];
        _reports._inventoryBootsButton = slots[ClothPart.Boots];
        _reports._inventoryArmorButton = slots[ClothPart.VestArmor];
        _reports._inventoryGlasseButton = slots[ClothPart.Glasses];
        _reports._inventoryMaskButton = slots[ClothPart.Mask];
        _reports._inventoryGlovesButton = slots[ClothPart.Gloves];
        _reports._inventoryBackpackButton = slots[ClothPart.Backpack];
        return inventory;
    }

    /// <summary>
    /// Unlike OwnInventory it does not put the panel into _window; it reaches the game through the
    /// out parameter, by way of Nearby and ItemActions.
    /// </summary>
    private Node OthersInventory(out UIInventoryPanel panel)
    {
        Node inventory =
            Inventory("Their clothes", out panel, out _reports._inventoryOtherCloseButton, out Dictionary<ClothPart, Button> slots);
        _reports._inventoryOtherHatButton = slots[ClothPart.Hat];
        _reports._inventoryOtherShirtButton = slots[ClothPart.Shirt];
        _reports._inventoryOtherPantsButton = slots[ClothPart.Pants];
        _reports._inventoryOtherBootsButton = slots[ClothPart.Boots];
        _reports._inventoryOtherArmorButton = slots[ClothPart.VestArmor];
        _reports._inventoryOtherGlasseButton = slots[ClothPart.Glasses];
        _reports._inventoryOtherMaskButton = slots[ClothPart.Mask];
        _reports._inventoryOtherGlovesButton = slots[ClothPart.Gloves];
        _reports._inventoryOtherBackpackButton = slots[ClothPart.Backpack];
        return inventory;
    }

    /// <summary>It stands at the side, so that the wearer stays in sight.</summary>
    private static Node Inventory(string title, out UIInventoryPanel panel, out Button close, out Dictionary<ClothPart, Button> slots)
    {
        // Has to exist before the grid, since each ClothSlot adds its item to it.
        var clothes = new UIInventoryPanel();
        Node grid = Ui.Grid(ClothCellWidth, ClothCellHeight, ClothSlots.Select(slot => ClothSlot(slot.Part, slot.Name, slot.Icon, clothes)))
            .Columns(ClothColumns).Gap(Theme.SmallGap);
        // InventoryKey is bound to the cross and so closes the open panel. Click, key and Escape
        // all end in the same Hide.
        ButtonNode cross = Ui.IconButton(Icons.Close, "Close").Quiet().Small().With(new KeyShortcut { Key = InventoryKey })
            .OnClick(clothes, static shown => shown.Hide());
        close = cross;
        // Possible only after the grid is built, when the items are listed and have their buttons.
        // Two items for one part would throw here.
        slots = clothes._clothItems.ToDictionary(item => item.ClothPart, item => item.Button);

        Node header = Ui.Row(Ui.Column(Ui.Heading(title), Ui.Note("Click something to take it off.")).Gap(0f).Grow(), cross);
        // The width counts a gap for each of the five columns, though only four lie between them;
        // the fifth and HugeGap are left for the sides. The cells alone take 390.
        return Ui.Panel(header, grid).Named("Inventory").Colored(Theme.Surface)
            .Width(ClothColumns * (ClothCellWidth + Theme.SmallGap) + Theme.HugeGap)
            .At(Spot.TopLeft, Hud.Margin, Hud.TopEdge + Theme.LargeGap)
            .With(new NeedsCursor()).With(new ClosesOnEscape { CloseButton = close }).AsPanel(clothes, out panel);
    }

    private static Node ClothSlot(ClothPart part, string name, Sprite icon, UIInventoryPanel panel)
    {
        ButtonNode card = Ui.Card(name);
        // Contain shows the whole picture without cropping it, whatever its proportions.
        card.Icon.Fit = ImageFit.Contain;
        Node vacant =
            Ui.Icon(icon, Theme.IconSize + Theme.SmallGap).Colored(Theme.FaintText).At(Spot.Center).Into(card.Icon.Transform.Parent!);
        // The faint icon stands for an empty slot. It is listed in _deactivateObjects so that the
        // item can switch it off.
        var item = new UIInventoryClothItem { _clothPart = part, _icon = card.Icon, _deactivateObjects = [vacant] };
        panel._clothItems.Add(item);
        return card.AsButton(item, out UIInventoryClothItem _);
    }
}
