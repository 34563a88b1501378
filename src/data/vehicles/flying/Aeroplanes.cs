/*
 * Gives the stunt plane and the jet their solids, flight tuning, gear and moving surfaces. An
 * airframe method builds the aeroplane up to its controls, and Propeller or Jet then finishes it
 * with tags, seat and camera, the jet also with flares. Model, solids and hinges are separate sets
 * of numbers that describe one aircraft, so they have to be changed together. Lift, wing angle,
 * thrust and mass are balanced against each other for level flight; altering one upsets it.
 */
namespace Tarnwick.Data.Vehicles;

using Core.Systems.InteractableSystem;
using Corvane;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.AeroplaneModels;

/// <summary>The templates of the two aeroplanes. Each wing is set so that it flies level, hands off, at full throttle.</summary>
internal static class Aeroplanes
{
    /// <summary>
    /// Also read by the model to place the cockpit, so the panel and the pilot's view agree. The
    /// exit is behind the wing, whose trailing edge is at -0.5.
    /// </summary>
    public static Seating PropellerSeat => SeatAt(V(0, 1.37f, -0.2f), exitZ: -1.7f);

    /// <summary>
    /// The exit is level with the seat, ahead of the wing root at 1.2.
    /// </summary>
    public static Seating JetSeat => SeatAt(V(0, 1.48f, 2f), exitZ: 2f);

    /// <summary>
    /// Built when first asked for and then kept, so the jets share one decoy template.
    /// </summary>
    private static SceneObject Decoy => field ??= Template.Build(BuildFlare);

    public static SceneObject Propeller(string name) =>
        PropellerAirframe(name).Finish(new Aircraft { _tags = AimTargetTag.Civilian }, PropellerSeat, viewDistance: 11f);

    public static SceneObject Jet(string name)
    {
        // The airframe comes first, because the flare dispenser is added to its root before Finish
        // completes it.
        AeroplaneBuilder jet = JetAirframe(name);
        return jet.Finish(new Aircraft { _tags = AimTargetTag.Military, FlareDispenser = AddFlares(jet.Root) }, JetSeat, viewDistance: 14f);
    }

    public static AeroplaneBuilder PropellerAirframe(string name)
    {
        // Plain boxes stand in for the fuselage, the wing and the tail. MirrorX binds to the
        // tailplane alone; the boxes already straddle the middle.
        Shape solids = Box(0.95f, 0.85f, 3.9f).At(0, 1.3f, 0.75f) + Box(8.4f, 0.14f, 1.4f).At(0, 1.2f, 0.05f)
            + Box(0.4f, 0.4f, 2.7f).At(0, 1.65f, -2.55f) + SolidWing((0.2f, -2.95f), (1.55f, -3.25f), back: -4f).At(0, 1.62f, 0).MirrorX();
        // Mass goes into the constructor, since the suspension is worked out from it. The tuning
        // that follows replaces the common values, raising pitchFactor from 22 to 29.
        var plane = new AeroplaneBuilder(name, mass: 700f, StuntPlane, solids, FlyingSounds.Propeller);
        (plane.Flight.thrustFactor, plane.Flight.maxSpeed, plane.Flight.stallSpeed, plane.Flight.pitchFactor) = (1f, 45f, 20f, 29f);
        (plane.Flight.wingLiftFactor, plane.Flight.wingAlpha, plane.Flight.pitchAOAFactor) = (0.25f, 3.2f, 0.07f);
        // The main pair is much nearer the centre of mass than the nose wheel, so at rest the nose
        // carries 0.35 / 2.1, a sixth of the weight.
        plane.AddGear(noseAhead: 1.75f, mainBehind: 0.35f, halfTrack: 1.3f);

        // One piece across both halves: its span of 3.1 is twice the tailplane's 1.55, and it
        // hinges on the trailing edge at -3.65.
        plane.Surfaces.rotateXTorque =
            [plane.AddSurface("Elevator", V(0, 1.62f, -3.65f), 0f, sense: -1f, () => Flap(3.1f, 0.38f, Palette.Red))];
        // The roll of 90 degrees stands the flap upright. A span of 1 centred at 2.25 reaches from
        // 1.75 to 2.75, the top of the fin.
        plane.Surfaces.rotateYTorque =
            [plane.AddSurface("Rudder", V(0, 2.25f, -3.7f), 90f, sense: -1f, () => Flap(1f, 0.4f, Palette.White))];
        // Opposite senses make one aileron rise as the other drops. The 3.5 degrees follow the
        // wing's slope, which climbs 0.23 over 3.8.
        plane.Surfaces.rotateZTorque =
            plane.AddPair("Aileron", V(3.2f, 1.18f, -0.5f), 3.5f, (1f, -1f), () => Flap(1.7f, 0.3f, Palette.White));
        // Equal senses lower both together. They end at about 2.3 and the ailerons begin at about
        // 2.35, so the two do not touch.
        plane.Surfaces.flaps = plane.AddPair("Flap", V(1.4f, 1.07f, -0.5f), 3.5f, (-1f, -1f), () => Flap(1.8f, 0.34f, Palette.Yellow));
        // The class name is needed here, because Propeller alone would mean this class's own
        // method.
        SceneObject propeller = plane.Root.AddChild("Propeller", V(0, 1.35f, 2.5f)).AddModel("Blades", AeroplaneModels.Propeller);
        plane.Surfaces.propellers = [propeller.Add(new SpinTransform { angularSpeed = Vector3.Forward * 2900f })];
        return plane;
    }

