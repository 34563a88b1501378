/*
 * Builds the screen for putting a craft together and wires its buttons and panels into the UI
 * components that run it. Compose makes the nodes, and as each one is made, out arguments store
 * its button or panel in the fields of _window, _commands or _spawning. Reported also lists
 * buttons in _reports under a panel and item name. LinkPanels copies references between those
 * components, so it has to run after the nodes exist, or it would copy nulls.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.UI.Crafts;
using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The craft builder's screen: commands along the top, tools on the left, and the current tool's page below.</summary>
internal sealed partial class BuilderScreen
{
    /// <summary>
    /// These components exist before any node, so that the methods below can fill in their fields
    /// while building. Build makes a new BuilderScreen each time, so no two screens share them.
    /// </summary>
    private readonly UIVehicleBuildingWindow _window = new();
    private readonly UIVehicleBuildingMainButtonsPanel _commands = new();
    private readonly UIVehicleBuildingSpawnToolPanel _spawning = new();
    private readonly VehicleBuildingWindowAnalytics _reports = new();

    public static SceneObject Build() => new BuilderScreen().Compose();

    private SceneObject Compose()
    {
        // ToolBar takes the spawn, connect and tune pages by index 0, 1 and 2, so this order has
        // to match it. The pages also come first because each tool button looks up the UIPanel
        // that its page must already carry.
        Node[] pages = [SpawnPage(), ConnectPage(), TunePage()];
        Node tools = ToolBar(pages);
        return Hud.Screen("Craft builder",
                [
                    Ui.Layer(Ui.AimMark()).Named("Aim").Fill().AsPanel(out _window._HUDPanel),
                    FlyingControls(),
                    .. pages,
                    tools,
                    CommandBar(),
                    CornerButtons(),
                    CatalogueWindow(),
                    .. FileWindows(),
                    ClearDialog(),
                    MenuWindow(),
                    Cover(),
                ])
            .WithoutTrigger().With(new HaltsGameTime()).With(_window).With(_reports).Adjusted(_ => LinkPanels());
    }

    private void LinkPanels()
    {
        _spawning._HUDPanel = _window._HUDPanel;
        _spawning._mainButtonsPanel = _window._mainButtonsPanel = _commands;
        _spawning._additionalButtonsPanel = _window._additionalButtonsPanel;
        // The spawn tool shares the command bar's Clear button, so there is one button with two
        // listeners' worth of references to keep in step.
        _spawning._clearLocationButton = _commands._clearButton;
        _reports._quickSpawnPanel = _window._quickSpawnPanel = _spawning._quickSpawnPanel;
    }

    /// <summary>
    /// Returns the same node, so that calls can be nested inside a row. A node that already has a
    /// UIButton, as it does after AsButton, keeps it; otherwise a new one is attached, so there is
    /// a button to list either way.
    /// </summary>
    private ButtonNode Reported(ButtonNode node, string panel, string item)
    {
        UIButton button = node.SceneObject.Get<UIButton>() ?? node.AsButton(new UIButton()).SceneObject.Require<UIButton>();
        _reports._buttons.Add((button, panel, item));
        return node;
    }

    private Node ToolBar(Node[] pages)
    {
        // Pairs a tool button with its page in _toolPanels. The caption also names the node, so
        // "Build" gives "Build tool", while the report has a name of its own, here "Spawn".
        Node Choice(Sprite icon, string text, Key key, Node page, string reportedAs)
        {
            ButtonNode node = Hud.Command(icon, text, key).Named($"{text} tool").AsHighlighted(out UIHighlightedButton button);
            _window._toolPanels.Add(button, page.SceneObject.Require<UIPanel>());
            return Reported(node, "Tools", reportedAs);
        }

        Node bar = Ui.Column(
            Choice(Icons.Hammer, "Build", Key.Z, pages[0], "Spawn"),
            Choice(Icons.Link, "Connect", Key.V, pages[1], "Rope"),
            Choice(Icons.Wrench, "Tune", Key.B, pages[2], "Tune"));
        // C# evaluates the arguments above from left to right, so Build was added first and entry
        // 0 is its button. Another choice put first would become the initial one.
        _window._initialButton = _window._toolPanels.GetAt(0).Key;
        return bar.Named("Tools").Gap(Theme.LargeGap + Theme.TinyGap).At(Spot.Left, Hud.Margin).Shifted(0f, 2f * Theme.HugeGap)
            .AsPanel(out _spawning._toolsSelectPanel);
    }

    private Node FlyingControls()
    {
        Node touch = Ui.Row(
                Reported(Hud.Action(Icons.ArrowDown, "Down", Key.Q), "Joystick", "MoveDown"),
                Reported(Hud.Action(Icons.ArrowUp, "Up", Key.E), "Joystick", "MoveUp"),
                Reported(Hud.Action(Icons.FastForward, "Boost", Key.LeftShift), "Joystick", "Boost"))
            .At(Spot.Right, Hud.Margin).With(new TouchOnly());
        return Ui.Layer(Hud.Help(("W A S D", "Fly"), ("Q  E", "Down, up"), ("Shift", "Boost")), Hud.Stick(), touch)
            .Named("Flying").Fill().AsPanel(out _window._controllersPanel);
    }

    /// <summary>
    /// The bar starts two action widths and two small gaps in from the margin, which leaves room
    /// for Menu and Hide help, as CornerButtons puts them at the same top left spot.
    /// </summary>
    private Node CommandBar() => Ui.Row(
            Reported(Hud.Command(Icons.Save, "Save", Key.F2).Named("Save craft").AsButton(out _commands._saveButton), "Saves",
                "OpenSavePanel"),
            Reported(Hud.Command(Icons.FolderOpen, "Load", Key.F3).Named("Load craft").AsButton(out _commands._loadButton), "Saves",
                "Load"),
            Reported(Hud.Command(Icons.Broom, "Clear", Key.F8).Named("Clear craft").AsButton(out _commands._clearButton), "LeftMenu",
                "Clear"),
            Hud.Command(Icons.Settings, "Options", Key.F9).AsButton(out _commands._pauseMenuButton))
        .Named("Commands").At(Spot.TopLeft, Hud.Margin + 2f * (Hud.ActionWidth + Theme.SmallGap), Hud.Margin).AsPanel(_commands);

    private Node CornerButtons()
    {
        ButtonNode play = Ui.Button("Test drive", Icons.Play).Large().Primary().Shortcut(Key.P).AsHighlighted(out _window._playButton);
        Node left = Ui.Row(
            Reported(Hud.Command(Icons.Menu, "Menu", Key.Escape).AsHighlighted(out _window._pauseMenuButton), "Pause", "PauseMenu"),
            Hud.Command(Icons.EyeOff, "Hide help", Key.F1).AsHighlighted(out _window._hideUIButton));
        Node right = Ui.Row(
            Reported(Hud.Command(Icons.Globe, "Workshop", Key.F4).AsHighlighted(out _window._workshopButton), "LeftMenu", "Workshop"),
            Reported(Hud.Command(Icons.Upload, "Upload", Key.F6).AsButton(out _window._uploadButton), "Saves", "Upload"),
            Reported(play, "LeftMenu", "Play"));
        return Ui.Layer(left.At(Spot.TopLeft, Hud.Margin), right.At(Spot.TopRight, Hud.Margin))
            .Named("More commands").Fill().AsPanel(out _window._additionalButtonsPanel);
    }

    /// <summary>
    /// Full alpha and square corners let nothing under the cover show through while the parts load.
    /// </summary>
    private Node Cover() => Ui.Box(Theme.Surface.WithAlpha(1f), radius: 0f).Named("Loading cover").Fill()
        .Holding(Ui.Column(Ui.Spinner(Theme.LargeIconSize), Ui.Heading("Getting the parts out")).Across(Align.Center).At(Spot.Center))
        .With(new WithholdsKeys()).AsPanel(out _window._loadingPanel);
}
