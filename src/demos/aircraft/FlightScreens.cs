/*
 * Builds the instruments, buttons and touch sticks of the two flight tests as trees of UI nodes.
 * Aeroplane creates the HUD and input components first, lets the helper methods fill their fields
 * with the labels, icons and rectangles they build, and attaches both to the finished screen.
 * GearGauge, Buttons and Sticks serve the aeroplane alone, while Climb serves both screens and is
 * given only a Body.
 */
namespace Tarnwick.Data.Demos.FlightKit;

using Corvane;
using Corvane.AircraftPhysics;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Sound;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using static Corvane.AircraftPhysics.InputMobileFlight;

/// <summary>The instruments and controls of the flight test.</summary>
internal static class FlightScreens
{
    private const float KilometresAnHour = 3.6f;
    private const float StickSize = 130f;
    private const float KnobSize = 44f;

    /// <summary>
    /// Call this after TestPlanes.AddWreck, which assigns deactivateAfterExplosion afresh: the
    /// instruments are appended to that list here and would be lost if the order were turned round.
    /// </summary>
    public static Node Aeroplane(Aircraft flight, bool hasSticks)
    {
        var hud = new AircrafSimpleHUD { flightScript = flight, speedAmplitude = KilometresAnHour, altitudeAmplitude = 1f };
        var input = new AircraftInput { flightScript = flight, forceMobile = hasSticks, useJoystick = true };
        (input.yawAxis, input.throttleAxis) = ("Horizontal2", "Triggers");
        Node marker = Ui.Ring(22f, 2f, Theme.Success).At(Spot.Center);
        Node braking = Ui.Heading("BRAKE").Colored(Theme.Danger).Adjusted(word => hud.brakeTxt = word);
        // Built even when hasSticks is false: the input gets their rectangle either way, and
        // forceMobile carries the choice.
        Node sticks = Sticks();
        (hud.glidePath, input.mobileInputCanvas) = (marker.Rect, sticks.Rect);

        // The out arguments fill the HUD's labels while this expression runs. A plane without fuel
        // or landing gear passes null for that gauge, and the HUD's matching fields stay unset.
        Node instruments = Ui.Layer(
            marker,
            Hud.Gauges(Plate(
                FlyingHuds.Figure("km/h", out hud.speedTxt),
                FlyingHuds.Figure("Height", out hud.altitudeTxt),
                FlyingHuds.Figure("Heading", out hud.headingTxt),
                FlyingHuds.Figure("Power", out hud.engineTxt),
                FlyingHuds.Figure("Flaps", out hud.flapsTxt),
                flight.useFuel ? FlyingHuds.Figure("Fuel", out hud.fuelTxt) : null,
                flight.useLandingGear ? GearGauge(hud) : null,
                braking)),
            Climb(flight.Require<Body>())).Fill();

        // A wreck has none: they would stand still at their last readings.
        flight.deactivateAfterExplosion = [.. flight.deactivateAfterExplosion, instruments];

        // Arguments run before the chained With calls, so the message label exists by the time
        // HudMsg takes it.
        return Ui.Screen("Aircraft",
                instruments,
                Ui.Heading("").Centered().As(out Label message).At(Spot.Top, Hud.TopEdge),
                Hud.HelpPanel(("R F", "Throttle ±25%"), ("S W", "Nose up, down"), ("A D", "Bank"), ("Q E", "Rudder"), ("PgUp PgDn", "Flaps"),
                    ("C", "View"), ("Tab", "Fly by mouse")),
                Buttons(input, flight.useLandingGear),
                sticks)
            .With(new SoundSource { Spatial = 0f })
            .With(new AircraftSnd { clickSND = InterfaceSounds.Click })
            .With(new HudMsg { msgTxt = message })
            .With(hud)
            .With(input);
    }

    public static Node Helicopter(Body body) =>
        Ui.Screen("Helicopter", Hud.HelpPanel(("E Q", "Up, down"), ("W S", "Forwards, back"), ("A D", "Turn")), Climb(body));

    private static Node GearGauge(AircrafSimpleHUD hud)
    {
        Node locked = Ui.Icon(Icons.Dot, Theme.SmallIconSize).Colored(Theme.Success).At(Spot.Center);
        // The 1.5 seconds equal GearSeconds in TestPlanes, the length of the raising and lowering
        // clips, so change them together.
        var moving = new FlashImg { flashOnEnable = false, seconds = 1.5f, normalColor = Theme.Raised, flashColor = Theme.Accent };
        (hud.gearLights, hud.gearFlashLights) = ([locked], [moving]);
        Node lamp = Ui.Box(Theme.Raised, Theme.FullRadius).Size(Theme.IconSize).Holding(locked).With(moving);
        return Ui.Row(FlyingHuds.Figure("Gear", out hud.gearTxt), lamp);
    }