    public static AeroplaneBuilder JetAirframe(string name)
    {
        // The right side only, with intake, wing and tip pod; the next step mirrors it.
        Shape side = Box(0.68f, 0.72f, 4.1f).At(0.8f, 1.4f, -0.55f) + SolidWing((0.6f, 1.2f), (3.9f, -1.5f), back: -2.4f).At(0, 1.5f, 0)
            + Box(0.18f, 0.18f, 1.8f).At(3.93f, 1.5f, -1.6f);
        Shape solids = Box(1.2f, 1f, 7.2f).At(0, 1.55f, 1.6f) + Box(1.3f, 0.7f, 2.6f).At(0, 1.85f, -3.3f) + side.MirrorX();
        var jet = new AeroplaneBuilder(name, mass: 2400f, AeroplaneModels.Jet, solids, FlyingSounds.Turbine);
        (jet.Flight.thrustFactor, jet.Flight.maxSpeed, jet.Flight.stallSpeed, jet.Flight.maxG) = (1.05f, 78f, 28f, 7f);
        (jet.Flight.wingLiftFactor, jet.Flight.wingAlpha, jet.Flight.pitchAOAFactor, jet.Flight.finFactor) = (0.14f, 1.9f, 0.03f, 10f);
        jet.AddGear(noseAhead: 3.2f, mainBehind: 0.45f, halfTrack: 1.45f);

        // Two separate halves with the same sense, so they move as one elevator. The jet sets no
        // rotateYTorque, so its twin fins have no moving rudder.
        jet.Surfaces.rotateXTorque = jet.AddPair("Elevator", V(1.25f, 1.7f, -4f), 0f, (-1f, -1f), () => Flap(1.5f, 0.5f, Palette.Navy));
        jet.Surfaces.rotateZTorque = jet.AddPair("Aileron", V(3f, 1.5f, -2.2f), 0f, (1f, -1f), () => Flap(1.5f, 0.35f, Palette.Navy));
        jet.Surfaces.flaps = jet.AddPair("Flap", V(1.48f, 1.5f, -2.2f), 0f, (-1f, -1f), () => Flap(1.45f, 0.45f, Palette.Grey));
        // Flames leave along +Z, so the exhaust is turned to look backwards. It sits just behind
        // the nozzle's black disc at -4.93.
        SceneObject exhaust = jet.Root.AddChild("Exhaust", V(0, 1.7f, -4.95f), Quaternion.Looking(Vector3.Back));
        exhaust.Add(Afterburner());
        // Hands the exhaust to the component that drives the moving parts.
        jet.Surfaces.engines = [exhaust];

        return jet;
    }

