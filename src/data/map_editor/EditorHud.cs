/*
 * Composes the whole map editor screen as a tree of nodes and connects its buttons and panels to
 * the components that react to them. Build makes one EditorHud, whose fields hold those
 * components, and Compose calls a method for each piece. The pieces pass buttons out into _window
 * and often copy them to _reports, so both refer to the same objects. Some pieces read what an
 * earlier one stored, so the order of the calls in Compose matters. Compose attaches _window and
 * _reports to the finished screen last.
 */
namespace Tarnwick.Data.Maps;

using _Tarnwick._0._CodeBase.UI.Core;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>
/// The map editor's screen: the map's commands along the top, tools at the left, the tool's settings at the right and its choices at
/// the bottom. Each method composes one piece, and hands it to the components that need it.
/// </summary>
internal sealed partial class EditorHud
{
    /// <summary>
    /// Play and Stop share this key, so one key both starts and ends a test run. Stop begins
    /// hidden.
    /// </summary>
    private const Key PlayKey = Key.F5;
    private const float TopMargin = Hud.Margin + Theme.TinyGap;
    private const float PlayWidth = 170f;
    private const float SpinnerDelay = 0.15f;

    /// <summary>
    /// The components exist before any node does, so pieces can refer to one another's component
    /// whichever is composed first. Their fields stay unset until the method responsible has run.
    /// </summary>
    private readonly UIMapEditorWindow _window = new();
    private readonly UIMapEditorSpawnToolPanel _spawning = new();
    private readonly UIMapEditorPaintToolPanel _painting = new();
    private readonly UIMapEditorFloorToolPanel _floors = new();
    private readonly UIMapEditorSkyboxToolPanel _skies = new();
    private readonly MapEditorAnalytics _reports = new();

    /// <summary>
    /// A new instance for each call keeps two screens from sharing components.
    /// </summary>
    public static SceneObject Build() => new EditorHud().Compose();

    /// <summary>Keeps clicks and keys from the editor at once, but shows only if the work takes long enough to notice.</summary>
    private static Node Busy(out UIPanel panel)
    {
        // Two layers do the two jobs. The outer screen is fully clear and withholds input as soon
        // as it is shown, while this inner one holds the scrim and spinner and stays hidden until
        // the timer activates it after 0.15 seconds.
        Node look = Ui.Layer(Ui.Spinner(Theme.LargeControlHeight).At(Spot.Center)).Background(Theme.Scrim, 0f).Fill().Hidden();
        return Ui.Screen("Busy", look).Background(Color.Clear, 0f).AsPanel(out panel).With(new WithholdsKeys())
            .With(new ActivateObjectAfterTime { _objectsToActivate = [look], _timeToActivate = SpinnerDelay });
    }

    /// <summary>
    /// Puts the pieces together. The tool panels can be given to _reports straight away because
    /// they are fields, but each button can be copied only after the call that creates it.
    /// </summary>
    private SceneObject Compose()
    {
        (_reports._spawnTool, _reports._paintTool, _reports._floorTool, _reports._skyboxTool) = (_spawning, _painting, _floors, _skies);
        Node menu = Hud.Command(Icons.Menu, "Menu", Key.Escape).AsHighlighted(out _window._pauseMenuButton)
            .At(Spot.TopLeft, Hud.Margin, TopMargin);
        _reports._pauseMenuButton = _window._pauseMenuButton;

        // The menu button is left out of this layer, so hiding _hudPanel does not take the menu
        // away. A click stands for F, the same key as the paint panel's "Paint it" button.
        Node editing = Ui.Layer(Ui.AimMark(), MapCommands(), Help(), TouchFlight()).Named("Editing").Fill().AsPanel(out _window._hudPanel)
            .With(new CapturesCursor { ClickPresses = Keyboard.PathOf(Key.F), StartsFree = true });
        // C# evaluates arguments from left to right, and this code depends on it: SavePanel must
        // come before RewritePanel and LoadPanel. Moving it behind either one ends in a null
        // reference.
        return Ui.Screen("Map editor screen", editing, menu, PlayButtons(), ToolBar(), PaintPanel(), FloorPanel(), SkyPanel(), SpawnPanel())
            .Holding(SavePanel(), RewritePanel(), LoadPanel(), Busy(out _window._loadingPanel))
            .With(_window)
            .With(_reports);
    }