    /// <summary>The input reads their keys by itself. The gear's arrow turns over, and the way back flashes after damage.</summary>
    private static Node Buttons(AircraftInput input, bool hasGear)
    {
        ButtonNode brake = Hud.Keyed(Icons.Brake, "Brake", Key.B).OnClick(input, static pilot => pilot.toogleBrake());
        ButtonNode back = Hud.Keyed(Icons.Refresh, "Runway", Key.Space).OnClick(input, static pilot => pilot.recoverAttitude());
        ButtonNode? gear = hasGear ? Hud.Keyed(Icons.ArrowDown, "Gear", Key.G).OnClick(input, static pilot => pilot.toogleGear()) : null;
        (input.brakeButton, input.gearButton) = (brake.Icon, gear?.Icon);
        input.recoverFlashImgBut = back.Icon.SceneObject.Add(
            new FlashImg { flashOnEnable = false, normalColor = back.Icon.Color, flashColor = Theme.Danger });
        // The sticks end at Margin + StickSize from the bottom; the second margin is the gap above
        // them.
        return Ui.Row(gear, brake, back).At(Spot.BottomRight, Hud.Margin, StickSize + 2f * Hud.Margin);
    }

    private static Node Plate(params IEnumerable<Node?> gauges) =>
        Ui.Row(gauges).Gap(Theme.Gap).Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass, Theme.Gap).Outlined(Theme.Line);

    private static Node Climb(Body body)
    {
        const float Travel = 60f;
        const float FastestClimb = 20f;
        Node arrow = Ui.Icon(Icons.ChevronLeft, Theme.IconSize).Colored(Theme.Accent).At(Spot.Center);
        // Five ticks 2 high with gaps of 60 / 2 - 2 = 28 lie 30 apart, so their middles stand at
        // -60, -30, 0, 30 and 60. The outer two thus mark the arrow's limits, which belong to a
        // climb of -20 and 20.
        Node scale = Ui.Layer(Ui.Column(Enumerable.Range(0, 5).Select(_ => Ui.Box(Theme.FaintText, 0f).Size(14f, 2f))).Gap(Travel / 2f - 2f)
            .At(Spot.Center).Shifted(-14f, 0f), arrow).Size(44f, 2f * Travel + Theme.LargeGap);
        return Plate(FlyingHuds.Captioned("Climb", scale)).At(Spot.TopRight, Hud.Margin)
            .With(new AircraftHudArrowIndicator
            {
                arrow = arrow.Rect,
                moveX = false,
                moveY = true,
                minY = -Travel,
                maxY = Travel,
                minValue = -FastestClimb,
                maxValue = FastestClimb,
            })
            .With(new ClimbGauge { flown = body });
    }

    private static Node Sticks()
    {
        // The lever stays where it is left, since returnY is None, and starts at the bottom, where
        // -1 is published as a throttle of 0. Its X axis cannot move and writes only to the unread
        // None slot.
        var lever = new InputMobileFlight
        {
            allowX = false,
            inputY_Axis = AxisInput.Throttle,
            returnY = AxisReturnTo.None,
            startY = AxisStartPos.Bottom,
            normalizeY = true,
        };
        var stick = new InputMobileFlight { inputX_Axis = AxisInput.Roll, inputY_Axis = AxisInput.Pitch };
        return Ui.Row(Track("Throttle lever", KnobSize + Theme.SmallGap, lever), Track("Stick", StickSize, stick))
            .At(Spot.BottomRight, Hud.Margin);
    }

    /// <summary>
    /// Puts the control on the knob but measures the centre from the track, which stays put while
    /// the knob moves. At a world scale of 1 on each axis the travel is 24 × √3, about 41.6, just
    /// within the (130 - 44) / 2 = 43 that the knob has before it passes the track's end.
    /// </summary>
    private static Node Track(string name, float width, InputMobileFlight control)
    {
        Node knob = Ui.Box(Theme.Accent, Theme.FullRadius).Named(name).Size(KnobSize).At(Spot.Center).With(control)
            .Adjusted(box => box.Widget.BlocksPointer = true);
        Node track = Ui.Box(Theme.Glass, Theme.FullRadius).Size(width, StickSize).Holding(knob);
        (control.centerBackground, control.maxDelta) = (track, 24f);
        return track;
    }
}
