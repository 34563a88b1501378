/*
 * Builds the touch overlays as trees of nodes and, in the same pass, hands the controls to the
 * components that hold them. ForCar makes one MobileUI and gives it three steering layouts, a
 * button to change between them and a drawer of car commands, while ForWalker fills in the
 * CharacterInput that it is given. The small builders at the end return a node for the tree and
 * pass out the control behind it. A button that moves to another component therefore needs its out
 * argument changed as well as its place in the tree.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Kestrow.UI;
using Tarnwick.Data.Huds;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The car kit's on-screen controls.</summary>
internal static class TouchControls
{
    /// <summary>
    /// Two pedals side by side, each counted with one gap.
    /// </summary>
    public const float PedalsWidth = 2f * (PedalSize + Theme.Gap);

    private const float PedalSize = 96f;
    private const float WheelSize = 200f;
    private const float StickSize = 190f;
    /// <summary>
    /// Two rows of actions, the gap between them and the margin. It is the distance between the
    /// drawer's open and closed positions.
    /// </summary>
    private const float DrawerHeight = 2f * Hud.ActionHeight + Theme.SmallGap + Hud.Margin;

    public static Node ForCar(CarControllerInput input)
    {
        var panel = new MobileUI { UserInput = input };
        (ButtonControls buttons, SteerWheelControls wheel) = (new ButtonControls(), new SteerWheelControls());
        // The out arguments fill in the fields of buttons here, before Layout attaches that object
        // to its own node.
        Node arrows = Ui.Row(
            Held(Icons.ArrowLeft, "Left", out buttons.LeftSteerBtn), Held(Icons.ArrowRight, "Right", out buttons.RightSteerBtn));
        Node rim = Ui.Box(Theme.Glass, Theme.FullRadius).Named("Rim").Size(WheelSize)
            .Holding(Ui.Icon(Icons.Steering, WheelSize).At(Spot.Center))
            .With(new SteerWheelUI(), out wheel.SteerWheelUI).Adjusted(disc => disc.Widget.BlocksPointer = true);
        // The caption of this same button doubles as the text for the current layout.
        ButtonNode next = Ui.Button("Layout", Icons.Swap).Glass().Named("Next layout");
        (panel.SelectNextControl, panel.CurrentControlText) = (next, next.Caption);

        // Arguments are evaluated in order and before With, so the layouts enter AllControls as
        // Buttons, Steering wheel, Tilt, and the panel has its buttons by the time it is attached.
        // Moving a layout here changes its index in that list.
        return Ui.Layer(
            Layout(panel, "Buttons", buttons, arrows),
            Layout(panel, "Steering wheel", wheel, Ui.Layer(rim.At(Spot.Center)).Size(WheelSize)),
            Layout(panel, "Tilt", new AccelerometerControls(), Ui.Panel(Ui.Text("Tilt the device to steer"))),
            next.At(Spot.TopLeft, Hud.Margin),
            Ui.Row(Command(Icons.Camera, "View", out panel.ChangeViewBtn), Command(Icons.Exit, "Get out", out panel.ExitFromCar))
                .At(Spot.TopRight, Hud.Margin),
            Drawer(panel)).Named("Touch controls").Fill().With(panel);
    }

    public static Node ForWalker(CharacterInput input)
    {
        Node controls = Ui.Layer(
            Stick("Walk stick", out input.MoveStick).At(Spot.BottomLeft, StickSize, Hud.Margin),
            Stick("Look stick", out input.ViewStick).At(Spot.BottomRight, Hud.Margin),
            Command(Icons.Car, "Get in", out input.EntrerInCarBtn).At(Spot.TopRight, Hud.Margin)).Fill();
        // The input gets the root of the tree as well as the single controls, so it holds the
        // overlay as a whole.
        input.PfrentForUI = controls;
        return controls;
    }

    /// <summary>
    /// Each layout gets its own four pedals, because the out arguments write into the fields of the
    /// one layout passed in. Only the steering node differs in kind from layout to layout.
    /// </summary>
    private static Node Layout(MobileUI panel, string name, BaseControls layout, Node steering)
    {
        panel.AllControls.Add(layout);
        Node pedals = Hud.Actions(
            Hud.Row(Held(Icons.Brake, "Hand brake", out layout.HandBrakeBtn), Held(Icons.Flame, "Nitro", out layout.BoostBtn)),
            Hud.Row(Held(Icons.ArrowDown, "Brake", out layout.BrakeReverseBtn), Held(Icons.ArrowUp, "Go", out layout.AccelerationBtn)));
        return Ui.Layer(steering.At(Spot.BottomLeft, Hud.Margin), pedals).Named(name).Fill().With(layout);
    }

    private static Node Drawer(MobileUI panel)
    {
        // Both positions are offset by the margin, so that they lie exactly DrawerHeight apart. A
        // further row of buttons needs a larger DrawerHeight.
        var drawer = new MobileButtonsPanel { OpenY = -Hud.Margin, CloseY = DrawerHeight - Hud.Margin };
        return Ui.Column(
                Ui.Row(
                    Command(Icons.Minus, "Gear down", out panel.PrevGearBtn),
                    Command(Icons.Plus, "Gear up", out panel.NextGearBtn),
                    Command(Icons.Sun, "Lights", out panel.SwitchLightsBtn),
                    Command(Icons.ChevronLeft, "Signal", out panel.SwitchLeftTurnSignalBtn),
                    Command(Icons.Warning, "Hazards", out panel.SwitchAlarmBtn),
                    Command(Icons.ChevronRight, "Signal", out panel.SwitchRightTurnSignalBtn)),
                Ui.Row(
                    Command(Icons.Link, "Trailer", out panel.ConnectTrailerBtn),
                    Command(Icons.RotateLeft, "Upright", out panel.ResetCarBtn),
                    Command(Icons.Wrench, "Repair", out panel.RestoreCarBtn),
                    Command(Icons.Car, "Next car", out panel.SetNextCarBtn),
                    Command(Icons.Refresh, "Restart", out panel.RestartSceneBtn)),
                Ui.Space(Theme.TinyGap),
                Ui.IconButton(Icons.ChevronDown, "Open drawer").Glass().As(out drawer.OpenButton),
                Ui.IconButton(Icons.Close, "Close drawer").Glass().As(out drawer.CloseButton))
            .Gap(Theme.SmallGap).Across(Align.Center).At(Spot.Top).With(drawer);
    }

    /// <summary>
    /// Passes out the ButtonCustom that it attaches to the node, whereas Command passes out the
    /// node itself as a Button.
    /// </summary>
    private static Node Held(Sprite icon, string text, out ButtonCustom button) =>
        Ui.ToolButton(icon, text).Size(PedalSize).With(new ButtonCustom(), out button);

    private static Node Command(Sprite icon, string text, out Button? button)
    {
        ButtonNode node = Hud.Tool(icon, text);
        button = node;
        return node;
    }

    private static Node Stick(string name, out MobileStickUI? stick)
    {
        // With a stick of 190, the knob is 76 across and MaxRadius is 95, which is the distance
        // from the centre to the rim.
        Node<Image> knob = Ui.Box(Theme.Raised, Theme.FullRadius).Size(StickSize / 2.5f).At(Spot.Center);
        stick = new MobileStickUI { StickIcon = knob, MaxRadius = StickSize / 2f, DeadZone = Theme.SmallGap };
        return Ui.Box(Theme.Glass, Theme.FullRadius).Named(name).Size(StickSize).Holding(knob).With(stick)
            .Adjusted(disc => disc.Widget.BlocksPointer = true);
    }
}
