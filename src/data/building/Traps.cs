/*
 * Assembles the traps of the build tool from the shapes, sounds and components defined elsewhere.
 * Each entry gives the catalogue a delegate to one of the Build methods, which makes a
 * PieceTemplate and passes its Build a callback. By the time that runs, the root, model and
 * colliders exist, and the callback adds sensors, moving parts and effects under the intact part.
 * Round traps share Platform, and those that sense what is near share AddBoxSensor. Sizes used
 * here must match those in TrapShapes.
 */
namespace Tarnwick.Data.Building;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Entities.Traps;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Game.WeaponSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Shapes;
using CollidersContainer = Game.InteractiveSystem.CollidersContainer;

/// <summary>The machines that do things to whoever comes near.</summary>
public static class Traps
{
    /// <summary>
    /// The layers of whole characters, as opposed to their bones. It stands above the entries
    /// because static initializers run in the order of the text, and the build methods read it.
    /// </summary>
    private static readonly LayerMask RootCapsules = LayerMask.Of(Layers.Character, Layers.Player);

    public static BuildEntity JumpPad { get; } = Entry(
        "e2c74a0b9f3d4618b5a7c1e06d8f2b93", "Jump pad", "Flings whatever steps on it.", BuildJumpPad);

    public static BuildEntity Ventilation { get; } = Entry(
        "61b9f3d7a5c04e2f8d3b7a90e4c1f568", "Wind shaft", "Blows things high into the air.", BuildVentilation);

    public static BuildEntity Saw { get; } = Entry(
        "9d50e8b2c47f41a3b6e9d2f5a08c7314", "Circular saw", "Keep your limbs clear.", BuildSaw);

    public static BuildEntity Mace { get; } = Entry(
        "47a3c6f19b8e4d05a2f8e5b3c7d0961e", "Spinning mace", "Swats all that comes near.", BuildMace);

    public static BuildEntity Bollard { get; } = Entry(
        "cb18d5e7f0a2493c97b4a6d8e2f51c07", "Bollard", "Shoots up from the ground.", BuildBollard);

    public static BuildEntity BubbleTrap { get; } = Entry(
        "0f7e2a94d6c14b58ae31c9b7f5d8402a", "Bubble trap", "Floats its catch away in a bubble.", BuildBubbleTrap);

    public static BuildEntity GrowingGate { get; } = Entry(
        "a6d1b84e3c9f4270b8c5f0e2d7a3619b", "Growing gate", "Walk through it to grow.", () => BuildGate(ScalingGateMode.Grow));

    public static BuildEntity ShrinkingGate { get; } = Entry(
        "38f0c9a5e1b74d62c4a9b3e8f6d2705c", "Shrinking gate", "Walk through it to shrink.", () => BuildGate(ScalingGateMode.Shrink));

    public static IEnumerable<BuildEntity> All => [JumpPad, Ventilation, Saw, Mace, Bollard, BubbleTrap, GrowingGate, ShrinkingGate];

