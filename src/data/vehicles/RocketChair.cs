/*
 * Builds the rocket chair, a vehicle whose Seat component drives a single body on four castors.
 * Build makes the root, adds model, bottles and solids, then the castors, and last the Seat, whose
 * initializer creates the driver's markers, cameras, core and ground ray as it goes. AddCastor
 * joins a wheel collider, a visible ball and a solid that takes over when the ball comes off. The
 * shapes at the end share their measures with Seating and the castor places, partly through
 * constants and partly by equal numbers, so these have to be changed together.
 */
namespace Tarnwick.Data.Vehicles;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The drivable seat: a racing chair on four ball castors, with two bottles of compressed air strapped to its back.</summary>
public static class RocketChair
{
    private const float Mass = 90f;
    private const float CastorRadius = 0.1f;
    private const float Travel = 0.1f;

    /// <summary>A crash at full speed takes 3 from the castors in front, and 0.6 from the core.</summary>
    private const float CastorHealth = 15f, CoreHealth = 6f;

    /// <summary>
    /// The ankle is 0.11, 0.19 and 0.67 m from the hips along the three axes, about 0.71 m in all
    /// and within the 0.8 m a leg can reach. Recline also tilts the backrest in Upholstery.
    /// </summary>
    private static readonly Seating Seating = new(V(0, 0.52f, -0.12f), V(0.345f, 0.76f, 0.13f), V(0.11f, 0.33f, 0.55f), V(-1f, 0.1f, 0))
    {
        Recline = 12f,
        FootAngles = V(-30f, 0, 0),
    };

    public static VehicleEntity Entry { get; } = Catalogue.Entry(
        new VehicleEntity
        {
            ID = "7d1f0b6ac35e4e92a8c4f3d2b9e05a17",
            Name = "Rocket chair",
            Description = "It scoots, it jumps, and it has a belt for a reason.",
            ResourceTags = [ResourceTag.Vehicle],
        },
        Build);

    /// <summary>
    /// Made at first use and then kept, so later chairs share one model.
    /// </summary>
    private static Model Chair => field ??= (Upholstery() + Frame()).ToModel("Rocket chair");

    private static Model Castor => field ??= Sphere(CastorRadius).Gloss(Orange).ToModel("Castor");

    private static SceneObject Build()
    {
        SceneObject root = VehicleTemplate.Root("Rocket chair", Mass);
        Body body = root.Require<Body>();
        (body.LinearDamping, body.AngularDamping) = (0.45f, 3.5f);
        Chair.AddTo(root.AddChild("Model")).AddBlobShadow();
        // Kept apart from the chair's model because the Seat lists it among the objects destroyed
        // with the vehicle.
        SceneObject bottles = root.AddModel("Bottles", Bottles);

        // High enough for a kerb, and low enough for the castors to find the ground when a chair is restored where one without them lay.
        (Box(0.66f, 0.31f, 1.3f).At(0, 0.3f, 0.05f) + Box(0.5f, 0.85f, 0.2f).At(0, 0.88f, -0.42f)).AddSolidsTo(root);

        // One source serves all four castors, which play their detach sound through it.
        SoundSource knocks = root.AddChild("Knocks").Add<SoundSource>();
        // Mounted one radius up, so the balls touch the ground at height 0. Frame puts its domes
        // over these same places.
        foreach ((float x, float z) in new[] { (-0.46f, 0.5f), (0.46f, 0.5f), (-0.46f, -0.5f), (0.46f, -0.5f) })
            AddCastor(root.AddChild("Castor", V(x, CastorRadius, z)), knocks);

        // Seating.AddTo expects a root at the origin, as it is here. The ground ray starts at
        // 0.14, just under the lower box, whose underside is at 0.3 - 0.155 = 0.145, so it does
        // not begin inside the chair's own solid.
        return VehicleTemplate.Complete(root, new Seat
        {
            _driverSetup = Seating.AddTo(root),
            _tags = AimTargetTag.Vehicle | AimTargetTag.Landcraft,
            _TPPViewCamera = VehicleTemplate.ChaseCamera(root, distance: 3.8f, height: 1f),
            _FPPViewCamera = VehicleTemplate.CockpitCamera(root, Seating.Eye, pitch: 19f, fieldOfView: 84f),
            _rigidbody = body,
            _damageableCore = AddCore(root),
            _destroyWithSelfObjects = [bottles],
            _centerOfMass = root.AddChild("Centre of mass", V(0, 0.22f, 0)).Transform,
            _collisionObserver = root.Add(new CollisionObserver { collidingLayerMask = GameLayers.Placement, _useCooldown = false }),
            _characterKnockOutConfig = new BikeCharacterKnockOutConfig { ImpulseThreshold = 7f, ImpulseAngleThreshold = 55f },
            _groundLayerMask = GameLayers.Placement,
            _groundRaycastOrigin = root.AddChild("Ground ray", V(0, 0.14f, 0), Quaternion.Looking(Vector3.Down)).Transform,
            _turnTorque = 11f,
            _jumpForce = 7f,
            _upsideThreshold = 0.5f,
            _flipTorque = 9f,
        }).SceneObject;
    }

