namespace Tarnwick.Data.Huds;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>
/// The pieces that the HUD of everything controllable is made of. Key help stands at the bottom left, gauges at the bottom and actions
/// at the bottom right. The middle of the screen stays free, and so does the top edge, which belongs to the game mode.
/// </summary>
public static class Hud
{
    public const float Margin = Theme.LargeGap;

    /// <summary>How much of the top of the screen a controller's HUD leaves alone.</summary>
    public const float TopEdge = 104f;

    /// <summary>The control that a click presses while the mouse looks around.</summary>
    public const string Trigger = "<Gamepad>/rightTrigger";

    public const string RightClick = "Right click";

    public const float ActionWidth = 68f;
    public const float ActionHeight = 60f;

    private const float HelpKeyWidth = 58f;
    private const float GaugeWidth = 150f;
    private const float DialSize = 92f;
    private const float StickSize = 150f;

    /// <summary>The root of a HUD: while it shows, the mouse looks around and a click presses the <see cref="Trigger"/>.</summary>
    public static Node<Canvas> Screen(string name, params IEnumerable<Node?> children) =>
        Ui.Screen(name, children).With(new CapturesCursor { ClickPresses = Trigger });

    /// <summary>For a HUD in which a click must do nothing, as where the trigger is the throttle.</summary>
    public static Node<Canvas> WithoutTrigger(this Node<Canvas> screen) =>
        screen.Adjusted(root => root.SceneObject.Require<CapturesCursor>().ClickPresses = "");

    /// <summary>A button for an action that is bound to a key: it shows the key, and holding the button holds the key.</summary>
    public static ButtonNode Action(Sprite icon, string text, Key key) => Action(icon, text, Keyboard.Caption(key), Keyboard.PathOf(key));

    /// <summary>The same for any control, such as "&lt;Mouse&gt;/rightButton".</summary>
    public static ButtonNode Action(Sprite icon, string text, string caption, string controlPath) =>
        Tool(icon, text).ShowsKey(caption).With(new OnScreenButton { ControlPath = controlPath });

    /// <summary>A button for what a click does.</summary>
    public static ButtonNode TriggerAction(Sprite icon, string text) => Action(icon, text, "Click", Trigger);

    /// <summary>A button that works by being clicked, and that has no action: the key clicks it.</summary>
    public static ButtonNode Command(Sprite icon, string text, Key key) => Tool(icon, text).Shortcut(key);

    /// <summary>A button for an action that is bound to a tap of a key: however long the click, it taps the key.</summary>
    public static ButtonNode Tap(Sprite icon, string text, Key key) => Tapping(key, Keyed(icon, text, key));

    public static ButtonNode Tapping(Key key, ButtonNode button) =>
        button.With(new OnScreenTap { ControlPath = Keyboard.PathOf(key) }, out OnScreenTap tap).OnClick(tap, static key => key.Tap());

    /// <summary>A button that only shows its key, as the key already reaches the tool through its action.</summary>
    public static ButtonNode Keyed(Sprite icon, string text, Key key) => Tool(icon, text).ShowsKey(Keyboard.Caption(key));

    /// <summary>While its object shows, the mouse looks around and a click does what the key does.</summary>
    public static CapturesCursor ClickPresses(Key key) => new() { ClickPresses = Keyboard.PathOf(key) };

    /// <summary>Only the look of a button, for one that changes between several.</summary>
    public static Node Face(Sprite icon, string text, string caption) => Tool(icon, text).ShowsKey(caption).Adjusted(face =>
    {
        face.Face.BlocksPointer = false;
        face.Widget.DestroyComponentNow();
    });

    /// <summary>Rows of buttons in the bottom right corner. Put the longest row last, so that they hug the corner.</summary>
    public static Node Actions(params IEnumerable<Node?> rows) =>
        Ui.Column(rows).Named("Actions").Gap(Theme.LargeGap + Theme.TinyGap).Across(Align.End).At(Spot.BottomRight, Margin);

    public static Node Row(params IEnumerable<Node?> buttons) => Ui.Row(buttons).Along(Align.End);

