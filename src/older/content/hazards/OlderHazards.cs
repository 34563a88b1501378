/*
 * Declares the catalogue entries for the traps and machines and builds the simpler ones. An entry
 * holds its identity and a delegate, and the entity is made by running that delegate; Register
 * hands the whole list to OlderCatalogue. The builders follow one pattern: make the base entity,
 * often through Fixture, then add sensors, sounds and the behaviour component to its root.
 * AddBoxSensor and AddSensor supply the detection, with Victims as the shared filter. The builders
 * depend on HazardShapes for sizes and on HazardSounds for drones.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Shapes;
using ResourceEntity = Game.Older.ResourceEntity;

/// <summary>The traps and machines of the older catalogue.</summary>
public static partial class OlderHazards
{
    private const float FixtureMass = 200f;

    /// <summary>
    /// Read by the sensors and by the spikes' collision filter, so a change here alters what all of
    /// those hazards notice. The black hole widens it for its own pull.
    /// </summary>
    private static readonly LayerMask Victims = GameLayers.Things | GameLayers.Bones;

    public static ResourceEntity JumpPad { get; } = Trap("b4e17a06c93d4f52a81e5d7c20f6b398", "Jump pad", BuildJumpPad);

    /// <summary>
    /// Walkway and Booster share one builder and differ only in arrow colour and strength, 10
    /// against 45.
    /// </summary>
    public static ResourceEntity Walkway { get; } =
        Trap("2f90c5d8e7a14b63b05c8e1a4d79f326", "Moving walkway", name => BuildPushPad(name, Palette.Lime, strength: 10f));

    public static ResourceEntity Booster { get; } =
        Trap("8d36f1b2a05e47c9937a6c4e1b0d58f2", "Booster", name => BuildPushPad(name, Palette.Orange, strength: 45f));

    public static ResourceEntity LaserGate { get; } = Trap("61ac48e9f3b74d05bc29e7d5a8031f64", "Laser gate", BuildLaserGate);

    public static ResourceEntity Spikes { get; } = Trap("d7052b9c4e6f41a8a3f61c08b95e72d4", "Spikes", BuildSpikes);

    public static ResourceEntity Spinner { get; } = Trap("39e8d4a71c2b4605875fb3e96a0c1d27", "Boxing spinner", BuildSpinner);

    public static ResourceEntity BigMagnet { get; } = Trap("fa5b7063d81c49e2b6d40a9f3c27e815", "Big magnet", BuildBigMagnet);

    public static ResourceEntity BlackHole { get; } = Trap("0c73e9f5b6284ad19e85d2b7f14a603c", "Black hole", BuildBlackHole);

    public static ResourceEntity Tornado { get; } = Trap("95d1a6c3072e4b8fa4c97e60d3b5f281", "Tornado", BuildTornado);

    public static ResourceEntity Crane { get; } = Machine("4e2c80b7f9a5436d81b3f5a6c7e9d042", "Tower crane", CraneTemplate.Build);

    public static ResourceEntity Dodgem { get; } = Machine("c18f5e34a7d0429bb762094d8e3fa5c6", "Dodgem", BuildDodgem);

    public static ResourceEntity Coil { get; } = Machine("7b49d0e2638f4c71905ea1c5f2d8b437", "Magnetic coil", BuildCoil);

    public static ResourceEntity PaintSprayer { get; } = Machine("e6a3917d5b0c48f4ad28c3f70e5b6914", "Paint sprayer", BuildPaintSprayer);

    /// <summary>
    /// Register passes on nothing but this list, so a new entry must be added here as well as
    /// declared. Each read makes a new sequence of the same entries.
    /// </summary>
    public static IEnumerable<ResourceEntity> All =>
        [JumpPad, Walkway, Booster, LaserGate, Spikes, Spinner, BigMagnet, BlackHole, Tornado, Crane, Dodgem, Coil, PaintSprayer];

    public static void Register() => OlderCatalogue.Register(All);

    /// <summary>Finds the things and the limbs in a box, in every frame.</summary>
    internal static AreaSensor AddBoxSensor(SceneObject root, Vector3 center, Vector3 size)
    {
        // Starts from the round sensor and turns it into a box. Callers give full sizes, which are
        // halved here: a width of 1.7 becomes a half extent of 0.85.
        AreaSensor sensor = AddSensor(root, center);
        (sensor.Shape, sensor.HalfExtents) = (AreaShape.Box, size / 2f);
        return sensor;
    }

    /// <summary>
    /// Ignoring the root keeps a hazard from detecting its own body. Each call adds another child,
    /// so one entity can carry several sensors, and callers may change shape and interval on the
    /// returned one.
    /// </summary>
    internal static AreaSensor AddSensor(SceneObject root, Vector3 center, float radius = 1f) =>
        root.AddChild("Sensor", center).Add(new AreaSensor
        {
            Radius = radius,
            DetectsLayers = Victims,
            DetectsTriggers = false,
            RequiresBody = true,
            PulseInterval = 0f,
            Ignored = [root.Transform],
        });

    /// <summary>
    /// For hazards that stay where they are put. The solids are given apart from the model, so
    /// collision can be simpler than what is seen.
    /// </summary>
    internal static InteractableObject Fixture(string name, Shape shape, Solids solids) =>
        new EntityTemplate(name, shape) { IsFixed = true, Mass = FixtureMass, Surface = Surfaces.Metal, Solids = solids }.BuildOlder();

    private static ResourceEntity Trap(string id, string name, Func<string, InteractableObject> build) =>
        Entry(id, name, EntityType.Trap, build);

    private static ResourceEntity Machine(string id, string name, Func<string, InteractableObject> build) =>
        Entry(id, name, EntityType.Mechanism, build);

    /// <summary>
    /// The delegate captures the name and leaves the building to the catalogue; no scene object is
    /// made here.
    /// </summary>
    private static ResourceEntity Entry(string id, string name, EntityType type, Func<string, InteractableObject> build) =>
        OlderCatalogue.Entry(new ResourceEntity { ID = id, ResourceName = name, EntityType = type }, () => build(name).SceneObject);

    /// <summary>
    /// The sensor covers heights 0.2 to 0.5, just above the pad. Only the model child is handed
    /// over for the visual punch, so the root and its sensor need not move with it. The lookup
    /// relies on the template naming that child ModelName.
    /// </summary>
    private static InteractableObject BuildJumpPad(string name)
    {
        InteractableObject pad = Fixture(name, TrapShapes.JumpPad, Solids.Hull);
        SceneObject root = pad.SceneObject;
        root.Add(new Game.Older.JumpPad
        {
            _sensor = AddBoxSensor(root, V(0, 0.35f, 0), V(1.7f, 0.3f, 1.7f)),
            _audioSource = root.Add(new SoundSource { Clip = BuildingSounds.Spring }),
            _pushVisualRoot = root.Transform.Find(EntityTemplate.ModelName)!,
            _forceScale = 13f,
            _visualPunchForce = Vector3.Up * 0.2f,
            _visualPunchDuration = 0.4f,
        });
        return pad;
    }

    private static InteractableObject BuildPushPad(string name, Color arrows, float strength)
    {
        // One flat box stands in for belt, stripes and arrows, so that things slide along without
        // catching on raised edges. The sensor above it reaches from 0.05 to 0.95.
        InteractableObject pad = Fixture(name, HazardShapes.Belt(arrows), Solids.Of(Box(2.3f, 0.08f, 6f).Grounded()));
        SceneObject root = pad.SceneObject;
        root.Add(new PushPad { _sensor = AddBoxSensor(root, V(0, 0.5f, 0), V(2f, 0.9f, 6f)), _forceScale = strength });
        root.AddDrone(HazardSounds.Motor, volume: 0.12f, reach: 12f);
        return pad;
    }

    /// <summary>
    /// The component is both the entity's behaviour and the target of its toggle. Its sensor is a
    /// thin sheet, 3.8 wide and 0.15 deep, that fills the opening between the posts. Only the frame
    /// is solid, so bodies can pass through the beams and be sensed.
    /// </summary>
    private static InteractableObject BuildLaserGate(string name)
    {
        const float Half = HazardShapes.GateHalfWidth;
        InteractableObject entity = Fixture(name, HazardShapes.LaserGate, Solids.Of(HazardShapes.LaserFrame));
        SceneObject root = entity.SceneObject;
        global::LaserGate gate = root.Add(new global::LaserGate
        {
            _sensor = AddBoxSensor(root, V(0, 1.5f, 0), V(Half * 2f, 2.5f, 0.15f)),
            _lasers = [.. HazardShapes.BeamHeights.Select(AddBeam)],
            _force = 60f,
            _damage = new DamageParameters { _damageCount = 50f, _damageType = DamageType.Cut },
        });
        root.AddDrone(HazardSounds.Hum, volume: 0.2f, reach: 14f);
        return entity.With(gate).Offering(new ToggleAction { _toggle = gate });

        // Called once per entry of BeamHeights. The points are local to the beam's object, so the
        // beam follows the gate when it is moved or turned.
        LineVisual AddBeam(float height) => root.AddChild("Beam", Vector3.Up * height).Add(new LineVisual
        {
            IsLocal = true,
            Points = [Vector3.Left * Half, Vector3.Right * Half],
            Width = 0.045f,
            StartColor = Palette.Red,
            EndColor = Palette.Red,
        });
    }

    private static InteractableObject BuildSpikes(string name)
    {
        // The solid ends at 0.3 while the cones reach 0.42 + 0.3 = 0.72, so a body that lands
        // sinks 0.42 deep onto the spikes. The tread sensor spans 0.15 to 0.45 and thus straddles
        // the solid's top; raising one means raising the other.
        InteractableObject bed = Fixture(name, HazardShapes.SpikeBed, Solids.Of(Box(2f, 0.3f, 2f).Grounded()));
        SceneObject root = bed.SceneObject;
        root.Add(new Spike
        {
            _selfRigidbody = bed.Rigidbody!,
            _collisionProvider = root.Add(new AdvancedCollisionSender { collidingLayerMask = Victims, _useCooldown = false }),
            _treadSensor = AddBoxSensor(root, Vector3.Up * 0.3f, new Vector3(2f, 0.3f, 2f)),
            _configurableJointParameters = new ConfigurableJointParameters { _breakForce = 30000f },
        });
        return bed;
    }

    private static InteractableObject BuildSpinner(string name)
    {
        // The solid is only 0.8 high although the drawn post reaches 1.2. The arms' box spans
        // 0.925 to 1.275, so a full-height solid would be touched by it all the time.
        InteractableObject spinner = Fixture(name, HazardShapes.SpinnerPost, Solids.Of(Cylinder(0.25f, 0.8f).Grounded()));
        SceneObject root = spinner.SceneObject;
        MeshVisual looks = HazardShapes.SpinnerArms.AddAsChild(root, "Arms", Vector3.Up * HazardShapes.SpinnerHeight);
        // The arms are added after the template was built, so their renderer has to be listed with
        // the entity by hand.
        spinner.MeshRenderersContainers[0].Add(looks);

        // A body of their own, which is clear of the ground and the post: a weapon strikes whatever its body touches.
        SceneObject arms = looks.SceneObject;
        arms.Layer = Layers.PhysicalObject;
        Body body = arms.Add(new Body { IsKinematic = true });
        arms.Add(new Turnstile { _rigidbody = body, _degreesPerSecond = 220f });
        // Dividing by the time step turns 120 into a force that delivers this impulse within a
        // single step; at a step of 0.02 it would be 6000.
        var gloves = new MeleeWeapon
        {
            _rigidbody = body,
            _hitCollider = arms.Add(new BoxCollider { Size = V(HazardShapes.SpinnerReach * 2f, 0.35f, 0.35f) }),
            Reactors =
            [
                new JoltMuscle { _unpin = 500f, _force = 120f / Clock.DefaultStep },
                MeleeWeapons.Hurt(15, DamageType.Hit),
                new PlayEffect { _impactTagMask = ImpactKind.Blunt },
            ],
        };
        // At 220 degrees a second a turn takes 1.64 seconds, and with two gloves one comes by
        // every 0.82. The cooldown of 0.4 is shorter, so it stops repeated hits from one pass but
        // lets the next glove strike.
        root.Add(new Hitter { _interactableObject = spinner, _cooldown = 0.4f });
        root.AddDrone(HazardSounds.Motor, volume: 0.12f, reach: 12f);
        return spinner.With(gloves);
    }

    /// <summary>
    /// Unlike the fixtures this one is not fixed, so it can be moved despite its mass of 900. The
    /// sensor keeps the round shape of AddSensor, with radius 6 around a point 1 above the ground.
    /// </summary>
    private static InteractableObject BuildBigMagnet(string name)
    {
        InteractableObject magnet = new EntityTemplate(name, HazardShapes.Horseshoe) { Mass = 900f, Surface = Surfaces.Metal }.BuildOlder();
        SceneObject root = magnet.SceneObject;

        // What it holds presses into it all the time, and must not be shot out again.
        root.Add(new RigidbodyCollisionSettings { _rigidbody = magnet.Rigidbody!, _maxDepenetrationVelocity = 1f });
        root.AddDrone(HazardSounds.Hum, volume: 0.3f, reach: 16f);
        return magnet.With(root.Add(new global::BigMagnet { _sensor = AddSensor(root, Vector3.Up, 6f), _minForce = 4f, _maxForce = 9f }));
    }
}