    /// <summary>Blows bend the castors and in the end burst the bottles. The frame is too stout to dent.</summary>
    private static DamageableCore AddCore(SceneObject root)
    {
        SceneObject heart = root.AddChild("Core", Seating.Hips);
        // With 6 health and 0.6 lost in a crash at full speed, the core outlasts ten or so, twice
        // as many as a front castor. The deformer sits on the root but is centred on the core.
        DamageableCore core = heart.Add(new DamageableCore
        {
            _deformer = root.Add(new VehicleDeformer { Center = heart.Transform, DeformMultiplier = 0f }),
            _explosionSource = heart.Add(new SoundSource { Clip = BlastSounds.Boom, Pitch = 1.6f }),
            Health = CoreHealth,
        });
        heart.Add<ExplodesWithCore>();
        return core;
    }

    private static void AddCastor(SceneObject mount, SoundSource knocks)
    {
        // Spring and damper are multiples of the chair's mass, here 6300 and 360, so a heavier
        // chair gets a stiffer ride to match. The centre is raised by half the travel.
        WheelCollider collider = mount.Add(new WheelCollider
        {
            Center = Vector3.Up * (Travel / 2f),
            Radius = CastorRadius,
            Mass = 2f,
            SuspensionDistance = Travel,
            Spring = Mass * 70f,
            Damper = Mass * 4f,
            ForceHeight = 0.2f,
            SpinDamping = 0.005f,
            RollingResistance = VehicleParts.RollingResistance,
            SidewaysFriction = new FrictionCurve(0.3f, 0.24f, 0.7f, 0.22f),
        });
        // The ball hangs on an object of its own, which the Wheel can move and, once detached, put
        // under the solid without touching the wheel collider.
        SceneObject view = mount.AddChild("View");
        Castor.AddTo(view.AddChild("Ball"));

        // A trigger while it is fitted, so that it does not drag. Shots pass through triggers, and meet the target instead.
        SceneObject solid = mount.AddChild("Solid");
        solid.Add(new SphereCollider { Radius = CastorRadius, IsTrigger = true });
        CollidersContainer colliders = solid.Add<CollidersContainer>();
        // Has to run while the trigger sphere is the only collider here. After the next step, the
        // target's sphere could be gathered as well.
        colliders.TryFindColliders();
        // This sphere is what shots hit. Its DamageSender is the one given to the Wheel, which
        // ties the hits to this castor.
        SceneObject target = solid.AddChild("Target");
        target.Layer = Layers.Intangible;
        target.Add(new SphereCollider { Radius = CastorRadius });

        // Bursting shrinks the collider's radius to 0.05 and scales the solid by half, so the two
        // still agree. The blast is harmless, for show and sound. The health of 20 is the Wheel's
        // own, apart from CastorHealth.
        Wheel wheel = solid.Add(new Wheel
        {
            _physicalRoot = solid.Transform,
            _visualRoot = view.Transform,
            _visualParentAfterDetach = solid.Transform,
            _wheelCollider = collider,
            _wheelColliders = colliders,
            _damageSenders = [target.Add<DamageSender>()],
            _detachSource = knocks,
            _detachClip = ImpactSounds.Plastic[0],
            _explosion = new Blast(0.6f) { IsHarmful = false }.At(solid),
            _wheelColliderRadiusAfterExploded = CastorRadius / 2f,
            _wheelCollidersScaleAfterExploded = new Vector3(0.5f),
            _health = 20,
            _mass = 2f,
        });
        // Crashes count against this health: at 3 each, a front castor's 15 is used up after five
        // at full speed.
        mount.Add(new DamageableWheel { WheelView = view.Transform, Wheel = wheel, Health = CastorHealth });
        mount.Add(new DiskParticles
        {
            _wheel = wheel,
            _wheelCollider = collider,
            _diskParticles = mount.AddChild("Dust", Vector3.Down * CastorRadius).Add(CastorDust()),
            _frisctionSource =
                mount.Add(new SoundSource { Clip = CarSounds.RollOnGravel, Loops = true, Volume = 0.15f, NearDistance = 2f }),
        });
    }

