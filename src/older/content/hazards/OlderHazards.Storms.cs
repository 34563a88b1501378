/*
 * Builds the black hole and the tornado, and the whirling particles that give them their look.
 * Both builders make a root with a small collider, add visuals and a drone, then create the
 * sensors and hand them to the component that runs the hazard. The size constants feed the model,
 * the sensors and that component alike, so the visible and the felt extent change together.
 * AddWhirl is the shared step for particles: it takes an emitter and curves over a particle's life
 * and puts both on a child object.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Shapes;

// The two hazards that move. Each has a small solid heart, for the sandbox's tools to point at.
public static partial class OlderHazards
{
    private const float HoleSize = 1.2f;
    /// <summary>
    /// Counted in hole sizes, not in world units: with HoleSize 1.2 it stands for a distance of
    /// 7.2.
    /// </summary>
    private const float HoleReach = 6f;
    private const float FunnelHeight = 22f;
    private const float FunnelReach = 11f;

    /// <summary>
    /// Read by share of the height, from 0 at the ground to 1 at the top. The model and the dust
    /// both use it, which keeps the dust around the dark heart.
    /// </summary>
    private static Curve FunnelRadius => Curve.Smooth((0, 0.7f), (0.35f, 1.7f), (0.7f, 3.6f), (1, 7f));

    /// <summary>
    /// Sideways offset, read by height in world units up to FunnelHeight, unlike FunnelRadius,
    /// which takes a share. Mixing the two inputs up would bend the funnel only near its foot.
    /// </summary>
    private static Curve FunnelBend => Curve.Smooth((0, 0), (6, 0.9f), (14, -0.7f), (FunnelHeight, 0.8f));

    /// <summary>
    /// Fades a particle in over the first 8 percent of its life and out over the last 15, so that
    /// none pops into view or vanishes at once. One that lives 2 seconds has 0.16 to appear and 0.3
    /// to go.
    /// </summary>
    private static Gradient Passing =>
        new((0, Color.White.WithAlpha(0)), (0.08f, Color.White), (0.85f, Color.White), (1, Color.White.WithAlpha(0)));

    private static InteractableObject BuildBlackHole(string name)
    {
        // The global:: prefix is needed to reach the component's type, as plain BlackHole means
        // the catalogue entry of this class here.
        var root = new SceneObject(name) { Tag = global::BlackHole.OwnTag, Layer = Layers.PhysicalObject };
        root.Add(new Body { IsKinematic = true });
        root.Add(new SphereCollider { Radius = 0.25f });
        SceneObject box = root.AddChild("Placement box");
        box.Add(new BoxCollider { Size = new Vector3(HoleSize * 2f) });
        SceneObject core = HazardShapes.BlackHole.AddAsChild(root, "Core").SceneObject;
        core.Transform.LocalScale = new Vector3(HoleSize);
        InteractableObject entity = OlderTemplates.Complete(root);

        // The whirl hangs under the scaled core, so its radii count in core units. Sparks start at
        // 4.5, or 5.4 in the world, and end at 0.9, just inside the black sphere of radius 1. The
        // constant height keeps them in a flat disc.
        AddWhirl(core, InfallingSparks(), Curve.Smooth((0, 4.5f), (0.6f, 2.4f), (1, 0.9f)), Curve.Constant(0f), turns: 1.6f);
        root.AddDrone(HazardSounds.Abyss, volume: 0.8f, reach: 60f);
        // A child of the core, so the trigger grows and shrinks with it. At the start its radius
        // is 12 * 1.2 = 14.4, the same as that of the sensor for other holes below, which hangs on
        // the unscaled root.
        SceneObject reach = core.AddChild("Reach");
        (reach.Layer, reach.Transform.LocalScale) = (Layers.NoRay, new Vector3(HoleReach * 2f));
        reach.Add(new SphereCollider { IsTrigger = true, Radius = 1f });
        AreaSensor others = AddSensor(root, Vector3.Zero, radius: HoleSize * HoleReach * 2f);
        others.PulseInterval = 0.2f;
        return entity.With(root.Add(new global::BlackHole
        {
            // The pull sensor adds characters and the player to the usual victims. The no-return
            // distance equals HoleSize, which is the surface of the core as built.
            _coreTransform = core.Transform,
            _placementBox = box,
            _size = HoleSize,
            _pullSensor = reach.Add(
                new TriggerSensor { DetectsLayers = Victims | LayerMask.Of(Layers.Character, Layers.Player), RequiresBody = true }),
            _pullRadiusScale = HoleReach,
            _pullForceScale = 90f,
            _pullForceDistanceRelation = BlackHoleForceDistanceRelation.InversedLinear,
            _unpinAccelerationThreshold = 11f,
            _destroyAccelerationThreshold = 70f,
            _noReturnDistanceThreshold = HoleSize,
            _noReturnScale = 0.05f,
            _absorptionDuration = 0.35f,
            _otherHoleSensor = others,
            _otherHolePullRadiusScale = HoleReach,
            _otherHoleGravityForceScale = 8f,
            _otherHolePullMinAcceleration = 2.5f,
            _otherHoleAbsorptionSizeRelativeRate = 1.5f,
            _otherHoleAbsorptionSizeMin = 0.6f,
            _otherHoleAbsorptionFullSizeThreshold = 0.2f,
            _otherHoleAbsorptionAdditionalRadius = 3f,
            _dissolutionSizeThreshold = 0.5f,
            _dissolutionSizeRate = 0.5f,
            _dissolutionSizeCurve = Curve.Eased(0, 0, 1, 1),
            _dissolutionDelay = 2f,
            _movementFrictionPerSize = 1f,
            _movementFrictionMax = 1.5f,
            _movementSpeedMax = 3f,
        }));
    }

    private static InteractableObject BuildTornado(string name)
    {
        InteractableObject entity =
            Fixture(name, HazardShapes.Funnel(FunnelRadius, FunnelBend, FunnelHeight), Solids.Of(Cylinder(0.25f, 5f).Grounded()));
        SceneObject root = entity.SceneObject;
        entity.Rigidbody!.Interpolates = false;
        var rise = Curve.Linear((0, 0), (1, FunnelHeight));
        ParticleEmitter cloud = Dust(Palette.Silver, perSecond: 110f, size: 1.5f, growth: 4f);
        // The rise is linear, so a share of life is also a share of height. At 0.35 the dust is
        // 7.7 up with radius 1.7, right where the model reads the same radius for its heart. The
        // bend must be the model's too, or the dust would leave the funnel.
        AddWhirl(root, cloud, FunnelRadius, rise, turns: -4f)._bend = FunnelBend;
        ParticleEmitter skirt = Dust(Palette.Khaki, perSecond: 25f, size: 1.4f, growth: 2f);
        AddWhirl(root, skirt, Curve.Linear((0, 1f), (1, 4.5f)), Curve.Linear((0, 0.2f), (1, 1.6f)), turns: -3f);
        root.AddDrone(HazardSounds.Gale, volume: 0.9f, reach: 120f);
        root.Add(new global::Tornado
        {
            _pullSensor = Zone(FunnelReach),
            _unpinSensor = Zone(6f),
            _ripSensor = Zone(0.8f),
            _destroySensor = Zone(0.4f),
            _unpinEnabled = true,
            _ripEnabled = true,
            _destroyEnabled = true,
            _height = FunnelHeight,
            _pullRadius = FunnelReach,
            _pullForceScale = 30f,
            _vortexForceScale = 11f,
            _flyForceScale = 24f,
            _horizontalForceCurve = Curve.Linear((0, 0), (0.5f, 0.8f), (1, 1)),
            _verticalForceCurve = Curve.Linear((0, 0), (1, 1)),
            _spinTorqueScale = 6f,
            _extraPullForceScale = 4f,
            _extraPullForceLimit = 30f,
            _movementDurationMin = 3f,
            _movementDurationMax = 7f,
            _movementSpeedMaxMin = 1f,
            _movementSpeedMaxMax = 2.5f,
            _movementSpeedAcceleration = 2f,
            _movementSpeedFriction = 0.8f,
            _movementGroundLerpSpeed = 3f,
            _movementGroundCheckLayerMask = GameLayers.Scenery,
            _movementGroundCheckHeight = 6f,
            _movementGroundCheckInterval = 0.25f,
        });
        return entity;

        // Creates a new sensor on each call. The height adds a cap of one radius at both ends, so
        // the straight part runs from the ground to the top: for radius 11 that is 22 + 22 = 44
        // around a centre at 11. The interval of 0.1 replaces the per-frame default of AddSensor.
        AreaSensor Zone(float radius)
        {
            AreaSensor zone = AddSensor(root, Vector3.Up * (FunnelHeight / 2f), radius);
            (zone.Shape, zone.Height, zone.PulseInterval) = (AreaShape.Capsule, FunnelHeight + radius * 2f, 0.1f);
            return zone;
        }
    }

    /// <summary>
    /// Overwrites the emitter's space, looping and colour over life, then attaches it to a new
    /// child, so pass a fresh emitter each time. The sign of turns sets the direction; its size is
    /// the number of rounds in one life.
    /// </summary>
    internal static ParticleWhirl AddWhirl(SceneObject owner, ParticleEmitter emitter, Curve radius, Curve height, float turns)
    {
        (emitter.IsLocal, emitter.Loops, emitter.ColorOverLife) = (true, true, Passing);
        SceneObject whirl = owner.AddChild("Whirl");
        return whirl.Add(new ParticleWhirl
        {
            _emitter = whirl.Add(emitter),
            _radius = radius,
            _height = height,
            _turns = Curve.Linear((0, 0), (1, turns)),
        });
    }

    internal static ParticleEmitter InfallingSparks() => new()
    {
        Material = ParticleMaterials.Spark,
        PerSecond = 90f,
        Color = Palette.Purple,
        OtherColor = Palette.Yellow,
        Size = (0.04f, 0.09f),
        Streak = 0.05f,
        Lifetime = (1f, 1.8f),
    };

    /// <summary>
    /// Sizes spread around the given one: 1.5 yields 1.05 to 1.8. At 110 a second and lives of 2 to
    /// 3 seconds, about 275 puffs are alive at once, which is worth knowing before raising the
    /// rate.
    /// </summary>
    private static ParticleEmitter Dust(Color color, float perSecond, float size, float growth) => new()
    {
        Material = ParticleMaterials.Smoke,
        PerSecond = perSecond,
        Color = color.WithAlpha(0.7f),
        OtherColor = color.Darker(0.4f).WithAlpha(0.7f),
        Size = (size * 0.7f, size * 1.2f),
        Growth = growth,
        Spin = (-120, 120),
        Lifetime = (2f, 3f),
    };
}