    /// <summary>
    /// Composes the row of map commands. Most buttons go to _window first and are then copied to
    /// _reports, but the workshop button goes to _reports alone, as it carries its own component.
    /// </summary>
    private Node MapCommands()
    {
        Node commands = Ui.Row(
            Hud.Command(Icons.Save, "Save", Key.F2).AsButton(out _window._saveButton),
            Hud.Command(Icons.FolderOpen, "Load", Key.F3).AsHighlighted(out _window._loadButton),
            Hud.Command(Icons.Globe, "Workshop", Key.F4)
                .AsButton<UIButton>(new UIOpenWorkshopButton(), out _reports._workshopButton),
            Hud.Command(Icons.Upload, "Upload", Key.F6).AsButton(out _window._uploadButton),
            Hud.Command(Icons.Broom, "Clear all", Key.F8).AsButton(out _window._clearLocationButton));

        (_reports._saveButton, _reports._loadButton) = (_window._saveButton, _window._loadButton);
        (_reports._uploadButton, _reports._clearMapButton) = (_window._uploadButton, _window._clearLocationButton);
        // The left offset skips the menu button, which sits at the margin and is given one
        // action's width plus a gap.
        return commands.Named("Commands").At(Spot.TopLeft, Hud.Margin + Hud.ActionWidth + Theme.HugeGap, TopMargin);
    }

    private Node PlayButtons()
    {
        Node buttons = Ui.Row(
            Ui.Button("Play", Icons.Play).Large().Primary().Width(PlayWidth).Shortcut(PlayKey).AsHighlighted(out _window._play),
            Ui.Button("Stop", Icons.Stop).Large().Danger().Width(PlayWidth).Shortcut(PlayKey).AsHighlighted(out _window._stopPlay)
                .Hidden());
        _reports._playButton = _window._play;
        return buttons.At(Spot.TopRight, Hud.Margin, TopMargin);
    }

    /// <summary>
    /// Composes the tool buttons and pairs each one with the panel of its settings or choices.
    /// </summary>
    private Node ToolBar()
    {
        // Makes one tool button, registers it with its panel in _window._toolPanels and passes it
        // out for _reports. The order of the calls below is therefore also the order of the
        // entries in that collection.
        Node Choice(Sprite icon, string text, Key key, UIPanel panel, out UIButton? reported)
        {
            ButtonNode node = Hud.Command(icon, text, key).Named($"{text} tool").AsHighlighted(out UIHighlightedButton button);
            _window._toolPanels.Add(button, panel);
            reported = button;
            return node;
        }

        Node tools = Ui.Column(
            Choice(Icons.Shapes, "Build", Key.Z, _spawning, out _reports._spawnToolButton),
            Choice(Icons.Roller, "Paint", Key.V, _painting, out _reports._paintToolButton),
            Choice(Icons.Mountain, "Ground", Key.G, _floors, out _reports._groundToolButton),
            Choice(Icons.Sun, "Sky", Key.B, _skies, out _reports._skyboxToolButton));
        // The first entry is "Build", because its Choice call runs first. This line has to follow
        // the column, since the collection is filled while the column is composed, and putting
        // another tool first would change the initial one.
        _window._initialButton = _window._toolPanels.GetAt(0).Key;
        return tools.Named("Tools").Gap(Theme.LargeGap).At(Spot.TopLeft, Hud.Margin, Hud.TopEdge + Theme.HugeGap)
            .AsPanel(out _window._toolsButtonsRoot);
    }

    /// <summary>
    /// Plain text that is tied to no binding. If a flight key changes, change it here and in
    /// TouchFlight, which uses E for up, Q for down and left Shift for rushing.
    /// </summary>
    private static Node Help() => Hud.HelpPanel(
        ("Drag", "Look, with either button"),
        ("W A S D", "Fly"),
        ("Q  E", "Down, up"),
        ("Shift", "Rush ahead"),
        ("M", "Mouse aims, click places"));

    /// <summary>
    /// Gives touch players a stick and buttons that stand for the flight keys. TouchOnly is put on
    /// the column of buttons, not on the layer or the stick.
    /// </summary>
    private Node TouchFlight()
    {
        Node buttons = Ui.Column(
            Hud.Action(Icons.ArrowUp, "Up", Key.E).AsButton(out _reports._moveUpButton),
            Hud.Action(Icons.ArrowDown, "Down", Key.Q).AsButton(out _reports._moveDownButton),
            Hud.Action(Icons.FastForward, "Rush", Key.LeftShift).AsButton(out _reports._boostButton));
        // Twice the margin plus one action's width places the column to the right of the tool bar,
        // with a margin between them.
        return Ui.Layer(Hud.Stick(), buttons.At(Spot.Left, 2f * Hud.Margin + Hud.ActionWidth).With(new TouchOnly())).Fill();
    }
}
