/*
 * Puts one motorbike together from a MotorbikeDesign and returns its finished scene object. The
 * root object is made along with the builder, and the Add methods hang components and children on
 * that same root, so a builder is good for one Build only. Build makes the frame and fork first,
 * because the engine sound, the rider's hold and the steering pivot are looked up from them. It
 * then fills in the Bike, adds balance, nitrous, skids and fuel, and completes the template last.
 * Positions come from MotorbikeModels, which keeps the physics and the drawn shapes in step.
 */
namespace Tarnwick.Data.Vehicles;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Behaviours;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Wendleby;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.MotorbikeModels;

/// <summary>Puts together the template of one motorbike.</summary>
internal class MotorbikeBuilder(string name, MotorbikeDesign design)
{
    /// <summary>
    /// Also sets the load on each wheel's suspension and the nitrous force, so those follow a
    /// change here. The inertia in AddFrame and the torques in Kit are separate figures and would
    /// have to be tuned again by hand.
    /// </summary>
    private const float Mass = 220f;

    /// <summary>
    /// Shared by the skid marks of every bike. It has to be transparent, since the trail's colours
    /// run from 0.6 opacity down to none.
    /// </summary>
    private static readonly Material Mark =
        new() { AssetName = "Tyre mark", Blending = Blending.Transparent, IsLit = false, IsTwoSided = true };

    protected readonly SceneObject _root = VehicleTemplate.Root(name, Mass);

    protected MotorbikeDesign Design => design;

    public SceneObject Build()
    {
        // Must come before the Bike is filled in: this adds the engine's SoundSource, which the
        // initialiser below requires from the root.
        Body body = AddFrame();
        SceneObject fork = AddFork();
        // The design is shared by all bikes of its kind, so the seating is copied with this bike's
        // own fork as the thing held. Hands tied to the fork follow it when it steers.
        Seating seating = design.Seating with { Held = fork.Transform };
        // Members are evaluated in the order written, so this is also the order in which the
        // components join the root.
        var bike = new Bike
        {
            _driverSetup = seating.AddTo(_root),
            _engine = [_root.Require<SoundSource>()],
            _tags = AimTargetTag.Vehicle | AimTargetTag.Landcraft | AimTargetTag.Civilian,
            _rigidbody = body,
            _input = _root.Add(new Input_Manager { SelfInputEnabled = false }),
            _controller = _root.Add(Kit(fork)),
            _collisionObserver = _root.Add(new CollisionObserver { collidingLayerMask = GameLayers.Placement, _useCooldown = false }),
            _riderColliders = AddRiderSolid(seating),
            _damageableCore = _root.AddChild("Core").Add(new DamageableCore { _vehicleController = _root.Require<SoundSource>() }),

            // For a player these count twice, as the path follower also eases the controls.
            _controlConfig = Easing(throttleRate: 3f, steerRate: 2.5f),
            _characterKnockOutConfig = KnockOutLimits(),
            _TPPViewCamera = VehicleTemplate.ChaseCamera(_root, distance: 4.2f, height: 1.2f),
            _FPPViewCamera = VehicleTemplate.CockpitCamera(_root, seating.Eye + V(0f, -0.06f, -0.1f), pitch: 19f, fieldOfView: 84f),
        };
        AddBalance();
        AddNitrous();
        AddSkids();
        VehicleParts.AddFuel(bike, _root, Vector3.Up * 0.8f, blastRadius: 4f);
        // Completing comes last, when the parts added above are already on the root.
        return VehicleTemplate.Complete(_root, bike).WithAutopilot().SceneObject;
    }

    protected static BikeControlConfig Easing(float throttleRate, float steerRate) => new()
    {
        InputSteerToLeanScale = 1f,
        ThrottleValueLerpSpeed = throttleRate,
        SteerValueLerpSpeed = steerRate,
        LeanValueForwardLerpSpeed = 4f,
        LeanValueSideLerpSpeed = 4f,
    };

    protected static BikeCharacterKnockOutConfig KnockOutLimits() => new()
    {
        ImpulseThreshold = 8f,
        ImpulseAngleThreshold = 55f,
        CharacterImpulseThreshold = 4f,
        CharacterHeadAngleThreshold = 120f,
    };

