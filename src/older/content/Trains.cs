/*
 * Lays out the railway and builds the train on it. Line holds the points of the oval, and
 * Stretches turns them into the pieces from which both the visible Track and the sensor beds are
 * made, so the two cannot drift apart. Build creates the railway first, then instantiates the
 * engine and three wagons on one straight. The cars all pass through BuildCar, which joins body,
 * wheels, rail vehicle and damage handling.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Rails;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The playground's railway: an oval of track around the origin, and a steam train that runs on it.</summary>
internal static class Trains
{
    public const float Radius = 32f;

    private const float HalfStraight = 20f;
    private const int StretchesInBend = 36;
    private const float HalfGauge = 0.75f;
    private const float CarLength = 8f;
    private const float AxleHeight = 0.62f;
    private const float WheelRadius = 0.48f;

    private static readonly Material Burnt = new() { AssetName = "Burnt", Color = new Color(0.2f, 0.18f, 0.17f), Gloss = 0.05f };

    /// <summary>
    /// One instance serves all cars. The limits are relative speeds, so a car's mass does not enter
    /// into them.
    /// </summary>
    private static readonly TrainDamageConfig Harm = new()
    {
        UnpinForceThreshold = Faster(1.5f),
        DetachableHitForceThreshold = Faster(7f),
        DetachableCriticalHitForceThreshold = Faster(14f),
        CarCriticalHitForceThreshold = Faster(6f),
        ExploadeableHitForceThreshold = Faster(5f),
    };

    /// <summary>
    /// Two half circles of 37 points each, 74 in all. The straights have no points of their own:
    /// they are the gaps of 40 between the end of one bend and the start of the other.
    /// </summary>
    private static readonly Vector3[] Line = [.. Bend(1f), .. Bend(-1f)];

    /// <summary>
    /// Sleepers are spaced to fill a stretch evenly, at about 0.9. A straight of 40 gets 44 of
    /// them, 0.91 apart; a bend's stretch of about 2.79 gets 3, 0.93 apart. Bed and rails are made
    /// slightly longer than the stretch, so that they overlap where two meet at an angle.
    /// </summary>
    public static Shape Track => Merge(Stretches.Select(stretch =>
    {
        (Pose middle, float length) = stretch;
        int sleepers = Maths.RoundToInt(length / 0.9f);
        return (Box(3.4f, 0.04f, length + 0.2f, bevel: 0).Matte(Rock)
                + Box(2.3f, 0.08f, 0.28f, bevel: 0).At(0, 0.04f, 0).Row(sleepers, 0, 0, length / sleepers).Matte(DarkWood)
                + Box(0.09f, 0.08f, length + 0.07f, bevel: 0).At(HalfGauge, 0.11f, 0).MirrorX().Metal(Steel))
            .Rotate(middle.Rotation).At(middle.Position);
    }));

    /// <summary>
    /// Pairs each point with the next, and the last with the first, which closes the loop. Each
    /// pose lies midway and looks along the direction of Line.
    /// </summary>
    private static IEnumerable<(Pose Middle, float Length)> Stretches => Line.Zip([.. Line[1..], Line[0]],
        (from, to) => (new Pose((from + to) / 2f, Quaternion.Looking(to - from)), Vector3.Distance(from, to)));

    /// <summary>
    /// The long bar has the full CarLength while the frame is 7, so cars set 8 apart meet at their
    /// bars with a gap between the frames.
    /// </summary>
    private static Shape Chassis => Box(2.3f, 0.3f, 7f).At(0, 1.15f, 0).Matte(Charcoal)
        + Box(0.25f, 0.2f, CarLength).At(0, 1f, 0).Metal(Gunmetal)
        + Cylinder(0.18f, 0.35f).AlongZ().At(0.8f, 1.1f, 3.65f).MirrorX().MirrorZ().Metal(Steel);

    private static Shape Engine => Chassis
        + (Cylinder(0.9f, 4.2f, 20).Gloss(Green) + Cylinder(0.93f, 0.1f, 20).Row(4, 0, 1.1f, 0).Metal(Brass)).AlongZ().At(0, 2.15f, 0.9f)
        + Cylinder(0.85f, 0.4f, 20).AlongZ().At(0, 2.15f, 3.1f).Matte(Black) + Sphere(0.24f).At(0, 2.3f, 3.3f).Glow(Lamp)
        + Cone(0.25f, 1f, topRadius: 0.42f).At(0, 3.45f, 2.3f).Matte(Black) + Capsule(0.35f, 1f).At(0, 3f, 0.6f).Metal(Brass)
        + Box(2.3f, 2.3f, 2.2f).At(0, 2.45f, -2.3f).Gloss(Red) + Box(2.6f, 0.18f, 2.7f).At(0, 3.68f, -2.3f).Matte(Charcoal)
        + (Box(2.34f, 0.7f, 1.2f) + Box(1.9f, 0.4f, 2.24f).At(0, 0.2f, 0)).At(0, 3f, -2.3f).Gloss(Window)
        + ExtrudeX([(3.2f, 0.25f), (4.1f, 0.25f), (3.5f, 1.05f), (3.2f, 1.05f)], 2.2f).Gloss(Red);

    private static Shape Tanker => Chassis + Capsule(1.05f, 6.6f, 20).AlongZ().At(0, 2.35f, 0).Gloss(White)
        + Cylinder(1.08f, 0.5f, 20).AlongZ().At(0, 2.35f, 0).Row(2, 0, 0, 3f).Gloss(Orange)
        + Cylinder(0.4f, 0.4f).At(0, 3.45f, 0).Metal(Steel);

    /// <summary>
    /// Logs lie three below and two above. The step of 0.7 is a log's diameter, so neighbours in a
    /// row touch.
    /// </summary>
    private static Shape Timber => Chassis
        + Merge(new[] { (3, 1.65f), (2, 2.25f) }
            .Select(row => Cylinder(0.35f, 6.5f, 10).AlongZ().At(0, row.Item2, 0).Row(row.Item1, 0.7f, 0, 0)))
            .Matte(Wood)
        + Box(0.1f, 1.4f, 0.14f).At(1.1f, 1.9f, 0).MirrorX().Row(3, 0, 0, 2.5f).Gloss(Red);

    private static Shape Van => Chassis + Box(2.3f, 2.1f, 6.8f).At(0, 2.35f, 0).Paint(Blue, Finishes.Planks)
        + Box(2.4f, 1.8f, 1.8f).At(0, 2.3f, 0).Gloss(Navy) + Box(2.5f, 0.3f, 7f).Taper(0.6f, 1f).At(0, 3.55f, 0).Matte(Silver);

    private static Shape Axle => (Cylinder(WheelRadius, 0.14f, 18).Matte(Black) + Box(0.8f, 0.18f, 0.1f).Around(3).Gloss(Red))
        .AlongX().At(HalfGauge + 0.05f, 0, 0).MirrorX() + Cylinder(0.08f, HalfGauge * 2f).AlongX().Metal(Steel);

    public static void Build()
    {
        var railway = new SceneObject("Railway");
        railway.Add(new Railway { Points = Line });
        foreach ((Pose middle, float length) in Stretches)
        {
            // Nothing collides with these: they tell a train's rays that it is over the track.
            SceneObject bed = railway.AddChild("Bed", middle.Position, middle.Rotation);
            // Must match _railRoadAxisLayers in BuildCar, or the cars' rays would not find the
            // bed.
            bed.Layer = Layers.Intangible;
            bed.Add(new BoxCollider { Size = V(HalfGauge * 2f, 0.2f, length + 0.3f) });
        }

        Func<SceneObject>[] cars =
            [BuildEngine, () => BuildWagon("Tanker", Tanker), () => BuildWagon("Timber wagon", Timber), () => BuildWagon("Van", Van)];
        // The cars stand at x 8, 0, -8 and -16 on the straight at positive z, which runs from -20
        // to 20. The last reaches back to -20, so a fifth car would stand in the bend. The turn of
        // 90 degrees faces them along Line.
        for (int i = 0; i < cars.Length; i++)
            Template.Build(cars[i]).Instantiate(V(8f - i * CarLength, 0.02f, Radius), Quaternion.FromAngles(0, 90, 0));
    }

    private static CollisionForceThreshold Faster(float speed) => new(CollisionForceSource.RelativeVelocity, 0f, speed);

    /// <summary>
    /// Turns a point at Radius through 180 degrees in equal steps, then shifts it by HalfStraight.
    /// Side -1 mirrors it through the origin: side 1 runs from (20, 0, 32) to (20, 0, -32), and
    /// side -1 from (-20, 0, -32) to (-20, 0, 32), so the two follow on in one direction.
    /// </summary>
    private static IEnumerable<Vector3> Bend(float side) => Enumerable.Range(0, StretchesInBend + 1)
        .Select(i => (Quaternion.FromAngles(0, 180f * i / StretchesInBend, 0) * V(0, 0, Radius) + Vector3.Right * HalfStraight) * side);

    private static SceneObject BuildWagon(string name, Shape shape) => BuildCar(name, shape, new Wagon(), mass: 6000f);

    private static SceneObject BuildEngine()
    {
        SceneObject engine = BuildCar("Locomotive", Engine, new Locomotive { MaxSpeed = 11f }, mass: 20000f);
        // Count is zero because the steam is let out per metre travelled, which makes a faster
        // engine leave more of it.
        ParticleEmitter steam = ParticleEffects.Puffs(White, count: 0, size: 0.8f, spread: 12f);
        (steam.Loops, steam.Duration, steam.PerMetre, steam.Lifetime) = (true, 1f, 1.5f, (1.2f, 2f));
        engine.AddChild("Chimney", V(0, 4f, 2.3f), Quaternion.FromAngles(-90, 0, 0)).Add(steam);
        // Comes after BuildCar, since Require looks up the locomotive that BuildCar adds. The
        // drone starts silent, and the beat holds it together with the locomotive.
        engine.Add(new EngineBeat
        {
            _locomotive = engine.Require<Locomotive>(),
            _sound = engine.AddDrone(HazardSounds.Chuffing, volume: 0f, reach: 110f),
        });
        return engine;
    }

    /// <summary>
    /// The order matters. The vehicle gets its body, measures and axles before it is added, and the
    /// axles must exist before OlderTemplates.Complete gathers the tree's bodies and colliders, or
    /// the wheels' spheres would be missing from the entity. The effects are added after that.
    /// </summary>
    private static SceneObject BuildCar(string name, Shape shape, RailVehicle vehicle, float mass)
    {
        SceneObject root = new EntityTemplate(name, shape)
        {
            Mass = mass,
            Surface = Surfaces.Metal,
            Solids = Solids.Of(Box(2.3f, 3f, CarLength - 1f).At(0, 1.8f, 0)),
        }.BuildBody();
        (vehicle.Body, vehicle.Length, vehicle.WheelRadius) = (root.Require<Body>(), CarLength, WheelRadius);
        vehicle.Wheels = [.. new[] { -2.6f, -1.5f, 1.5f, 2.6f }.Select(z => AddAxle(root, z))];
        root.Add(vehicle);
        InteractableObject entity = OlderTemplates.Complete(root).With(new Indestructible());
        entity.CollidersContainers[0].AttachDamageSenders();

        // Carries the explosion's effects: its scale doubles them, and its turn points them
        // upwards like the steam at the chimney.
        SceneObject middle = root.AddChild("Middle", Vector3.Up * 2f, Quaternion.FromAngles(-90, 0, 0));
        middle.Transform.LocalScale = new Vector3(2f);
        // The rail ray starts 0.5 above the car's base and is 0.8 long, so it reaches 0.3 below
        // it, enough to meet the beds. Burnt is meant for the renderers that Complete collected,
        // which are passed in here as the entity's first container.
        root.Add(new TrainSegment
        {
            Rigidbody = vehicle.Body,
            _massCenterTransform = root.AddChild("Centre of mass", Vector3.Up * 0.7f).Transform,
            _mainCollisionObserver =
                root.Add(new CollisionObserver
                { collidingLayerMask = ~GameLayers.Scenery, _useCooldown = false, _storeCatchedColliders = false }),
            _railRoadAxisSensorRaycastTransform = root.AddChild("Rail ray", Vector3.Up * 0.5f, Quaternion.FromAngles(90, 0, 0)).Transform,
            _railRoadAxisSensorRaycastLength = 0.8f,
            _railRoadAxisLayers = LayerMask.Of(Layers.Intangible),
            _stableRotationMaxAngle = 8f,
            _damageConfig = Harm,
            _explosionParticles = [BlastEffects.Fiery.Instantiate(middle.Transform), ParticleEffects.Fire.Instantiate(middle.Transform)],
            _explosionAudioSources = [root.Add(new SoundSource { Clip = BlastSounds.Boom, NearDistance = 20f, FarDistance = 300f })],
            _explosionMeshRenderersContainer = entity.MeshRenderersContainers[0],
            _explosionMaterial = Burnt,
            _explodedMassScale = 0.4f,
            _explodedImpulseScaleMin = 6f,
            _explodedImpulseScaleMax = 9f,
            _explodedTorqueScaleMin = 1f,
            _explodedTorqueScaleMax = 2.5f,
            _explosionChainEnabled = true,
            _explosionChainDelay = 0.4f,
        });
        return root;
    }

    /// <summary>
    /// Makes one axle with a drawn wheel set and two smooth spheres to roll or slide on. The
    /// spheres are lowered by 0.14, which puts their centres 0.48 above the car's base and their
    /// lowest points exactly on it. The drawn wheels stay at AxleHeight and end 0.14 up, about
    /// where the rails are.
    /// </summary>
    private static Transform AddAxle(SceneObject root, float z)
    {
        SceneObject axle = root.AddChild("Axle", V(0, AxleHeight, z));
        axle.Layer = Layers.PhysicalObject;
        Axle.AddAsChild(axle, "Wheels");
        foreach (float side in (float[])[-HalfGauge, HalfGauge])
            axle.Add(
                new SphereCollider
                {
                    Center =
                    V(side, WheelRadius - AxleHeight, 0),
                    Radius = WheelRadius,
                    Material = OlderHazards.Slippery
                });

        return axle.Transform;
    }
}