    /// <summary>A tongue of flame along +Z that keeps up with whatever carries it.</summary>
    public static ParticleEmitter Flame(Color color, float size, float speed) => new()
    {
        Material = ParticleMaterials.Glow,
        Loops = true,
        IsLocal = true,
        PerSecond = 90f,
        Color = color,
        ColorOverLife = Gradient.Between(Color.White, Color.White.WithAlpha(0f)),
        Size = size,
        Growth = 0.3f,
        Lifetime = 0.13f,
        Speed = speed,
        ConeAngle = 3f,
    };

    /// <summary>Streaks that overlap into one tapering flame. It is not additive, or it would vanish against the sky.</summary>
    private static ParticleEmitter Afterburner() => new()
    {
        Material = ParticleMaterials.Spark,
        Loops = true,
        IsLocal = true,
        PerSecond = 200f,
        ColorOverLife = new Gradient(
            (0f, Palette.Sky.Lighter(0.7f).WithAlpha(0.7f)), (0.2f, Palette.Lamp.WithAlpha(0.7f)), (0.45f, Palette.Yellow.WithAlpha(0.6f)),
            (0.75f, Palette.Orange.WithAlpha(0.5f)), (1f, Palette.Red.WithAlpha(0f))),
        Size = 0.62f,
        SizeOverLife = Curve.Linear((0f, 0.85f), (0.25f, 1f), (1f, 0.15f)),
        Lifetime = (0.13f, 0.17f),
        Speed = 18f,
        Streak = 0.025f,
        ConeAngle = 1f,
    };

    /// <summary>The plan of a wing, from (right, forward) at the root and the tip of its leading edge to a straight trailing edge.</summary>
    private static Shape SolidWing((float X, float Z) root, (float X, float Z) tip, float back) =>
        ExtrudeY([root, tip, (tip.X, back), (root.X, back)], 0.14f, bevel: 0);

    /// <summary>
    /// Two of the points are offsets from the hips and move with them. The exit is measured from
    /// the aeroplane's origin instead, 1.6 to the left and just above the ground.
    /// </summary>
    private static Seating SeatAt(Vector3 hips, float exitZ) =>
        new(hips, hips + V(0.12f, 0.18f, 0.32f), hips + V(0.13f, -0.2f, 0.72f), V(-1.6f, 0.1f, exitZ)) { Recline = 10f };

    /// <summary>
    /// The sensor looks for physical bodies within 45 metres, about seven times a second. The two
    /// tubes differ in the sign of side alone, which puts them at -0.6 and 0.6 and points them
    /// outwards, up and slightly ahead.
    /// </summary>
    private static FlareDispenser AddFlares(SceneObject root) => root.Add(new FlareDispenser
    {
        AutoIsEnabled = true,
        AutoSensor = root.AddChild("Missile warner").Add(new AreaSensor
        {
            Radius = 45f,
            DetectsLayers = LayerMask.Of(Layers.PhysicalObject),
            DetectsTriggers = false,
            RequiresBody = true,
            PulseInterval = 0.15f,
        }),
        Prefab = Decoy,
        WaveCount = 5,
        WaveInterval = 0.18f,
        WaveTransforms =
        [
            .. new[] { -1f, 1f }.Select(side =>
                root.AddChild("Flare tube", V(side * 0.6f, 2f, -3f), Quaternion.Looking(V(side, 0.6f, 0.3f))).Transform),
        ],
        FlareSpeed = 18f,
        FlareActiveDuration = 3f,
        ReloadDuration = 5f,
    });

    /// <summary>
    /// Called through Decoy to make the template that the dispenser launches.
    /// </summary>
    private static SceneObject BuildFlare()
    {
        var root = new SceneObject("Flare");
        // The body's own gravity is off because Flare is given a gentler pull of 4; with both, the
        // decoy would drop too fast.
        Body body = root.Add(new Body { UsesGravity = false, LinearDamping = 0.5f, Interpolates = true });
        root.Add(new Flare { Rigidbody = body, LifeTime = 4.5f, GravityAcceleration = 4f });
        root.Add(new SoundSource { Clip = FlyingSounds.Flare, PlaysWhenEnabled = true, NearDistance = 15f });
        // With no speed the particles stay where they appear, so the flame becomes a round glare.
        root.AddChild("Glare").Add(Flame(Palette.Yellow, size: 2f, speed: 0f));
        root.AddChild("Smoke").Add(BlastEffects.SmokeTrail(0.35f));
        return root;
    }
}