    protected Body AddFrame()
    {
        // The inertia is set outright instead of being left to follow from the colliders, so
        // reshaping the solids does not change how readily the bike turns over.
        Body body = _root.Require<Body>();
        (body.Inertia, body.InertiaAxes) = (V(70f, 50f, 25f), Quaternion.Identity);
        (body.LinearDamping, body.AngularDamping) = (0.04f, 5f);
        _root.AddModel("Model", design.Frame).Require<MeshVisual>().AddBlobShadow();
        // Collisions use two plain boxes, not the detailed frame that is drawn.
        MotorbikeModels.Solids().AddSolidsTo(_root);
        // The engine is the one source this class puts on the root itself. Boost and squeal sit on
        // children, so that requiring a SoundSource from the root finds the engine.
        _root.Add(new SoundSource { Clip = design.Engine, Loops = true, PlaysWhenEnabled = true, FarDistance = 50f });
        return body;
    }

    // The fork turns about its own up, so it hangs in a head that is raked back.
    protected SceneObject AddFork()
    {
        // The line from front hub to steering head is (0, 0.62, -0.29), which leans back by about
        // 25 degrees. Moving either point in MotorbikeModels changes the rake with it.
        var rake = Quaternion.FromTo(Vector3.Up, SteeringHead - FrontHub);
        SceneObject fork = _root.AddChild("Steering head", SteeringHead, rake).AddChild("Fork");
        // The fork is modelled in the bike's space. Shifting it by minus the head and then undoing
        // the rake cancels the parent's placing, so the drawn legs end up exactly where they were
        // modelled. The shift has to come before the turn.
        fork.AddModel("Model", () => design.Fork().At(-SteeringHead).Rotate(rake.Inverted));
        return fork;
    }

    /// <summary>
    /// Both wheel lists run rear first, then front, and must keep the same order so that a collider
    /// and its tyre share an index. The front tyre hangs on the fork and turns with it, while both
    /// colliders stay on the root.
    /// </summary>
    protected RB_Controller Kit(SceneObject fork) => new()
    {
        wheelColliders = [AddWheel(RearHub, grip: 2.1f), AddWheel(FrontHub, grip: 1.45f)],
        wheels = [AddTyre(_root, RearHub), AddTyre(fork, FrontHub)],
        forkPivot = fork,

        // Nearer the back, so that leaning can lift the front wheel but not the rear one.
        cog = _root.AddChild("Centre of mass", V(0, 0.5f, -0.12f)).Transform,
        useKmph = true,
        maxSpeed = design.TopSpeedMph,
        maxReverseSpeed = 6f,
        firstGearTorque = 665f,
        topGearTorque = 440f,
        frontBrakeTorque = 520f,

        // Any more locks the unloaded rear wheel, and the bike spins.
        backBrakeTorque = 160f,
        maxSteerAngle = 26f,
        minSteerAngle = 4f,
        speedForMinSteer = 32f,
        LeanSteerAmount = 0.5f,
        minLeanTorque = 0.5f,
        maxLeanTorque = 12f,
        speedForMaxLean = 35f,
        wheelieTorque = 1400f,
        backFlipTorque = 1300f,
        inAirSpinTorque = 300f,
        highPitch = 2.8f,
        _standingDuration = 3f,
        StandingAngleMax = 30f,
        _extraSteerForceVelocityMin = 15f,
        _extraSteerForceVelocityMax = 40f,
        _extraSteerForceRelativeMax = 12f,
        _extraSteerForceCurve = Curve.Linear((0f, 0f), (1f, 1f)),
        _extraBrakeForceEnabled = true,
        _extraBrakeForceVelocityMax = 3f,
        _extraBrakeForceForwardScale = 3f,
        _extraBrakeForceBackScale = 4f,
    };

