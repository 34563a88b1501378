/*
 * Lays out the flight screens and connects them to the components that drive them while flying.
 * Both builders make their nodes in code, then hand the changing ones to a window component, so a
 * node left out of that hand-over stays as it was drawn. The aircraft screen creates its
 * components first, because the panel helpers fill their fields through out parameters while the
 * layout is being built.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.UI.Windows;
using Corvane;
using Corvane.AircraftPhysics;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The HUDs of helicopters and aeroplanes.</summary>
internal static class FlyingHuds
{
    /// <summary>
    /// Turns metres a second into kilometres an hour: 50 m/s becomes 180 km/h.
    /// </summary>
    private const float KilometresAnHour = 3.6f;
    /// <summary>
    /// A fixed width, so the row does not shift when a figure goes from 99 to 100.
    /// </summary>
    private const float DialWidth = 64f;

    public static SceneObject Helicopter()
    {
        Node sight = Ui.AimMark();
        Node searching = Ui.Ring(44f, 2f, Color.White.WithAlpha(0.6f)).Named("No target");
        // The ring is a child of this layer and goes away with it; the locked marker below is a
        // sibling, and can show while the layer is hidden.
        Node crosshair = Ui.Layer(sight, searching.At(Spot.Center)).Named("Sight").Fill();
        Node locked = Ui.Icon(Icons.Crosshair, 60f).Colored(Theme.Danger).Named("Locked").At(Spot.Center);
        Node fire = Hud.TriggerAction(Icons.Rocket, "Fire");
        Node<Canvas> screen = Hud.Screen("Helicopter",
            crosshair,
            locked,
            Hud.Help(("W S", "Forwards, back"), ("A D", "Turn")),
            Hud.Stick(),
            Hud.Actions(
                Hud.Row(Hud.Action(Icons.Camera, "View", Key.C), Hud.Action(Icons.Exit, "Get out", Key.F)),
                Hud.Row(fire, Hud.Action(Icons.ArrowDown, "Down", Key.Q), Hud.Action(Icons.ArrowUp, "Up", Key.E))));
        // Attached last, since it needs the finished screen's canvas as well as the nodes inside
        // it.
        return screen.With(new UIHelicopterControllerWindow
        {
            _shotButton = fire,
            _crosshair = crosshair,
            _canvas = screen.Widget,
            _lockedMarker = locked.Rect,
            _noTargetMarker = searching.Rect,
        });
    }

    public static SceneObject Aircraft()
    {
        var instruments = new AircrafSimpleHUD { speedAmplitude = KilometresAnHour, altitudeAmplitude = 1f };
        var window = new UIAircraftControllerWindow
        {
            _instruments = instruments,
            _activeToggleColor = Theme.Success,
            _inactiveToggleColor = Theme.Line,
        };
        // Held in a local because the same node goes both to the window, which refers to it, and
        // into the layout.
        Node stall = StallWarning();
        window._stallWarning = stall;
        // Arguments are evaluated before the chained calls, so the message label, the flares
        // button and the panel's fields are already set when the components are attached at the
        // end.
        return Hud.Screen("Aircraft",
                stall,
                Ui.Text().Bold().Centered().As(out Label message).At(Spot.Top, Hud.TopEdge),
                Hud.Help(("S W", "Nose up, down"), ("A D", "Bank")),
                Hud.Stick(),
                Hud.Gauges(Panel(instruments, window)),
                Hud.Actions(
                    Hud.Row(Hud.Action(Icons.Camera, "View", Key.C), Hud.Action(Icons.Exit, "Get out", Key.F)),
                    Hud.Row(
                        Hud.Command(Icons.Flame, "Flares", Key.Space).AsButton(out window._flaresButton),
                        Hud.Action(Icons.Minus, "Slower", Key.Q),
                        Hud.Action(Icons.Plus, "Faster", Key.E))))
            .WithoutTrigger()
            .With(new SoundSource { Spatial = 0f })
            .With(new AircraftSnd())
            .With(new HudMsg { msgTxt = message })
            .With(instruments)
            .With(window);
    }

    /// <summary>
    /// Writes three labels into the instruments and three lamp images into the window, so both
    /// objects must exist before the call.
    /// </summary>
    private static Node Panel(AircrafSimpleHUD instruments, UIAircraftControllerWindow window)
    {
        // The slider has to be captured by As before With runs, as the component is created with
        // that reference.
        Node throttle = Ui.Slider().As(out Slider lever).Width(150f).With(new UIAircraftControllerWindowThrottleSlider { _slider = lever });
        return Ui.Row(
                Figure("km/h", out instruments.speedTxt),
                Figure("Height", out instruments.altitudeTxt),
                Figure("Heading", out instruments.headingTxt),
                Captioned("Throttle", throttle),
                Lamp(Icons.Brake, "Brakes", out window._brakesImage),
                Lamp(Icons.Wind, "Flaps", out window._flapsImage),
                Lamp(Icons.Wheel, "Gear", out window._gearImage))
            .Gap(Theme.Gap).Across(Align.End).Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.Gap)
            .Outlined(Theme.Line);
    }

    /// <summary>
    /// Starts hidden, and sits two large gaps below the message line so that both can be read
    /// together. Only the icon flashes.
    /// </summary>
    private static Node StallWarning()
    {
        Node<Image> icon = Ui.Icon(Icons.Warning).With(new FlashImg { normalColor = Theme.Danger, flashColor = Color.White, speed = 5f });
        return Ui.Row(icon, Ui.Heading("STALL"), Ui.Text("Nose down, more throttle")).Named("Stall warning")
            .Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Danger.WithAlpha(0.9f), Theme.Gap).ClickThrough()
            .At(Spot.Top, Hud.TopEdge + 2f * Theme.LargeGap).Hidden();
    }

    /// <summary>
    /// Shows "0" until something writes to the label handed back through the out parameter.
    /// </summary>
    public static Node Figure(string name, out Label? figure)
    {
        Node<Label> text = Ui.Heading("0").Centered().Width(DialWidth);
        figure = text;
        return Captioned(name, text);
    }

    /// <summary>
    /// Hands back the bare image, so that its colour can be changed without touching the caption.
    /// </summary>
    public static Node Lamp(Sprite icon, string name, out Image lamp) => Captioned(name, Ui.Icon(icon).As(out lamp));

    public static Node Captioned(string name, Node content) => Ui.Column(content, Ui.Note(name)).Gap(2f).Across(Align.Center);
}
