/*
 * Lays out the sandbox tool bar and the panels for spawning, control and building. The methods
 * return their nodes and, on the way, store the live controls in the window and panel objects, and
 * many of them again in _reports. Those are plain field copies, so a control has to exist before
 * it is read. ToolBar must run before ControlPanel and BuildPanel, because it registers the
 * tutorial parts that their explanations look up; SpawnPanel registers its own.
 */
namespace Tarnwick.Data.SandboxUI;

using _Tarnwick._0._CodeBase.UI.Core;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class SandboxHud
{
    /// <summary>
    /// Five cards of 124 take 620 of the 660, leaving 40 for gaps and edges; a sixth column would
    /// need 744.
    /// </summary>
    private const float PartsWidth = 660f;
    private const float PartsHeight = 400f;
    private const int PartsColumns = 5;
    private const float SpinnerDelay = 0.15f;
    /// <summary>
    /// The character and vehicle switches share this key, which works as long as their panels are
    /// not shown together.
    /// </summary>
    private const Key OptionKey = Key.R;

    private static Node TurnButtons(out UIButton? left, out UIButton? right) => Hud.Row(
        Hud.Tap(Icons.RotateLeft, "Turn left", Key.I).AsButton(out left),
        Hud.Tap(Icons.RotateRight, "Turn right", Key.O).AsButton(out right));

    /// <summary>Most loads are over within a frame or two, and those should not make it flash.</summary>
    public static Node Loading(out UIPanel panel)
    {
        Node spinner = Ui.Spinner(Theme.SmallControlHeight).At(Spot.Center).Hidden();
        // The panel shows at once but the spinner in it waits 0.15 seconds, so a load of 0.1
        // seconds shows no spinner.
        return Ui.Layer(spinner).Named("Loading").Fill().AsPanel(out panel)
            .With(new ActivateObjectAfterTime { _objectsToActivate = [spinner], _timeToActivate = SpinnerDelay });
    }

    private static Node Option(Sprite icon, string text, out UIToggleButton toggle)
    {
        // Both looks lie in the same spot and the toggle swaps them. Off starts visible, to match
        // a toggle that has not been switched on.
        Node off = Ui.SwitchLook(isOn: false);
        Node on = Ui.SwitchLook(isOn: true).Hidden();
        ButtonNode button = Ui.Button(text, icon).Small().Glass().Height(Theme.ControlHeight - Theme.TinyGap)
            .Holding(Ui.Layer(off, on).Size(44f, 24f)).Shortcut(OptionKey);
        return button.With(new UIToggleButton { _button = button, _activateObjects = [on], _deactivateObjects = [off] }, out toggle);
    }

    private Node ToolBar()
    {
        // Ties a tool's button to the panel it opens and passes the same button out for the
        // reports. MarkedNew relies on the button component that is added here.
        ButtonNode Choice(Sprite icon, string text, Key key, UIPanel panel, out UIButton? reported)
        {
            ButtonNode node = Hud.Command(icon, text, key).Named($"{text} tool").AsHighlighted(out UIHighlightedButton button);
            _window._toolPanels.Add(button, panel);
            reported = button;
            return node;
        }

        // The order counts: the first pair added is the one that GetAt(0) returns below, so Spawn
        // is the tool the window starts with.
        Node spawn = Choice(Icons.Spawn, "Spawn", Key.Z, _spawning, out _reports.ChooseSpawnToolButton);
        Node control = Choice(Icons.Mind, "Control", Key.V, _controlling, out _reports.ChooseBrainToolButton);
        Node build = Choice(Icons.Hammer, "Build", Key.B, _building, out _reports.ChooseBuildToolButton);
        _window._initialButton = _window._toolPanels.GetAt(0).Key;

        // Spawn gets no NEW badge here: its phase belongs to the Spawn button in SpawnPanel, and a
        // second part for it would make PartOf throw.
        return Ui.Column(spawn, MarkedNew(control, TutorialPhase.Controlling), MarkedNew(build, TutorialPhase.Building))
            .Named("Tools").Gap(Theme.LargeGap + Theme.TinyGap).At(Spot.Left, Hud.Margin).Shifted(0f, Theme.HugeGap)
            .AsPanel(out _spawning._toolsSelectPanel);
    }

    private Node ControlPanel()
    {
        Node take = Hud.Tap(Icons.Mind, "Take over", Key.G).Primary().AsButton(out _controlling._controllButton);
        _reports.BrainButton = _controlling._controllButton;

        Node advice = Ui.KeyHelp("G", "Aim at a character, and become it").AtBottom();
        // Clicks stand in for G, the key of the Take over button, so the two have to change
        // together, as do the help texts.
        return Ui.Layer(advice, Hud.Actions(Hud.Row(take)), ControlExplanation()).Named("Control panel").Fill()
            .With(Hud.ClickPresses(Key.G)).AsPanel(_controlling);
    }

    private Node SpawnPanel()
    {
        // Comes first, because SpawnOptions and CatalogueWindow read the quick panel and the
        // catalogue button that this fills in.
        Node quickRow = CatalogueParts.QuickRow(out _spawning._entitiesGridButton, out _spawning._quickSpawnPanel);
        Node bottom = Ui.Column(SpawnOptions(), quickRow).Gap(Theme.LargeGap + Theme.TinyGap).Across(Align.Center).AtBottom();

        Node turn = TurnButtons(out _reports.RotatationLeftSpawnerButton, out _reports.RotatationRightSpawnerButton);
        Node spawn = Hud.Tap(Icons.Plus, "Spawn", Key.F).Primary()
            .AsButton<UIButton>(new UISpawnButton(), out _spawning._spawnEntityButton);
        Node actions = Hud.Actions(turn, Hud.Row(
            Hud.Tap(Icons.Trash, "Delete", Key.X).AsButton(out _spawning._deleteEntityButton),
            Hud.Tap(Icons.Hand, "Give to me", Key.T).AsHighlighted(out _spawning._spawnInHandButton),
            MarkedNew(spawn, TutorialPhase.Spawning)));
        _spawning._rotateSpawnPointRoot = turn;

        (_reports.OpenSpawnerButton, _reports.QuickSpawnPanel) = (_spawning._entitiesGridButton, _spawning._quickSpawnPanel);
        (_reports.SpawnButton, _reports.SpawnToHandButton) = (_spawning._spawnEntityButton, _spawning._spawnInHandButton);
        _reports.DeleteEntityButton = _spawning._deleteEntityButton;
        return Ui.Layer(bottom, actions, Loading(out _spawning._spawnLoading), SpawnExplanation(), CatalogueWindow())
            .Named("Spawn panel").Fill().AsPanel(_spawning);
    }

    private Node SpawnOptions()
    {
        // Made up front because Option writes its toggle into them and AsPanel then attaches these
        // same objects.
        var character = new UISandboxSpawnCharacterParametersPanel();
        var vehicle = new UISandboxSpawnVehicleParametersPanel();
        Node options = Ui.Row(
            Option(Icons.Robot, "Acts by itself", out character._activateAIButton).AsPanel(character),
            Option(Icons.Steering, "With a driver", out vehicle._spawnWithDriverButton).AsPanel(vehicle));

        _reports.AIToggle = character._activateAIButton;
        _spawning._spawnParametersPanel = new UISandboxSpawnParametersPanel
        {
            _quickSpawnPanel = _spawning._quickSpawnPanel,
            _spawnCharacterPanel = character,
            _spawnVehiclePanel = vehicle,
        };
        return options.Named("Options").AsPanel(_spawning._spawnParametersPanel);
    }

    private Node CatalogueWindow()
    {
        var catalogue = new SpawnCatalogue(_spawning._quickSpawnPanel);
        // Close clicks the catalogue button instead of hiding the window itself, so the button's
        // highlight and the window stay in step.
        catalogue.Window.CloseButton.OnClick(_spawning._entitiesGridButton, static toggle => toggle.SimulateClick());
        _spawning._entitiesGrid = catalogue.Panel;

        _reports.EntitiesGrid = catalogue.Panel._entitiesGrid;
        // Categories are looked up by name and tabs by tag, so a category renamed in the catalogue
        // has to be renamed here.
        _reports.SelectCharactersCategoryButton = catalogue.ButtonOf("Characters");
        _reports.SelectVehiclesCategoryButton = catalogue.ButtonOf("Vehicles");
        _reports.SelectWeaponsCategoryButton = catalogue.ButtonOf("Weapons");
        _reports.SelectPropsCategoryButton = catalogue.ButtonOf("Props");
        _reports.SelectClothCategoryButton = catalogue.ButtonOf("Clothes");
        _reports.SelectCraftsSubcategoryButton = catalogue.TabOf(ResourceTag.VehicleCraft);
        _reports.HumansSubcategoryButton = catalogue.TabOf(ResourceTag.Human);
        _reports.AnimalsSubcategoryButton = catalogue.TabOf(ResourceTag.Animal);
        _reports.MonstersSubcategoryButton = catalogue.TabOf(ResourceTag.Monster);
        _reports.StickmansSubcategoryButton = catalogue.TabOf(ResourceTag.Stickman);
        return catalogue.Window;
    }

    private Node BuildPanel()
    {
        // The modes take digits 1 and 2, which is why the part categories start at 3.
        Node modes = Hud.Row(
                Hud.Tap(Icons.Hammer, "Construct", Key.Digit1).AsHighlighted(out _building._buildButtonMode),
                Hud.Tap(Icons.Eraser, "Demolish", Key.Digit2).AsHighlighted(out _building._destroyButtonMode))
            .AsPanel(_building._builderSubtoolSelectPanel = new UISandboxBuilderSubtoolSelectPanel());
        Node actions = Hud.Actions(modes, Hud.Row(
            TurnButtons(out _reports.RotatationLeftButton, out _reports.RotatationRightButton),
            Hud.Tap(Icons.Plus, "Place", Key.F).Primary().AsButton(out _building._buildButton),
            Hud.Tap(Icons.Trash, "Remove", Key.X).Danger().AsButton(out _building._destroyButton).With(Hud.ClickPresses(Key.X)).Hidden()));

        _reports.BuildButton = _building._buildButton;
        (_reports.BuildToolButton, _reports.DestroyToolButton) = (_building._buildButtonMode, _building._destroyButtonMode);
        return Ui.Layer(actions, BuildExplanation(), PartsCatalogue()).Named("Build panel").Fill().AsPanel(_building);
    }

    private Node PartsCatalogue()
    {
        var panel = new UISandboxBuilderEntitiesGridPanel();
        Node categories = Ui.Row().Named("Categories").AtBottom()
            .With(new KeyShortcut { Key = CatalogueParts.CatalogueKey });

        // Returns null for a category with nothing to offer, so no button is drawn and its report
        // field stays empty.
        UIButton? Category(Sprite icon, string text, ResourceTag tag)
        {
            if (!CatalogueParts.HasEntries(tag))
                return null;

            // Count is read before the button is added, so the keys run on from 3 without gaps:
            // with no scenery, Blocks gets 3 and Traps 4. The digits last for seven categories, 3
            // to 9.
            categories.Holding(Ui.ToolButton(icon, text).Size(CatalogueCards.SlotWidth, CatalogueCards.SlotHeight)
                .Shortcut(Key.Digit3 + panel._selectCategoryButtons.Count).AsHighlighted(out UIHighlightedButton button));
            panel._selectCategoryButtons.Add(button, tag);
            return button;
        }

        _reports.BuildBlocksCategoryButton = Category(Icons.Wall, "Blocks", ResourceTag.BuildingPart);
        _reports.StaticPropsCategoryButton = Category(Icons.Fence, "Scenery", ResourceTag.StaticProp);
        _reports.TrapsCategoryButton = Category(Icons.Warning, "Traps", ResourceTag.Trap);

        _building._entitiesGrid = panel;
        return Ui.Layer(categories, PartsDrawer(panel), Loading(out panel._loadingPanel)).Named("Parts").Fill().AsPanel(panel);
    }

    /// <summary>Unfolds above the category buttons, and frees the cursor while it is open.</summary>
    private Node PartsDrawer(UISandboxBuilderEntitiesGridPanel panel)
    {
        ButtonNode close = Ui.Button("Close").Small().Quiet().ShowsKey("Esc").OnClick(panel, static parts => parts.Fold());
        Node grid = CatalogueParts.Cards(out Transform cards).Columns(PartsColumns);
        // Raised by the slot height plus spacing, so that it clears the category buttons.
        Node drawer = Ui.Panel(Ui.Row(Ui.Heading("Choose what to build").Grow(), close), grid)
            .Named("Drawer").Background(Theme.Surface, Theme.LargeRadius).Size(PartsWidth, PartsHeight)
            .AtBottom(CatalogueCards.SlotHeight + Hud.Margin + Theme.HugeGap).Hidden();

        _reports.BuilderEntitiesGrid = panel._entitiesGrid = new UIEntitiesGrid { _contentRoot = cards };
        // The cap reads Esc, which ClosesOnEscape handles; this adds the catalogue key as a second
        // way to close.
        close.With(new KeyShortcut { Key = CatalogueParts.CatalogueKey });
        // Grid, cursor and escape handling sit on the drawer itself, so they come and go with it.
        // It starts hidden, so neither the cursor nor Escape is claimed until it opens.
        return drawer.With(panel._entitiesGrid).With(new NeedsCursor()).With(new ClosesOnEscape { CloseButton = close });
    }
}