    private WheelCollider AddWheel(Vector3 hub, float grip)
    {
        // Each wheel bears half the bike, 220 / 2 = 110.
        WheelCollider wheel = VehicleParts.Suspension(WheelRadius, design.SuspensionTravel, Mass / 2f, design.SpringRate, grip);
        wheel.ForceHeight = 0.25f;
        return _root.AddChild("Wheel", hub).Add(wheel);
    }

    /// <summary>
    /// The hub is given in the bike's space, even when the carrier is the raked fork.
    /// </summary>
    private SceneObject AddTyre(SceneObject carrier, Vector3 hub)
    {
        SceneObject tyre = carrier.AddModel("Tyre", design.Wheel);
        tyre.Transform.Position = hub;
        return tyre;
    }

    // Slim enough to lie within the head and the trunk, so that it shields the rider from nothing.
    protected SceneObject AddRiderSolid(Seating seating)
    {
        const float Radius = 0.08f;
        Vector3 head = seating.Eye + Vector3.Back * 0.1f;
        Vector3 spine = head - seating.Hips;
        // The capsule is centred halfway up the spine, and its long axis is turned from upright
        // onto the line from hips to head.
        SceneObject rider = _root.AddChild("Rider", seating.Hips + spine / 2f, Quaternion.FromTo(Vector3.Up, spine));
        rider.Tag = Bike.RiderTag;
        // One radius is added at each end for the round caps: a spine of 0.6 gives a height of 0.6
        // + 0.16 = 0.76.
        rider.Add(new CapsuleCollider { Radius = Radius, Height = spine.Length() + 2f * Radius });
        // Starts switched off; the Bike receives it as its rider collider.
        rider.SetActive(false);
        return rider;
    }

    protected void AddBalance()
    {
        _root.Add<CrashController>();
        _root.Add(new GroundAngle { layerMask = GameLayers.Scenery });
        _root.Add(new AutoLeveling
        {
            autoLevelForce = 24f,
            dotForAutoLevel = 0.005f,
            safeWheelies = true,
            antiLoopStrength = 1.7f,
            maxAngleMultiplier = 2f,
            _standingTorqueScale = 1.5f,
        });
    }

    protected void AddNitrous()
    {
        // Points backwards and about 22 degrees upwards, from the end of the exhaust that Frame
        // draws.
        SceneObject flame = _root.AddChild("Flame", Tailpipe, Quaternion.Looking(V(0, 0.4f, -1f)));
        flame.Add(Aeroplanes.Flame(Palette.Blue, size: 0.35f, speed: 6f));
        flame.SetActive(false);
        // The force is 3.5 * 220 = 770. Tying it to the mass keeps the acceleration the same if
        // the bike is made heavier.
        _root.Add(new NitrousManager
        {
            forwardForce = true,
            nitrousPower = 3.5f * Mass,
            vfx = flame,
            nitrousSFX = _root.AddChild("Boost").Add(new SoundSource { Clip = CarSounds.Boost, Loops = true }),
        });
    }

    protected void AddSkids()
    {
        SceneObject mark = _root.AddChild("Skid mark");
        // Switched off before the trail is added, so the trail never starts on the pattern itself.
        // SkidManager gets only its transform.
        mark.SetActive(false);
        mark.Add(new TrailVisual
        {
            Material = Mark,
            LiesFlat = true,
            Width = 0.13f,
            Lifetime = 14f,
            Spacing = 0.3f,
            StartColor = Palette.Black.WithAlpha(0.6f),
            EndColor = Palette.Black.WithAlpha(0f),
        });
        ParticleEmitter smoke =
            _root.AddChild("Tyre smoke").Add(ParticleEffects.Puffs(Palette.White.WithAlpha(0.3f), count: 0, size: 0.4f));
        // Keeps the smoke from starting as soon as the bike appears.
        smoke.PlaysWhenEnabled = false;
        _root.Add(new SkidManager
        {
            skidTrail = mark.Transform,
            smokePrefab = smoke,
            skidSound = _root.AddChild("Squeal").Add(new SoundSource { Clip = CarSounds.Squeal, Loops = true, Volume = 0.6f }),
            soundStopDelay = 0.15f,
            skidMarkStopDelay = 0.2f,
            SkidTrailRadiusOffset = -0.05f,
        });
    }
}