    /// <summary>
    /// Works like its namesake in Fixtures, but tags the entry as a trap. The build methods return
    /// the component, of which the catalogue needs the object.
    /// </summary>
    private static BuildEntity Entry(string id, string name, string description, Func<BuildingPart> build) => Catalogue.Entry(
        new BuildEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.Trap] },
        () => build().SceneObject,
        new Portrait { Angles = new Vector3(30f, 25f, 0f) });

    /// <summary>
    /// One box without the housing's slot. It is also what Rubble cuts up: 2.6 rounds to 3 lumps.
    /// </summary>
    private static Shape SawBase => Box(2.6f, 0.16f, 0.7f).Grounded();

    /// <summary>
    /// After new, the name JumpPad means the component and not the entry above, because C# looks up
    /// only types there. The same goes for the other traps that share a name with their entry.
    /// </summary>
    private static BuildingPart BuildJumpPad() =>
        Platform("Jump pad", TrapShapes.JumpPad).Build(new JumpPad { _pushForce = 17f }, (pad, intact) =>
        {
            pad._interactableObjectsSensor = AddEntitySensor(intact, height: 0.5f);
            // A pitch of -90 would aim straight up, as in AddRising, so -80 leaves a lean of ten
            // degrees.
            pad._pushPoint = intact.AddChild("Push point", Vector3.Up * 0.3f, Quaternion.FromAngles(-80f, 0f, 0f)).Transform;
            pad._audioSource = intact.Add<SoundSource>();
            pad._clip = BuildingSounds.Spring;
            pad._pushParticles = ParticleEffects.Poof.Instantiate(pad._pushPoint);
        });

    private static BuildingPart BuildVentilation() =>
        Platform("Wind shaft", TrapShapes.Shaft).Build(new Ventilation { _force = 17f }, (shaft, intact) =>
        {
            shaft._sensor = AddEntitySensor(intact, height: 7f);
            // The fan is modelled about +Z, so this pitch lays it flat with its axis upright. At
            // 0.12 it turns below the grille.
            SceneObject fan = intact.AddChild("Fan", Vector3.Up * 0.12f, Quaternion.FromAngles(-90f, 0f, 0f));
            TrapShapes.Fan.AddTo(fan);
            fan.Add(new SimpleRotator { _fullRotateTime = 0.35f, _startOnEnable = true });
            fan.Add(new SoundSource
            {
                Clip = BuildingSounds.Fan,
                Loops = true,
                PlaysWhenEnabled = true,
                Volume = 0.4f,
                NearDistance = 3f,
                FarDistance = 30f,
            });
            // The fastest sparks cover about 9 × 0.9 = 8 if nothing slows them, close to the 7
            // over which the sensor reaches.
            AddRising(intact, ParticleMaterials.Spark, Palette.White.WithAlpha(0.5f), size: 0.04f, speed: 9f, perSecond: 40f)
                .Streak = 0.08f;
        });

    private static BuildingPart BuildBubbleTrap() =>
        Platform("Bubble trap", TrapShapes.BubbleBath).Build(new BubbleTrap(), (trap, intact) =>
        {
            trap._sensor = AddEntitySensor(intact, height: 1f);
            trap._bubbleAttached = BubbleGuns.Wrapping;
            // Rings rise by about 1.2 × 0.9 = 1.1, roughly the height of the sensor.
            AddRising(intact, ParticleMaterials.Ring, Palette.Sky.Lighter(0.5f), size: 0.22f, speed: 1.2f, perSecond: 9f).Turbulence = 1f;
        });

    private static BuildingPart BuildSaw() =>
        new PieceTemplate("Circular saw", TrapShapes.SawHousing, SawBase).Build(new CircularSawTrap(), (saw, intact) =>
        {
            SceneObject blade = intact.AddChild("Blade", Vector3.Up * 0.2f);
            // The root is on the Floor layer, so the blade needs a layer of its own to count as a
            // moving thing rather than as ground.
            blade.Layer = Layers.PhysicalObject;
            saw._rigidbody = blade.Add(new Body { IsKinematic = true });
            // A plain disc stands in for the teeth. It ends at 1.05, between gullets at 0.9 and
            // tips at 1.08, and is twice as thick as the blade.
            blade.Add(new MeshCollider { Mesh = Cylinder(1.05f, 0.08f).AlongZ().ToMesh(), IsConvex = true });
            saw._hitColliders = blade.Add<CollidersContainer>();
            // Must come after the mesh collider is added, so that there is one to find.
            saw._hitColliders.TryFindColliders();
            saw._collisionObserver = blade.Add(new CollisionObserver { collidingLayerMask = LayerMask.All, _useCooldown = false });
            // Only the visible disc spins. The collider is round about the same axis, so the body
            // can stay still. Unlike the fan, the rotator is not told here to start when enabled,
            // but is handed to the trap.
            saw._rotator = TrapShapes.SawBlade.AddAsChild(blade, "Disc").SceneObject.Add(new SimpleRotator { _fullRotateTime = 0.3f });
            saw._source = blade.Add(new SoundSource
            {
                Clip = BuildingSounds.Saw,
                Loops = true,
                Volume = 0.25f,
                NearDistance = 3f,
                FarDistance = 30f,
            });

            ParticleEmitter sparks = ParticleEffects.Embers(0, speed: 5f, size: 0.02f, spread: 15f);
            (sparks.Loops, sparks.PerSecond, sparks.Duration) = (true, 25f, 1f);
            // Near the rim of the blade, level with its centre, pitched up by 55 degrees.
            saw._effect = intact.AddChild("Sparks", V(1f, 0.2f, 0f), Quaternion.FromAngles(-55f, 90f, 0f)).Add(sparks);

            // Someone who stands is met on the root capsule and only toppled. The cutting begins once they are down.
            saw.Reactors =
            [
                new RelaxRagdoll { _layerMask = RootCapsules | GameLayers.Bones },
                new DealDamage { _damageParameters = new DamageParameters { _damageCount = 30f } },
                new PaintDecal { _decalsByMaterial = Bullet.Wounds(radius: 0.06f, length: 0.25f) },
                new Detach { _detachType = DetachType.Cut },
                new PlayEffect { _impactTagMask = ImpactKind.Blade },
                new ApplyForce { _forceParameters = new ForceParameters { _force = 3f, _forceMode = ForceKind.VelocityChange } },
            ];
        });

    private static BuildingPart BuildMace() => new PieceTemplate("Spinning mace", TrapShapes.MacePost, Box(0.5f, 1.4f, 0.5f).Grounded())
        .Build(new BuildingPart(), (_, intact) =>
        {
            // The arm is modelled about +Z, so the pitch makes that axis upright and the heads
            // sweep level. Local X still lies flat, which is why the colliders below are offset
            // along it.
            SceneObject arm = intact.AddChild("Mace", Vector3.Up * 1.15f, Quaternion.FromAngles(-90f, 0f, 0f));
            arm.Layer = Layers.PhysicalObject;
            TrapShapes.MaceArm.AddAsChild(arm, "Arm");
            // A radius of 0.5 covers the ball of 0.36 and most of the spikes, whose tips reach
            // 0.58.
            arm.Add(new SphereCollider { Center = Vector3.Right * TrapShapes.MaceReach, Radius = 0.5f });
            arm.Add(new SphereCollider { Center = Vector3.Left * TrapShapes.MaceReach, Radius = 0.5f });
            arm.Add(new BoxCollider { Size = V(TrapShapes.MaceReach * 2f, 0.14f, 0.14f) });
            // The sound sits on one head only, so it circles with the arm. The clip itself swells
            // twice a turn, once for each head.
            arm.AddChild("Head", Vector3.Right * TrapShapes.MaceReach).Add(new SoundSource
            {
                Clip = BuildingSounds.Mace,
                Loops = true,
                PlaysWhenEnabled = true,
                Volume = 0.4f,
                NearDistance = 3f,
                FarDistance = 25f,
            });
            // The turn of 1.6 equals the length of the Mace loop. Change one without the other and
            // the swells drift away from the heads.
            arm.Add(new RotatingMace
            {
                _rotationRoot = arm.Add(new Body { IsKinematic = true, Interpolates = true }),
                _fullRotateTime = 1.6f,
                _pushForce = 9f,
            });
        });

    /// <summary>
    /// Only the low rim belongs to the template's solids, so the debris is cut from it and not from
    /// the post: 2 × 1 × 2 lumps.
    /// </summary>
    private static BuildingPart BuildBollard() => new PieceTemplate("Bollard", TrapShapes.BollardRim, Cylinder(0.95f, 0.06f, 8).Grounded())
        .Build(new BuildingPart(), (_, intact) =>
        {
            // The post hangs from its origin, so its Y is the height of its top. That is why the
            // collider is shifted down by half the height.
            SceneObject post = intact.AddChild("Post", Vector3.Up * TrapShapes.BollardHeight);
            post.Layer = Layers.PhysicalObject;
            TrapShapes.BollardPost.AddAsChild(post, "Model");
            post.Add(new MeshCollider
            {
                Mesh = Cylinder(0.7f, TrapShapes.BollardHeight, 12, bevel: 0).At(0, -TrapShapes.BollardHeight / 2f, 0).ToMesh(),
                IsConvex = true,
            });
            // With the top at 0.08 the lowered post stays just above the rim of 0.06, and at
            // BollardHeight its foot is level with the ground.
            intact.Add(new Bollard
            {
                _movingPart = post.Add(new Body { IsKinematic = true, Interpolates = true }),
                _audioSource = intact.Add(new SoundSource { FarDistance = 40f }),
                _moveUpClip = BuildingSounds.PistonUp,
                _moveDownClip = BuildingSounds.PistonDown,
                _minYPosition = 0.08f,
                _maxYPosition = TrapShapes.BollardHeight,
                _duration = 0.3f,
                _timeUp = 1.2f,
                _timeDown = 2.2f,
            });
        });

    /// <summary>
    /// The middle of the two posts is in the air at a height of 4, out of reach of support rays
    /// that go little further than 1.5. They start inside one post instead, at a height of 1.
    /// </summary>
    private static BuildingPart BuildGate(ScalingGateMode mode) =>
        new PieceTemplate($"{mode} gate", TrapShapes.Gate(mode), TrapShapes.GatePosts) { Center = V(TrapShapes.GateHalfWidth, 1f, 0f) }
            .Build(new ScalingGate { Mode = mode, Sound = mode == ScalingGateMode.Grow ? BuildingSounds.Grow : BuildingSounds.Shrink }, (gate, intact) =>
            {
                // A person counts by the point between their feet: a capsule that shrank would leave the gate and enter it again.
                Vector3 size = V(TrapShapes.GateHalfWidth * 2f, 3f, 1f);
                // Only root capsules count, so that loose limbs and props do not set off the gate.
                gate.Sensor = AddBoxSensor(intact, size, RootCapsules);
                // The infinite Y leaves height out of the test: what counts is a point within 2.4
                // to either side and 0.5 in depth.
                gate.Sensor.Filters.Add(new OriginInBoxFilter { HalfExtents = (size / 2f) with { Y = float.PositiveInfinity } });
                // Replaces the interval of 0.04 that AddBoxSensor sets.
                gate.Sensor.PulseInterval = 0f;
            });

    /// <summary>
    /// The sides slope from 1.45 to 1.15 over a height of 0.2, much like the striped rim, so that
    /// things can get onto the platform without meeting a step.
    /// </summary>
    private static PieceTemplate Platform(string name, Shape shape) =>
        new(name, shape, Cone(1.45f, 0.2f, topRadius: 1.15f, sides: 8).Grounded());

    /// <summary>
    /// The height is measured from the top of the platform. The added 0.2 is the platform's own
    /// thickness, as the box starts at the ground: 0.5 gives a box from 0 to 0.7.
    /// </summary>
    private static InteractableObjectsSensor AddEntitySensor(SceneObject intact, float height)
    {
        AreaSensor sensor = AddBoxSensor(intact, V(1.9f, height + 0.2f, 1.9f), GameLayers.Things | GameLayers.Bones);
        return sensor.SceneObject.Add(new InteractableObjectsSensor { _sensor = sensor });
    }

    /// <summary>
    /// The box is raised by half its height to stand on the ground. The piece's own root is
    /// ignored, so that its parts do not set it off. It is looked up at once, so the intact part
    /// must already be under the root, as it is when PieceTemplate.Build invokes the callback.
    /// </summary>
    private static AreaSensor AddBoxSensor(SceneObject intact, Vector3 size, LayerMask layers) =>
        intact.AddChild("Sensor", Vector3.Up * size.Y / 2f).Add(new AreaSensor
        {
            Shape = AreaShape.Box,
            HalfExtents = size / 2f,
            DetectsLayers = layers,
            DetectsTriggers = false,
            RequiresBody = true,
            PulseInterval = 0.04f,
            Ignored = [intact.Transform.Root],
        });

    /// <summary>
    /// Particles start within 0.9, inside the disc of 1.1, and rise almost straight. Size and speed
    /// are upper limits, from which the lower ones are taken. The emitter is returned so that
    /// callers can set what differs, such as Streak or Turbulence.
    /// </summary>
    private static ParticleEmitter AddRising(
        SceneObject intact, Material material, Color color, float size, float speed, float perSecond) =>
        intact.AddChild("Rising", Vector3.Up * 0.25f, Quaternion.FromAngles(-90f, 0f, 0f)).Add(new ParticleEmitter
        {
            Material = material,
            Color = color,
            Loops = true,
            PerSecond = perSecond,
            Radius = 0.9f,
            ConeAngle = 2f,
            Size = (size * 0.6f, size),
            Speed = (speed * 0.7f, speed),
            Lifetime = (0.6f, 0.9f),
        });
}