    /// <summary>
    /// Does not play by itself, so DiskParticles has to start it. PerMetre ties the puffs to the
    /// distance covered, one in about 0.67 m.
    /// </summary>
    private static ParticleEmitter CastorDust() => new()
    {
        Material = ParticleMaterials.Smoke,
        PlaysWhenEnabled = false,
        Loops = true,
        PerMetre = 1.5f,
        Color = White.WithAlpha(0.3f),
        ColorOverLife = Gradient.Between(Color.White, Color.White.WithAlpha(0f)),
        Size = 0.12f,
        Growth = 3f,
        Speed = 0.2f,
        Lifetime = 0.4f,
    };

    /// <summary>
    /// The back is shaped upright about its lower edge, then tilted by the driver's Recline, and
    /// only then moved to the rear of the cushion. Moved first, it would swing about the origin
    /// instead.
    /// </summary>
    private static Shape Upholstery()
    {
        Shape back = Box(0.46f, 0.66f, 0.1f, 0.04f).At(0, 0.33f, 0).Matte(Charcoal)
                     + Box(0.07f, 0.56f, 0.18f, 0.03f).At(0.24f, 0.3f, 0.04f).MirrorX().Gloss(Red)
                     + Box(0.28f, 0.22f, 0.1f, 0.04f).At(0, 0.77f, 0).Gloss(Red)
                     + Box(0.05f, 0.6f, 0.012f).At(0.1f, 0.34f, 0.054f).MirrorX().Matte(Yellow);
        // The cushion's top is at 0.38 + 0.05 = 0.43, which leaves the hips 0.09 m above it.
        return Box(0.46f, 0.1f, 0.52f, 0.04f).At(0, 0.38f, -0.04f).Matte(Charcoal)
               + Box(0.07f, 0.16f, 0.52f, 0.03f).At(0.25f, 0.42f, -0.04f).MirrorX().Gloss(Red)
               + back.Rotate(-Seating.Recline, 0, 0).At(0, 0.4f, -0.29f);
    }

    /// <summary>
    /// Modelled for one side and mirrored. The footrest's 30 degrees match FootAngles, and the
    /// grips at 0.75 lie close to Seating's wrists, so a change to the pose has to be made here
    /// too.
    /// </summary>
    private static Shape Frame() =>
        (Tube(Curved([V(0.46f, 0.2f, -0.5f), V(0.24f, 0.3f, -0.3f), V(0.24f, 0.3f, 0.25f), V(0.46f, 0.2f, 0.5f)]), 0.028f)
         + Dome(0.11f).At(0.46f, 0.13f, 0.5f).MirrorZ()
         + Tube(Curved([V(0.27f, 0.3f, -0.25f), V(0.31f, 0.68f, -0.25f), V(0.31f, 0.68f, 0.22f)]), 0.02f)).MirrorX().Metal(Steel)
        + Rod(V(-0.46f, 0.21f, 0.5f), V(0.46f, 0.21f, 0.5f), 0.025f).MirrorZ().Metal(Steel)
        + Box(0.42f, 0.025f, 0.28f).Rotate(-30, 0, 0).At(0, 0.27f, 0.64f).Metal(Gunmetal)
        + Capsule(0.022f, 0.16f).At(0.3f, 0.75f, 0.22f).MirrorX().Matte(Rubber);

    /// <summary>
    /// A bottle stands along Y with its nozzle below, so the tilt of 62 degrees turns the nozzle
    /// backwards and slightly down. At 0.13 from the middle, with collars of 0.104, the pair keeps
    /// a gap of about 0.05.
    /// </summary>
    private static Shape Bottles() =>
        (Capsule(0.1f, 0.62f).Gloss(Yellow) + Cylinder(0.104f, 0.05f).Row(2, 0, 0.24f, 0).Matte(Charcoal)
         + Cone(0.09f, 0.14f, topRadius: 0.04f).At(0, -0.36f, 0).Metal(Steel)).Rotate(62, 0, 0).At(0.13f, 0.55f, -0.66f).MirrorX();
}