    /// <summary>The controls that have no button, in the bottom left corner. Looking around and freeing the cursor are added.</summary>
    public static Node Help(params IEnumerable<(string Keys, string Does)> lines) =>
        HelpPanel([.. lines, ("Mouse", "Look"), ("M", "Cursor")]);

    /// <summary>The same with nothing added.</summary>
    public static Node HelpPanel(params IEnumerable<(string Keys, string Does)> lines) =>
        Ui.Panel(lines.Select(line => HelpLine(line.Keys, line.Does)))
            .Named("Key help").Gap(5f).Padding(new Edges(Theme.SmallGap, Theme.SmallGap, Theme.Gap, Theme.SmallGap)).Rounded(Theme.Gap)
            .ClickThrough().At(Spot.BottomLeft, Margin);

    public static Node HelpLine(string keys, string does) =>
        Ui.Row(Ui.KeyCap(keys).AtLeast(HelpKeyWidth), Ui.Note(does).Colored(Theme.Text));

    /// <summary>Puts a row in the middle of the bottom edge, where it gives way to a banner.</summary>
    public static Node AtBottom(this Node node, float margin = Margin) => node.At(Spot.Bottom, margin).With(new ClearsBottomStrip());

    /// <summary>Read-outs side by side at the bottom of the screen.</summary>
    public static Node Gauges(params IEnumerable<Node?> gauges) => Ui.Row(gauges).Named("Gauges").Across(Align.End).AtBottom();

    /// <summary>A named bar. The widget is the bar: set its <c>FillAmount</c>.</summary>
    public static Node<Image> Gauge(Sprite icon, string name, float amount = 1f)
    {
        Node<Image> bar = Ui.Progress(amount);
        Node lines = Ui.Column(Ui.Note(name).Bold(), bar).Gap(Theme.TinyGap).Width(GaugeWidth);
        return new Node<Image>(Plate(icon, lines).Named(name), bar);
    }

    /// <summary>A large figure beside an icon. The widget is the figure.</summary>
    public static Node<Label> Readout(Sprite icon, string name, string text = "")
    {
        Node<Label> figure = Ui.Text(text).FontSize(Theme.TitleSize).Bold(FontWeight.Bold);
        return new Node<Label>(Plate(icon, figure).Named(name), figure);
    }

    /// <summary>A ring around an icon, for a reload or a charge. The widget is the ring: set its <c>FillAmount</c>.</summary>
    public static Node<Image> Dial(Sprite icon, string name)
    {
        const float RingSize = DialSize - Theme.Gap;

        Node<Image> ring = Ui.Ring(RingSize, Theme.SmallRadius, Theme.Accent).At(Spot.Center);
        Node track = Ui.Ring(RingSize, Theme.SmallRadius, Theme.Line).At(Spot.Center);
        Node centre = Ui.Column(Ui.Icon(icon), Ui.Note(name).FontSize(11f)).Gap(2f).Across(Align.Center).At(Spot.Center);
        Node dial = Ui.Box(Theme.Glass, Theme.FullRadius).Named(name).Size(DialSize).Holding(track, ring, centre);
        return new Node<Image>(dial, ring);
    }

    /// <summary>A thumb stick beside the key help, seen only while the screen is being touched.</summary>
    public static Node Stick(string controlPath = "<Gamepad>/leftStick")
    {
        Node knob = Ui.Layer().Named("Knob").Background(Theme.Raised, Theme.FullRadius).Size(StickSize / 2f).At(Spot.Center)
            .With(new OnScreenStick { ControlPath = controlPath });
        return Ui.Box(Theme.Glass, Theme.FullRadius).Named("Stick").Size(StickSize).Holding(knob)
            .At(Spot.BottomLeft, StickSize + 2f * Margin, Margin).With(new TouchOnly());
    }

    /// <summary>A button of the size that all actions have, not yet tied to any.</summary>
    public static ButtonNode Tool(Sprite icon, string text) => Ui.ToolButton(icon, text).Size(ActionWidth, ActionHeight);

    private static Node Plate(Sprite icon, Node content) => Ui.Row(Ui.Icon(icon).Colored(Theme.Accent), content)
        .Gap(Theme.Gap).Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.Gap).Outlined(Theme.Line).ClickThrough();
}
