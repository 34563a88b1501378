/*
 * Builds the editor's building controls: the quick row, the placement and size settings, the
 * action buttons and the catalogue windows. SpawnPanel calls the other private builders, which
 * return nodes and on the way store their controls in _spawning, _reports and _catalogue; some
 * buttons are stored in two of these. The arguments of Ui.Layer are evaluated before the calls
 * chained to it, so those fields are filled by the time AsPanel receives the panel object.
 * MeasureRow stands apart and uses none of this state.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class EditorHud
{
    private const float SettingsWidth = 328f;
    private const float ModeWidth = 68f;
    private const float MeasureSliderWidth = 168f;
    private const float SidebarWidth = 210f;

    private readonly UIMapEditorEntitiesGrid _catalogue = new();

    /// <summary>
    /// Makes a new row on each call and hands its parts to the slider component, leaving caption
    /// and value without text. Caption and slider have fixed widths and the value grows into the
    /// rest, so sliders line up from row to row.
    /// </summary>
    public static SceneObject MeasureRow()
    {
        Node<Label> caption = Ui.Note().Bold().FontSize(11f).Width(92f);
        Node<Slider> slider = Ui.Slider().Width(MeasureSliderWidth).With(new PressListener(), out PressListener presses);
        Node<Label> value = Ui.Text().Bold().FontSize(Theme.SmallTextSize).Aligned(Align.End).Grow();
        return Ui.Row(caption, slider, value).Named("Measure").Gap(Theme.TinyGap).With(new UIPrimitiveParameterSlider
        {
            _caption = caption,
            _slider = slider,
            _currentValue = value,
            _pointerClickListener = presses,
        });
    }

    private Node SpawnPanel()
    {
        Node quickRow = CatalogueParts.QuickRow(out _spawning._entitiesGridButton, out UIQuickSpawnPanel slots).AtBottom();
        slots._firstSlotTag = ResourceTag.Primitives;
        // The build panel and the catalogue share one set of quick slots.
        _spawning._quickSpawnPanel = _catalogue._quickSpawnPanel = slots;
        // A static lambda cannot capture this, so the catalogue is passed along as an argument.
        _spawning._entitiesGridButton.Button.Wire(_catalogue, static catalogue => catalogue.Unfold());
        _spawning._entitiesView = _catalogue;

        Node settings = Ui.Column(Placement(), Measures()).Width(SettingsWidth).At(Spot.TopRight, Hud.Margin, Hud.TopEdge - Theme.Gap);
        return Ui.Layer(quickRow, settings, SpawnActions(), SandboxHud.Loading(out _spawning._spawnLoading), CatalogueWindows())
            .Named("Build panel").Fill().AsPanel(_spawning);
    }

    private Node SpawnActions()
    {
        Node actions = Hud.Actions(
            Hud.Row(
                Hud.Tap(Icons.RotateLeft, "Turn", Key.I).AsButton(out _reports._rotateLeftButton),
                Hud.Tap(Icons.Rotate, "Tip over", Key.O).AsHighlighted(out _spawning._rotateVerticalButton),
                Hud.Tap(Icons.Undo, "Upright", Key.R).AsButton(out _reports._resetButton)),
            Hud.Row(
                Hud.Tap(Icons.Trash, "Delete", Key.X),
                Hud.Tap(Icons.Plus, "Place", Key.F).Primary().AsButton(out _spawning._spawnEntityButton)));
        // One button serves both fields. It exists only once the rows above are built, so this
        // line and the veil, which goes inside the button, have to come after them.
        _reports._rotateRightButton = _spawning._rotateVerticalButton;

        // While it is locked, for a spawner, the button fades rather than lights up.
        Node veil = Ui.Box(Theme.Scrim, Theme.Gap).Fill().Hidden().Into(_spawning._rotateVerticalButton.Transform);
        _spawning._rotateVerticalButton._activateObjects = [veil];
        return actions;
    }

    /// <summary>
    /// The modes take Digit6 to Digit9, as the catalogue's categories use Digit1 to Digit5. The
    /// fields of _reports are copied from _spawning, so that has to wait until both rows are built.
    /// </summary>
    private Node Placement()
    {
        static Node Mode(Sprite icon, string text, Key key, string hint, out UIHighlightedButton button) =>
            Hud.Command(icon, text, key).Width(ModeWidth).Hint(hint).AsHighlighted(out button);

        Node modes = Ui.Row(
            Mode(Icons.Magnet, "Touch", Key.Digit6, "Slides up against what is there", out _spawning._boxCastModeButton),
            Mode(Icons.Crosshair, "Free", Key.Digit7, "Stands exactly where you aim", out _spawning._basicSpawnMode),
            Mode(Icons.Snap, "Grid", Key.Digit8, "Snaps to whole metres", out _spawning._snapToGridButton),
            Mode(Icons.Axes, "Surface", Key.Digit9, "Stands out from slopes and walls", out _spawning._snapToNormalsButton));
        Node steps = Ui.TabBar(
            Ui.Tab("90°").AsHighlighted(out _spawning._rotate90Degrees),
            Ui.Tab("45°").AsHighlighted(out _spawning._rotate45Degrees),
            Ui.Tab("15°").AsHighlighted(out _spawning._rotate15Degrees));

        (_reports._placementModeBasic, _reports._placementModeSnapToGrid) = (_spawning._basicSpawnMode, _spawning._snapToGridButton);
        (_reports._placementModeSnapToNormals, _reports._rotateDegree90) = (_spawning._snapToNormalsButton, _spawning._rotate90Degrees);
        (_reports._rotateDegree45, _reports._rotateDegree15) = (_spawning._rotate45Degrees, _spawning._rotate15Degrees);
        return Ui.Panel(modes, Ui.Row(Ui.Note("Turn by").Bold().Grow(), steps)).Named("Placement").Gap(Theme.SmallGap);
    }

    /// <summary>
    /// The panel starts hidden and its column empty. _parametersContainer keeps the transform of
    /// that inner column, not of the panel, so the heading and the reset button stay outside it.
    /// </summary>
    private Node Measures()
    {
        Node rows = Ui.Column().Gap(0f);
        Node reset = Ui.Button("Reset", Icons.Refresh).Small().Quiet().AsButton(out _spawning._resetParamsButton);
        Node panel = Ui.Panel(Ui.Row(Ui.Heading("Size").Grow(), reset), rows).Named("Measures").Gap(Theme.TinyGap).Hidden();
        (_spawning._parametersPanel, _spawning._parametersContainer) = (panel, rows.Rect.Transform);
        return panel.With(new UiGroup(), out _spawning._parametersCanvasGroup);
    }

    /// <summary>
    /// The second string is not shown: it selects the tabs in SpawnCatalogue, so it has to be a
    /// category known there. The order of these calls is also the order in which grids join
    /// _spawnerEntitiesGrids.
    /// </summary>
    private Node CatalogueWindows() => Ui.Layer(
            CatalogueWindow(),
            SpawnerWindow("Who appears here?", "Characters", out _catalogue._charactersSpawnerPanel),
            SpawnerWindow("Which vehicle appears here?", "Vehicles", out _catalogue._vehiclesSpawnerPanel),
            SpawnerWindow("Which prop appears here?", "Props", out _catalogue._propsSpawnerPanel),
            SpawnerWindow("Which weapon appears here?", "Weapons", out _catalogue._weaponsSpawnerPanel),
            SandboxHud.Loading(out _catalogue._loadingPanel))
        .Named("Catalogues").Fill().AsPanel(_catalogue);

    private Node CatalogueWindow()
    {
        // The number of buttons so far picks the shortcut, so it is read before the new one is
        // added. From an empty list, Shapes finds 0 and gets Digit1, and Spawners finds 4 and gets
        // Digit5. A sixth category would get Digit6, which "Touch" uses.
        Node Category(Sprite icon, string text, ResourceTag tag, out UIButton? reported)
        {
            ButtonNode entry = Ui.ListItem(text, icon).Height(Theme.LargeControlHeight)
                .Shortcut(Key.Digit1 + _catalogue._selectCategoryButtons.Count).AsHighlighted(out UIHighlightedButton button);
            _catalogue._selectCategoryButtons.Add(button, tag);
            // An out argument has to match the type of its variable exactly, so the highlighted
            // button is passed on as a plain UIButton.
            reported = button;
            return entry;
        }

        Node sidebar = Ui.Column(
                Category(Icons.Shapes, "Shapes", ResourceTag.Primitives, out _reports._primitivesCategoryButton),
                Category(Icons.Fence, "Scenery", ResourceTag.StaticProp, out _reports._propsCategoryButton),
                Category(Icons.Wall, "Blocks", ResourceTag.BuildingPart, out _reports._buildPartsCategoryButton),
                Category(Icons.Warning, "Traps", ResourceTag.Trap, out _reports._trapsCategoryButton),
                Category(Icons.Spawn, "Spawners", ResourceTag.Spawners, out _reports._spawnersCategoryButton))
            .Gap(Theme.SmallGap).Width(SidebarWidth);

        Node cards = CatalogueParts.Cards(out Transform root);
        // One grid is shared by _reports, the catalogue, the preview and the window. It needs
        // root, so the cards are made first.
        UIEntitiesGrid grid = _reports._entitiesGrid = _catalogue._entitiesGrid = new UIEntitiesGrid { _contentRoot = root };
        Node columns = Ui.Row(sidebar, Ui.Column(cards).Grow(), CatalogueParts.Preview(grid)).Gap(Theme.HugeGap).Across(Align.Stretch)
            .Grow();
        WindowNode window = Ui.FullWindow("Catalogue", columns).Named("Catalogue window")
            .WithTools(Ui.Note("Click a card to choose it"), Ui.KeyHelp(Keyboard.Caption(CatalogueParts.CatalogueKey), "Close"));
        // The shortcut and the help text above both read CatalogueKey, so they change together.
        window.CloseButton.With(new KeyShortcut { Key = CatalogueParts.CatalogueKey })
            .OnClick(_catalogue, static catalogue => catalogue.Fold());
        return window.Hidden().With(grid);
    }

    /// <summary>
    /// Builds a chooser for one kind of spawner. The tabs, the preview and the panel all get the
    /// grid made here. Closing is not wired up as in CatalogueWindow: the panel is given the close
    /// button instead.
    /// </summary>
    private Node SpawnerWindow(string title, string category, out UIMapEditorSpawnerEntitiesPanel panel)
    {
        Node cards = CatalogueParts.Grid(out UIEntitiesGrid grid);
        Node tabs = CatalogueParts.CategoryRow(grid, SpawnCatalogue.FilledTabsOf(category), out UIEntitiesCategoryPanel row).At(Spot.Left);
        Node columns = Ui.Row(Ui.Column(Ui.Layer(tabs).Height(Theme.ControlHeight), cards).Grow(), CatalogueParts.Preview(grid));
        WindowNode window = Ui.FullWindow(title, columns.Gap(Theme.HugeGap).Across(Align.Stretch).Grow());

        grid._contextMenuIsEnabled = false;
        _reports._spawnerEntitiesGrids.Add(grid);
        panel = new UIMapEditorSpawnerEntitiesPanel { _categoryPanel = row, _entitiesGrid = grid, _closeButton = window.CloseButton };
        return window.AsPanel(panel);
    }
}
