/*
 * Assembles the scene object of an aeroplane in steps. The constructor makes the root, the flight
 * model, the engine sound and the component that drives moving parts. The caller then tunes
 * Flight, calls AddGear, and puts the results of AddSurface and AddPair into the arrays of
 * Surfaces. Finish comes last: it adds seat, cameras, fuel and explosion handling, and returns the
 * completed object. Places are in metres from the ground under the centre of mass.
 */
namespace Tarnwick.Data.Vehicles;

using Corvane;
using Corvane.AircraftPhysics;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;
using Aeroplane = Core.Systems.InteractableSystem.Aircraft;

/// <summary>Puts together an aeroplane's template: a forgiving flight model, and the parts that move with it.</summary>
internal sealed class AeroplaneBuilder
{
    public const string Undercarriage = "Undercarriage", NoseLeg = "Nose leg", LeftLeg = "Left leg", RightLeg = "Right leg";

    /// <summary>
    /// Limits the hinged surfaces to 22 degrees either way and is also the last flap setting, so
    /// full flaps use the whole travel.
    /// </summary>
    private const float Deflection = 22f;
    /// <summary>
    /// Sets both the height of the centre of mass and, with 0.05 added, the height at which the
    /// legs fold.
    /// </summary>
    private const float BellyHeight = 1.15f;

    /// <summary>Holds it still when parked, as a share of the weight.</summary>
    private const float RollingResistance = 0.04f;

    /// <summary>
    /// Kept for AddLeg, which gives each of the three wheels a third of it to carry.
    /// </summary>
    private readonly float _mass;

    /// <summary>
    /// The order matters: the root has to exist before anything is added to it, and Flight before
    /// Surfaces, which holds a reference to it.
    /// </summary>
    public AeroplaneBuilder(string name, float mass, Func<Shape> model, Shape solids, SoundClip engine)
    {
        (_mass, Root) = (mass, VehicleTemplate.Root(name, mass));
        Root.Require<Body>().CenterOfMass = Vector3.Up * BellyHeight;
        Root.AddModel("Model", model).AddBlobShadows(solids);
        solids.AddSolidsTo(Root);
        Flight = Root.Add(FlightModel());
        Flight.EngineAS =
            Root.AddChild("Engine").Add(new SoundSource { Clip = engine, Loops = true, NearDistance = 10f, FarDistance = 200f });
        // Converts metres rolled into degrees turned: 57.3 / 0.27 is about 212 degrees a metre. It
        // uses the radius of the drawn wheel, so the tyres do not appear to slip.
        Surfaces =
            Root.Add(new MoveableSurfaces { flightScript = Flight, tireSpeed = Maths.RadiansToDegrees / AeroplaneModels.WheelRadius });
    }

    public SceneObject Root { get; }

    public Aircraft Flight { get; }

    /// <summary>
    /// The arrays of control surfaces, propellers and engines start unset here; the airframe's
    /// author fills those it has.
    /// </summary>
    public MoveableSurfaces Surfaces { get; }

    /// <summary>
    /// Sprung wheels, not solids: a solid that touched down at flying speed would count as a crash. The main pair stands behind the origin.
    /// </summary>
    public void AddGear(float noseAhead, float mainBehind, float halfTrack)
    {
        SceneObject undercarriage = Root.AddChild(Undercarriage);
        Surfaces.tires =
        [
            AddLeg(undercarriage, NoseLeg, V(0, 0, noseAhead)),
            AddLeg(undercarriage, LeftLeg, V(-halfTrack, 0, -mainBehind)),
            AddLeg(undercarriage, RightLeg, V(halfTrack, 0, -mainBehind)),
        ];
        // Gathers the colliders that AddLeg has just created, so it must follow the three calls.
        Flight.wheels = [.. Root.GetAllInChildren<WheelCollider>()];
    }

    /// <summary>Adds a hinged surface whose trailing edge rises with a positive value, or with a sense of -1 drops.</summary>
    public RotateTransform AddSurface(string name, Vector3 place, float roll, float sense, Func<Shape> shape) =>
        Root.AddChild(name, place, Quaternion.FromAngles(0f, 0f, roll)).AddModel("Surface", shape)
            .Add(new RotateTransform { valueFactor = sense, minX = -Deflection, maxX = Deflection });

    /// <summary>The same on both wings. The place is the right one's.</summary>
    public RotateTransform[] AddPair(string name, Vector3 place, float dihedral, (float Left, float Right) senses, Func<Shape> shape) =>
        [AddSurface(name, place with { X = -place.X }, -dihedral, senses.Left, shape),
            AddSurface(name, place, dihedral, senses.Right, shape)];

