/*
 * Defines the parts that make a craft roll, lift, push, cut and bend, each as a catalogue entry
 * with a method that builds it. A builder makes the root with its colliders, tunes the Body,
 * prepares a joint mount and passes them to Complete, which attaches the module. Bladed modules go
 * through Sharpen, which also gives them a cutting edge. Power adds blades and sound to motorised
 * ones. Static initialisers run from top to bottom, so the drives and materials stand above the
 * entries whose builders read them. A module's origin is its mounting point.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Game.WeaponSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Crafts.CraftParts;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Engine.Input.KeyNames;
using CollidersContainer = Game.InteractiveSystem.CollidersContainer;

/// <summary>The working parts of a craft. Their forces suit a craft of a dozen or two parts, at 15 kg each.</summary>
public static class CraftModules
{
    /// <summary>
    /// Sets both the chain's height and the length of the drawn rod, so the two agree. The
    /// description of Piston says a metre in words and has to be changed by hand.
    /// </summary>
    private const float PistonStroke = 1f;

    /// <summary>Rotors and balloons right a craft by turning their own light bodies. A lower limit would swallow most of that.</summary>
    private const float LiftMaxSpin = 30f;

    /// <summary>
    /// Turns forward (+z) to up (+y), for shafts and jets that work along their own z axis.
    /// </summary>
    private static readonly Quaternion Upright = Quaternion.FromAngles(-90f, 0f, 0f);

    /// <summary>Lifts an arm of a dozen parts, but does not force one through the seat, nor throw the craft with quick blows.</summary>
    private static readonly AxisDrive Servo = new(Spring: 60_000f, Damper: 3000f) { MaxStretch = 0.2f };

    /// <summary>Enough give for a kerb, which threw a craft on its back, and too little for one of sixty parts to sit on the ground.</summary>
    private static readonly AxisDrive Suspension = new(Spring: 20_000f, Damper: 250f);

    /// <summary>Less grip than would tip a narrow craft over at full lock.</summary>
    private static readonly PhysicsMaterial Tyre = new() { Friction = 1.5f, FrictionMix = MixRule.Multiply };

    /// <summary>
    /// The id comes from the quick spawn panel's defaults, so the index has to stay matched to the
    /// wheel there. The lambda makes a new MovingWheel for each build, as each wheel needs a
    /// component of its own.
    /// </summary>
    public static ResourceEntity Wheel { get; } = Module(
        UIVehicleBuildingQuickSpawnPanel.DefaultIds[2], "Wheel", $"{Printed("W and S")} turn it, the way its arrow points.",
        () => BuildWheel("Wheel", new MovingWheel(), Palette.Silver));

    public static ResourceEntity SteeringWheel { get; } = Module(
        UIVehicleBuildingQuickSpawnPanel.DefaultIds[3], "Turning wheel",
        $"Drives, and steers with {Printed("A and D")}. Put it at the front.",
        () => BuildWheel("Turning wheel", new TurningWheel { _turnForce = 5f }, Palette.Yellow));

    public static ResourceEntity Hover { get; } =
        Module("a2d64f80b9e3415c8f17c5e0d3b96a24", "Hover", $"{Printed("T")} floats the craft. Put one under each corner.", BuildHover);

    public static ResourceEntity Turbine { get; } =
        Module("f3708c5ad1b6492eb4e92a6c7d05f1b8", "Turbine", $"{Printed("Y")} lights it, and it pushes straight ahead.", BuildTurbine);

    public static ResourceEntity Propeller { get; } = Module(
        "19c5b7e3a08f4d62973be4d1f6a2c850", "Propeller",
        $"{Printed("I")} starts it. It lifts, leans with {Printed("W and S")}, and turns with {Printed("A and D")}.", BuildPropeller);

    public static ResourceEntity Saw { get; } =
        Module("6d2e90f4c8a7431ba5b1073f9e8d4c26", "Saw", $"{Printed("U")} spins it up. Mind your fingers.", BuildSaw);

    public static ResourceEntity Balloon { get; } =
        Module("e48a1c6b35f940d78c60d2b7a9f3e515", "Air balloon", "Carries about six parts.", BuildBalloon);

    public static ResourceEntity Hinge { get; } = Module(
        "83b6f2d9e1c04a57b7a45c8e0f61d3a9", "Turn chain", $"{Printed("G")} swings what is built on it through a right angle.",
        BuildHinge);

    public static ResourceEntity Piston { get; } =
        Module("2f9d47a0c6e5483d91c8b3f5a7e2d064", "Expand chain", $"{Printed("J")} pushes what is built on it a metre out.", BuildPiston);

    /// <summary>
    /// Each read makes a new sequence, but of the same entries, as the properties above are set
    /// only once.
    /// </summary>
    public static IEnumerable<ResourceEntity> All => [Wheel, SteeringWheel, Hover, Turbine, Propeller, Saw, Balloon, Hinge, Piston];

    /// <summary>
    /// The snap point for what is built on a chain: one cell up from the mount, which is also the
    /// height given to the chain's collider, and facing away from it.
    /// </summary>
    private static (Vector3, Vector3) TopFace => (Vector3.Up * PartShapes.Cell, Vector3.Up);

    private static ResourceEntity Module(string id, string name, string description, Func<SceneObject> build) => Catalogue.Entry(
        new ResourceEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.VehicleCraftModule] }, build);

    /// <summary>Holds a module by its mounting point, rigidly unless it may twist.</summary>
    private static ConfigurableJointParameters Mount(AxisFreedom twist = AxisFreedom.Locked) =>
        new()
        {
            _keepSelfAnchor = true,
            _xMotion = AxisFreedom.Locked,
            _yMotion = AxisFreedom.Locked,
            _zMotion = AxisFreedom.Locked,
            _angularXMotion = twist,
            _angularYMotion = AxisFreedom.Locked,
            _angularZMotion = AxisFreedom.Locked,
        };

    /// <summary>
    /// Anchors the module at its own origin and adds it to the root. Callers finish changing the
    /// mount before this call, and get the attached module back.
    /// </summary>
    private static T Complete<T>(SceneObject root, T module, ConfigurableJointParameters mount)
        where T : CraftModule
    {
        (module.ConnectParameters, module.ConnectionAnchor) = (mount, ConnectionAnchor.Zero);
        return EntityTemplate.Complete(root.Add(module));
    }

    private static SceneObject BuildWheel(string name, MovingWheel wheel, Color rim)
    {
        // A ball, as it rolls without the bumps of a faceted rim.
        Vector3 hub = Vector3.Right * ModuleShapes.WheelRadius;
        SceneObject root =
            Root(name, ModuleShapes.Wheel(rim), new SphereCollider { Center = hub, Radius = ModuleShapes.WheelRadius, Material = Tyre });
        root.Require<Body>().AngularDamping = 2.5f;
        root.Require<ContactImpacts>().Surface = Surfaces.Rubber;
        (wheel.AlighAxis, wheel._rotationForce, wheel._landForceMultiplyer) = (Axis.X, 130f, 4f);
        // The wheel spins freely about x. Movement along y and z is freed too, but held by the
        // suspension, so the wheel gives in the plane it rolls in, while the locked x keeps it
        // from sliding along its axle.
        ConfigurableJointParameters mount = Mount(twist: AxisFreedom.Free);
        (mount._yMotion, mount._zMotion) = (AxisFreedom.Free, AxisFreedom.Free);
        mount._yDrive = mount._zDrive = Suspension;
        Complete(root, wheel, mount);

        MeshVisual arrow = ModuleShapes.DirectionArrow.AddAsChild(root, "Direction", hub);
        arrow.CastsShadows = false;
        wheel._clockwiceVisualRoot = arrow.Transform;
        return root;
    }

    private static SceneObject BuildHover()
    {
        SceneObject root = Root("Hover", ModuleShapes.Hover, Solid(0.7f, 0.25f, 0.7f));
        Body body = root.Require<Body>();

        // Its drag acts at its mount, or a slide at full speed would tip the craft.
        (body.CenterOfMass, body.AngularDamping) = (Vector3.Zero, 30f);
        // The grid and the jet both start switched off, so a newly built hover does not lift. The
        // four points lie 0.25 from the middle on each axis, which gives the lift some leverage
        // against a tilt.
        HoverGrid grid = root.Add(new HoverGrid
        {
            IsEnabled = false,
            _body = body,
            _points = [V(0.25f, 0f, 0.25f), V(-0.25f, 0f, 0.25f), V(0.25f, 0f, -0.25f), V(-0.25f, 0f, -0.25f)],
            _groundMask = GameLayers.Scenery,
            _targetHeight = 1.1f,
            _spring = 2400f,
            _damper = 260f,
            _drag = 22f,
            _turnDrag = 45f,
        });
        // A hover is mounted facing down, so its own up points to the ground, and the upright jet
        // blows that way.
        ParticleEmitter wash = AddJet(root, V(0f, 0.25f, 0f), Upright, Palette.Sky, 4f);
        var hover = new SimpleHover { _hoverGrid = grid, _moveForce = 240f, _particles = wash };
        Power(root, hover, ModuleShapes.Fan(0.31f, 7), root.AddChild("Shaft", V(0f, 0.15f, 0f), Upright), CraftSounds.Hover);
        return Complete(root, hover, Mount()).SceneObject;
    }

    private static SceneObject BuildTurbine()
    {
        SceneObject root = Root("Turbine", ModuleShapes.Turbine, Solid(0.5f, 0.65f, 0.9f));
        // Half a turn about y aims the jet to the rear, against the push.
        ParticleEmitter flame = AddJet(root, V(0f, 0.38f, -0.55f), Quaternion.FromAngles(0f, 180f, 0f), Palette.Orange, 9f);

        // It pushes at its mount, or it would lift the rear wheels, and a car would spin round or fall over in a turn.
        var turbine = new SimpleTurbine { _force = 70f, _forcePosition = root.Transform, _particles = flame };
        Power(root, turbine, ModuleShapes.Fan(0.21f, 10), root.AddChild("Shaft", V(0f, 0.38f, 0.33f)), CraftSounds.Turbine);
        return Complete(root, turbine, Mount()).SceneObject;
    }

    private static SceneObject BuildPropeller()
    {
        // One flat box stands for the whole sweep of the blades, from 0.64 to 0.72 above the
        // mount. It is separate from the rotor, so it does not turn with it.
        var disc = new BoxCollider { Center = Vector3.Up * 0.68f, Size = V(1.4f, 0.08f, 1.4f) };
        SceneObject root = Root("Propeller", ModuleShapes.PropellerMast, Solid(0.36f, 0.62f, 0.36f), disc);
        // The layer is set after Root, which is what gives the collider its SceneObject.
        disc.SceneObject.Layer = GameLayers.Blades;
        SceneObject rotor = root.AddChild("Rotor", disc.Center, Upright);
        var propeller = new SimplePropeller
        {
            _mainRotor = rotor.Transform,
            _force = 90f,
            _drag = 5f,
            _inputDrag = 3f,
            _rotateForce = -1.2f,
        };

        // Its drag acts at deck height, or it would tip the craft.
        Body body = root.Require<Body>();
        (body.CenterOfMass, body.AngularDamping, body.MaxSpin) = (Vector3.Zero, 5f, LiftMaxSpin);
        // The rotor serves as the shaft. Power hangs the blades on a child of it, so their spin
        // leaves the rotor's own transform, which the module holds, alone.
        Power(root, propeller, ModuleShapes.PropellerBlades, rotor, CraftSounds.Propeller);
        return Sharpen(root, propeller, disc, damage: 20f);
    }

    private static SceneObject BuildSaw()
    {
        // Smaller than a wheel, or a saw on a craft's nose would plough the ground and hold the craft back.
        var blade = new BoxCollider { Center = Vector3.Up * 0.75f, Size = V(0.12f, 2f * ModuleShapes.SawRadius, 0.7f) };
        SceneObject root = Root("Saw", ModuleShapes.SawFork, Solid(0.26f, 0.24f, 0.26f), blade);
        ParticleEmitter sparks = ParticleEffects.Embers(0, speed: 5f, size: 0.02f, spread: 15f);
        (sparks.Loops, sparks.PerSecond, sparks.Duration, sparks.PlaysWhenEnabled) = (true, 25f, 1f, false);
        var saw = new CircularSaw { _particles = root.AddChild("Sparks", blade.Center + Vector3.Up * ModuleShapes.SawRadius).Add(sparks) };
        // A quarter turn about y lays the axle along x, so the drawn blade lies in the same plane
        // as its collider, which is only 0.12 thick in x.
        Power(root, saw, ModuleShapes.SawBlade, root.AddChild("Shaft", blade.Center, Quaternion.FromAngles(0f, 90f, 0f)),
            BuildingSounds.Saw);
        return Sharpen(root, saw, blade, damage: 35f);
    }

    private static SceneObject BuildBalloon()
    {
        var envelope = new SphereCollider { Center = Vector3.Up * ModuleShapes.BalloonHeight, Radius = ModuleShapes.BalloonRadius };
        SceneObject root = Root("Air balloon", ModuleShapes.Balloon, envelope);
        // A 15 kg part weighs about 147 N, so 1050 N holds up about seven of them. One is the
        // balloon itself, which leaves the six in its description.
        root.Add(new SteadyForce { Force = Vector3.Up * 1050f });

        // Both its lift and its drag act at its mount, or they would tip the craft.
        Body body = root.Require<Body>();
        (body.CenterOfMass, body.LinearDamping, body.MaxSpin) = (Vector3.Zero, 6f, LiftMaxSpin);
        root.Require<ContactImpacts>().Surface = Surfaces.Rubber;
        return Complete(root, new AirBalloon { FixedWeight = true }, Mount()).SceneObject;
    }

    private static SceneObject BuildHinge()
    {
        SceneObject root = Root("Turn chain", ModuleShapes.HingeArm, Solid(0.44f, PartShapes.Cell, 0.44f));
        ConfigurableJointParameters mount = Mount(twist: AxisFreedom.Free);
        // The twist is free, so this drive is what holds the arm at its angle.
        mount._angularXDrive = Servo;
        var chain = new TurnChain { _axis = Axis.X, _modelRoot = ModuleShapes.HingeBracket.AddAsChild(root, "Bracket").Transform };
        return WithSnapPoints(Complete(root, chain, mount), TopFace);
    }

    private static SceneObject BuildPiston()
    {
        SceneObject root = Root("Expand chain", ModuleShapes.PistonBarrel, Solid(0.44f, PartShapes.Cell, 0.44f));
        ConfigurableJointParameters mount = Mount();
        (mount._yMotion, mount._yDrive) = (AxisFreedom.Free, Servo);
        ExpandChain chain = Complete(root, new ExpandChain { _height = PistonStroke }, mount);
        chain._modelRoot = ModuleShapes.PistonRod(PistonStroke).AddAsChild(root, "Rod").Transform;
        // The rod is modelled at full stroke and flattened to height 0, so it starts out of sight.
        // A y scale of 0.5 would show half a metre of it, and 1 the whole.
        chain._modelRoot.LocalScale = V(1f, 0f, 1f);
        return WithSnapPoints(chain, TopFace);
    }

    /// <summary>
    /// Fills in the module's fields but does not attach it; that is left to Complete. The shaft's
    /// facing decides the plane of the blades, which spin about its z axis. A full turn in 0.22
    /// seconds is about 4.5 turns a second.
    /// </summary>
    internal static void Power(SceneObject root, PoweredModule module, Shape blades, SceneObject shaft, SoundClip sound)
    {
        module._bladeRotator = blades.AddAsChild(shaft, "Blades").SceneObject.Add(new SimpleRotator { _fullRotateTime = 0.22f });
        module._audio = root.Add(new SoundSource { Clip = sound, Loops = true, Volume = 0.22f, NearDistance = 5f, FarDistance = 60f });
    }

    /// <summary>
    /// A particle lives 0.2 seconds at most, so no more than about 160 × 0.2 = 32 are alive at
    /// once. At speed 9 the turbine's flame reaches about 1.8 out, and at speed 4 the hover's wash
    /// about 0.8.
    /// </summary>
    private static ParticleEmitter AddJet(SceneObject root, Vector3 place, Quaternion facing, Color color, float speed) =>
        root.AddChild("Jet", place, facing).Add(new ParticleEmitter
        {
            Material = ParticleMaterials.Fire,
            PlaysWhenEnabled = false,
            Loops = true,
            PerSecond = 160,
            ColorOverLife = new Gradient((0f, Palette.Lamp), (0.3f, color), (1f, color.WithAlpha(0f))),
            Size = (0.4f, 0.55f),
            Growth = 0.4f,
            Speed = speed,
            Lifetime = (0.12f, 0.2f),
        });

    /// <summary>
    /// Complete comes first, as it puts the module on the root; the edge and the entry in
    /// Interactives are then added to an attached module.
    /// </summary>
    private static SceneObject Sharpen(SceneObject root, BladedModule module, Collider blade, float damage)
    {
        Complete(root, module, Mount());
        GiveEdge(root, module, blade, damage);
        EntityTemplate.CapabilitiesOf(module).Interactives.Add(module);
        return root;
    }

    /// <summary>
    /// The container goes on the blade's SceneObject and gathers its colliders from there, while
    /// the observer sits on the root beside the Body. The observer takes in all layers and has no
    /// cooldown, so repeated contacts are not held back.
    /// </summary>
    internal static void GiveEdge(SceneObject root, BladedModule module, Collider blade, float damage)
    {
        module._hitColliders = blade.SceneObject.Add<CollidersContainer>();
        module._hitColliders.TryFindColliders();
        module._collisionObserver = root.Add(new CollisionObserver { collidingLayerMask = LayerMask.All, _useCooldown = false });
        // A hit slackens a ragdoll, deals damage, paints a wound, cuts things loose and plays the
        // blade effect. Only the damage depends on the caller: 20 for the propeller and 35 for the
        // saw.
        module.Reactors =
        [
            new RelaxRagdoll { _layerMask = LayerMask.Of(Layers.Character, Layers.Player) | GameLayers.Bones },
            new DealDamage { _damageParameters = new DamageParameters { _damageCount = damage } },
            new PaintDecal { _decalsByMaterial = Bullet.Wounds(radius: 0.06f, length: 0.25f) },
            new Detach { _detachType = DetachType.Cut },
            new PlayEffect { _impactTagMask = ImpactKind.Blade },
        ];
    }
}
