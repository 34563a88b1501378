/*
 * Builds the editor's tool pages, for spawning, connecting and tuning parts, and the window in
 * which parts are picked. A page is a layer that fills the screen, with advice at the bottom and a
 * block of action buttons, and its controls are stored in a panel that AsPanel attaches at the
 * end. SpawnPage fills the shared _spawning panel. CatalogueWindow reads the quick spawn panel and
 * the catalogue button from it, so SpawnPage has to run first. Reported gives a control the group
 * and item names under which its use is reported.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Crafts;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class BuilderScreen
{
    private static Node Advice(string keys, string text) => Ui.KeyHelp(keys, text);

    private Node SpawnPage()
    {
        // CatalogueWindow later uses this button to close its window, so it must be stored in
        // _spawning even though the page itself does not read it again.
        ButtonNode catalogue = Ui.ToolButton(Icons.Tiles, "Parts").Size(CatalogueCards.SlotWidth, CatalogueCards.SlotHeight).Primary()
            .Shortcut(CatalogueParts.CatalogueKey).AsHighlighted(out _spawning._entitiesGridButton);
        // The row is made empty and kept in a variable, because the panel needs its transform as
        // the root for the slot buttons and is then attached to that same row.
        Node slots = Ui.Row().Named("Slots");
        slots.With(new UIVehicleBuildingQuickSpawnPanel { _buttonsRoot = slots.Rect.Transform }, out _spawning._quickSpawnPanel);

        // Must come after the quick spawn panel is stored, since the initialiser copies that
        // reference.
        _spawning._spawnParametersPanel = new UIVehicleBuildingSpawnParametersPanel { _quickSpawnPanel = _spawning._quickSpawnPanel };
        Node advice = Advice("Click", "Aim at a socket, and weld the part on").AsPanel(_spawning._spawnParametersPanel);
        Node bottom = Ui.Column(advice, Ui.Row(Reported(catalogue, "LeftMenu", "OpenEntitiesView"), slots))
            .Gap(Theme.LargeGap + Theme.TinyGap).Across(Align.Center).AtBottom();
        Node loading = Ui.Spinner(Theme.SmallControlHeight).At(Spot.Center).AsPanel(out _spawning._spawnLoading);
        // A click on the page stands in for F, the key of the Place button in SpawnActions. If one
        // changes, the other has to change with it. SpawnActions runs while the layer is being put
        // together, so its buttons are stored before AsPanel attaches _spawning.
        return Ui.Layer(bottom, SpawnActions(), loading).Named("Build page").Fill().With(Hud.ClickPresses(Key.F)).AsPanel(_spawning);
    }

    private Node SpawnActions()
    {
        Node turning = Ui.Column(
            Hud.Row(
                Hud.Keyed(Icons.ArrowUp, "Tip up", Key.K).AsHighlighted(out _spawning._rotateToUpButton),
                Hud.Keyed(Icons.ArrowDown, "Tip down", Key.L).AsHighlighted(out _spawning._rotateToDownButton)),
            Hud.Row(
                Reported(Hud.Keyed(Icons.RotateLeft, "Turn left", Key.I).AsHighlighted(out _spawning._rotateToLeftButton), "Tools",
                    "RotateLeft"),
                Reported(Hud.Keyed(Icons.RotateRight, "Turn right", Key.O).AsHighlighted(out _spawning._rotateToRightButton), "Tools",
                    "RotateRight")))
            .Gap(Theme.LargeGap + Theme.TinyGap);
        // The column is stored as a whole, so the four turning buttons can be handled as one.
        _spawning._rotateSpawnPointRoot = turning;

        // The place button comes and goes with the ghost's state, and keeps its room meanwhile.
        ButtonNode place = Hud.Action(Icons.Plus, "Place", Key.F).Primary()
            .AsButton<UIButton>(new UIVehicleBuildingSpawnButton(), out _spawning._spawnEntityButton);
        // The row receives this slot of fixed size instead of the button, so Delete beside it
        // stays where it is when Place disappears.
        Node placeSlot = Ui.Layer(Reported(place, "Tools", "Spawn").At(Spot.Center)).Size(Hud.ActionWidth, Hud.ActionHeight);
        // Give to me starts hidden, while the other buttons here are built visible.
        return Hud.Actions(
            Hud.Row(
                Hud.Action(Icons.Hand, "Give to me", Key.T).Hidden().AsHighlighted(out _spawning._spawnInHandButton),
                Reported(Hud.Command(Icons.Magnet, "Snap", Key.N).AsHighlighted(out _spawning._snapToGridButton), "Tools", "SnapToGrid")),
            turning,
            Hud.Row(Hud.Action(Icons.Trash, "Delete", Key.X).AsButton(out _spawning._deleteEntityButton), placeSlot));
    }

    private Node ConnectPage()
    {
        var page = new UIVehicleBuildingConnectToolPanel();
        // The page brings its own WeldButtons. The out arguments below write through this
        // reference, so they fill the page's buttons directly and nothing has to be copied back.
        WeldButtons buttons = page._buttons;
        // The first row picks the kind of connection, and the second acts on it. Weld and Tie
        // share the key G, which a click on the page presses as well, so a new key has to be set
        // in all three places.
        Node actions = Hud.Actions(
            Hud.Row(
                Reported(Hud.Command(Icons.Minus, "Beam", Key.Digit1).AsHighlighted(out buttons._beamToolButton),
                    "Tools", "ConnectTypeBeam"),
                Reported(Hud.Command(Icons.Rope, "Rope", Key.Digit2).AsHighlighted(out buttons._ropeToolButton),
                    "Tools", "ConnectTypeRope")),
            Hud.Row(
                Reported(Hud.Keyed(Icons.Scissors, "Cut rope", Key.X).AsHighlighted(out buttons._deleteButton),
                    "Tools", "DeleteConnection"),
                Reported(Hud.Keyed(Icons.Link, "Weld", Key.G).AsHighlighted(out buttons._beamButton), "Tools", "ConnectBeam"),
                Reported(Hud.Keyed(Icons.Link, "Tie", Key.G).AsHighlighted(out buttons._ropeButton), "Tools", "ConnectRope")));
        return Ui.Layer(Advice("Click", "Pick a point on one part, then on another").AtBottom(), actions)
            .Named("Connect page").Fill().With(Hud.ClickPresses(Key.G)).AsPanel(page);
    }

    private Node TunePage()
    {
        var page = new UITuneToolPanel();
        // The caption says Reverse, but the use is reported as Tune. G must match the key given to
        // ClickPresses below, or a click would no longer reach this button.
        Node reverse = Reported(Hud.Keyed(Icons.Swap, "Reverse", Key.G).AsHighlighted(out page._tuneButton), "Tools", "Tune");
        return Ui.Layer(Advice("Click", "Aim at a wheel, and reverse it").AtBottom(), Hud.Actions(Hud.Row(reverse)))
            .Named("Tune page").Fill().With(Hud.ClickPresses(Key.G)).AsPanel(page);
    }

    private Node CatalogueWindow()
    {
        // The grid is stored in _reports and then given to the panel, so both work on the same
        // one.
        Node cards = CatalogueParts.Grid(out _reports._entitiesGrid);
        var panel = new UIVehicleBuildingEntitiesGrid
        {
            _entitiesGrid = _reports._entitiesGrid,
            _quickSpawnPanel = _spawning._quickSpawnPanel,
        };
        Node tabs = Ui.TabBar();
        // Holds the tag rows out of sight. They are still built because each one yields the
        // category panel that a visible tab is linked to.
        Node fillers = Ui.Layer().Named("Categories").Hidden();

        // Adds one category in three steps: a hidden row for its tag, a visible tab, and the link
        // from the tab's button to the row's category panel. For Modules the hidden row reads "All
        // Modules" and the tab is reported as VehicleModules. The local function uses panel, tabs
        // and fillers, so these must exist before the first call.
        void Category(string text, Sprite icon, ResourceTag tag, string reportedAs)
        {
            // Each category has just the one tag, so its own row of tabs stays out of sight.
            fillers.Holding(CatalogueParts.CategoryRow(panel._entitiesGrid, [($"All {text}", tag)], out UIEntitiesCategoryPanel filler));
            tabs.Holding(Reported(Ui.Tab(text, icon).AsHighlighted(out UIHighlightedButton button), "EntityCategory", reportedAs));
            panel._selectCategoryButtons.Add(button, filler);
        }

        // The order of these calls is the order of the tabs. A further category needs just one
        // more call.
        Category("Modules", Icons.Engine, ResourceTag.VehicleCraftModule, "VehicleModules");
        Category("Frame", Icons.Cube, ResourceTag.VehicleCraftProp, "VehicleProps");

        WindowNode window = Ui.Window("Craft parts", 990f, tabs, fillers,
            Ui.Row(cards.Grow(), CatalogueParts.Preview(panel._entitiesGrid)).Gap(Theme.LargeGap).Across(Align.Stretch).Height(380f))
            .WithTools(Ui.KeyHelp(Keyboard.Caption(CatalogueParts.CatalogueKey), "Close"));
        // Closing clicks the button that opens the catalogue instead of hiding the window
        // directly, so that the highlighted button and the window stay in step. The button is read
        // here and now, which is why SpawnPage must already have stored it.
        window.CloseButton.With(new KeyShortcut { Key = CatalogueParts.CatalogueKey })
            .OnClick(_spawning._entitiesGridButton, static toggle => toggle.SimulateClick());
        // Also stores the panel in _spawning, which gives the spawn page its link to this window.
        return window.AsPanel(panel, out _spawning._entitiesGrid);
    }
}