    /// <summary>
    /// Call it once, after the airframe is whole. The aeroplane passed in may already carry tags
    /// and a flare dispenser.
    /// </summary>
    public SceneObject Finish(Aeroplane aeroplane, Seating seating, float viewDistance)
    {
        (aeroplane._aircraftActor, aeroplane._driverSetup) = (Flight, seating.AddTo(Root));
        // Adds to the tags and does not replace them, so the caller's Civilian or Military
        // survives.
        aeroplane._tags |= AimTargetTag.Vehicle | AimTargetTag.Aircraft;
        aeroplane.TPPViewCamera = VehicleTemplate.ChaseCamera(Root, viewDistance, height: 2.5f, pitch: 8f);
        aeroplane.FPPViewCamera = VehicleTemplate.CockpitCamera(Root, seating.Eye);
        // On explosion the engine falls silent and the propeller stops. The constructor set
        // EngineAS, which is why it can be taken as present.
        aeroplane._actionAfterExplosion.Wire(Flight.EngineAS!, static engine => engine.Stop());
        aeroplane._actionAfterExplosion.Wire(Surfaces, static parts => parts.propellersSpeed = 0f);
        VehicleParts.AddFuel(aeroplane, Root, Vector3.Up * 1.5f, blastRadius: 9f);
        return VehicleTemplate.Complete(Root, aeroplane).WithAutopilot().SceneObject;
    }

    /// <summary>
    /// Makes a new model on each call, so that one airframe's tuning cannot leak into another.
    /// These are the common values; the airframes overwrite some afterwards, such as pitchFactor
    /// for the stunt plane and finFactor for the jet.
    /// </summary>
    private static Aircraft FlightModel() => new()
    {
        inertiaTensor = V(4f, 5f, 3f),
        angularDrag = 4f,
        pitchFactor = 22f,
        rollFactor = 17f,
        yawFactor = 15f,
        maxAOA = 20f,
        maxAOAStall = 19f,
        stallLiftFactor = 0.6f,
        finFactor = 25f,
        finMinVel = 0.3f,
        dragFactorAOA = 0.8f,
        minDrag = 0.02f,
        gearBrakeFriction = RollingResistance / 2f,
        groundHeight = 0.5f,
        flaps = [new(0f, 0f, 999f, 0f), new(0.02f, 0.1f, 999f, 11f), new(0.04f, 0.2f, 999f, Deflection)],
        useFuel = false,

        // Any trigger would ruin the engine for good, and there is no mending it.
        allowDamage = false,
        collidingLayerMask = GameLayers.Placement,
        touchSND = ImpactSounds.Rubber[0],
        hitSND = ImpactSounds.Metal[0],
        damageSND = FlyingSounds.RotorSnap,
        gearSND = FlyingSounds.Servo,
        flapsSND = FlyingSounds.Servo,
        stallSND = FlyingSounds.Stall,
        minPitch = 0.55f,
        maxPitch = 1.6f,
    };

    /// <summary>The leg's origin is where it meets the belly, so that it can fold.</summary>
    private SpinTransform AddLeg(SceneObject undercarriage, string name, Vector3 foot)
    {
        const float Radius = AeroplaneModels.WheelRadius;
        // The foot is on the ground, so the hub is one radius above it.
        Vector3 hub = foot + Vector3.Up * Radius;
        WheelCollider wheel = VehicleParts.Suspension(Radius, travel: 0.24f, _mass / 3f, springRate: 12f, grip: 1f);
        (wheel.RollingResistance, wheel.ForceHeight) = (RollingResistance, 0.8f);
        // The collider hangs from the root and not from the leg, so folding the leg does not swing
        // the wheel that carries the weight.
        Root.AddChild("Wheel", hub).Add(wheel);

        // The top sits at 60% of the foot's distance from the middle, so the main legs splay: a
        // foot at 1.3 has its top at 0.78. The nose leg, at zero, stays upright.
        Vector3 top = foot with { X = foot.X * 0.6f, Y = BellyHeight + 0.05f };
        SceneObject leg = undercarriage.AddChild(name, top);
        Shape Fork() => Box(0.03f, 0.38f, 0.09f).At(0.11f, 0.43f, 0).MirrorX() + Box(0.25f, 0.05f, 0.12f).At(0, 0.6f, 0);
        // Drawn in the aeroplane's coordinates, then shifted by -top, because the leg's own origin
        // is up at the hinge.
        leg.AddModel("Strut", () =>
            (Rod(foot + V(0, 0.6f, 0), top, 0.055f).Metal(Palette.Steel) + Fork().At(foot).Metal(Palette.Gunmetal)).At(-top));
        // The drawn tyre is a child of the leg and folds with it. Its factor of zero keeps it
        // still until something sets a speed.
        return leg.AddChild("Hub", hub - top).AddModel("Tyre", AeroplaneModels.Wheel)
            .Add(new SpinTransform { angularSpeed = Vector3.Right, factor = 0f });
    }
}
