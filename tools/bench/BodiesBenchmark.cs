/*
 * Times three physics loads, each in an engine of its own: hopping crates, idle objects and
 * walkers with limbs. The crates are also simulated in a bare Jitter2 world, and the ratio of the
 * two times is the engine's overhead. Warm-up frames come before the timed ones, and medians keep
 * single slow frames from deciding a figure.
 */
namespace Tarnwick.Bench;

using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Tarnwick.Engine.Physics;

/// <summary>What the engine adds to the solver's own cost, and what things that do nothing cost.</summary>
internal static class BodiesBenchmark
{
    private const int BodyCount = 2000;
    private const int IdleCount = 10_000;
    private const int PeopleCount = 100;
    private const int WarmUpFrames = 400;
    private const int TimedFrames = 200;
    private const float Step = Clock.DefaultStep;

    private static readonly Vector3 GroundSize = new(400f, 1f, 400f);

    [Benchmark("bodies")]
    public static void Run(Report report)
    {
        InFreshEngine(() => MovingBodies(report));
        InFreshEngine(() => IdleObjects(report));
        InFreshEngine(() => StandingPeople(report));
    }

    /// <summary>Both worlds hold the same crates, two high and hopping, and take turns so that both meet the same load.</summary>
    private static void MovingBodies(Report report)
    {
        // The comparison is fair only while these settings, and the friction in AddBare, match
        // what the engine uses for its own world.
        using var bare = new World { SubstepCount = 2, SolverIterations = (6, 2) };
        AddBare(bare, GroundSize, Vector3.Down * 0.5f).MotionType = MotionType.Static;
        AddGround();
        RigidBody[] solids = Enumerable.Range(0, BodyCount).Select(index => AddBare(bare, Vector3.One, PlaceOf(index))).ToArray();
        Body[] bodies = Enumerable.Range(0, BodyCount)
            .Select(index => Place(PlaceOf(index)).Add<BoxCollider>().SceneObject.Add<Body>())
            .ToArray();

        (int bareFrames, int engineFrames) = (0, 0);

        void StepBare()
        {
            Stir(bareFrames++, solids, static (solid, velocity) => solid.Velocity = velocity);
            bare.Step(Step, multiThread: true);
        }

        void StepEngine()
        {
            Stir(engineFrames++, bodies, static (body, velocity) => body.Velocity = velocity);
            RunFrame();
        }

        (double Bare, double Engine)[] times = Enumerable.Range(0, WarmUpFrames + TimedFrames)
            .Select(_ => (Bare: Measure.Milliseconds(StepBare), Engine: Measure.Milliseconds(StepEngine)))
            .ToArray()[WarmUpFrames..];
        // Of 200 sorted times this takes the one at index 100, the upper of the two middle ones.
        double bareTime = times.Select(time => time.Bare).Order().ElementAt(TimedFrames / 2);
        double engineTime = times.Select(time => time.Engine).Order().ElementAt(TimedFrames / 2);
        // Shows that the load was real, since sleeping crates would make both times look small.
        report.Figure("bodies awake", bodies.Count(body => !body.IsSleeping), "bodies");
        report.Figure("bodies, bare solver", bareTime, "ms");
        report.Figure("bodies, whole frame", engineTime, "ms");
        report.Figure("bodies, frame to bare solver", engineTime / bareTime, "times", limit: 1.5);
        report.Figure("bodies, allocated", Measure.AllocatedBytes(TimedFrames, StepEngine), "bytes a frame", limit: 0);
    }

    private static void IdleObjects(Report report)
    {
        AddGround();
        // The frame with nothing but the ground is subtracted below, which leaves the cost of the
        // objects alone.
        double empty = WarmFrameTime();
        for (int index = 0; index < IdleCount; index++)
        {
            // A grid of 100 by 100, 2 m apart, from -100 to 98 both ways, which fits on the 400 m
            // ground. The colliders do not touch each other.
            SceneObject thing = Place(new Vector3(index % 100 * 2f - 100f, 0.5f, index / 100 * 2f - 100f));
            thing.Add<BoxCollider>();
            // One object in ten gets a body, 1,000 in all; the others are colliders only.
            if (index % 10 == 0)
                thing.Add<Body>();
        }

        report.Figure("10,000 idle objects add", WarmFrameTime() - empty, "ms", limit: 0.2);
    }

    /// <summary>
    /// The walkers do move: each sets its own velocity on every physics step.
    /// </summary>
    private static void StandingPeople(Report report)
    {
        AddGround();
        for (int index = 0; index < PeopleCount; index++)
            Place(new Vector3(index % 10 * 3f, 0f, index / 10 * 3f - 50f)).Add<Walker>();

        report.Figure("100 walkers with 15 kinematic limbs each", WarmFrameTime(), "ms");
    }

    /// <summary>
    /// Indices 2k and 2k + 1 share a column and differ by 1 m in height, which makes the stacked
    /// pair that Stir relies on. Index 131, for example, is in column 65 % 32 = 1 and row 131 / 64
    /// = 2, at (-45, 1.5, -42).
    /// </summary>
    private static Vector3 PlaceOf(int index) => new(index / 2 % 32 * 3f - 48f, 0.5f + index % 2, index / 64 * 3f - 48f);

    /// <summary>Each pair of crates hops once a second, there and back in turn.</summary>
    private static void Stir<T>(int frame, T[] crates, Action<T, Vector3> setVelocity)
    {
        const int FramesBetweenHops = 50;
        // The integer division makes the sideways speed -0.5 for frames 0 to 49 and 0.5 for 50 to
        // 99, so the crates do not drift away.
        var hop = new Vector3(frame / FramesBetweenHops % 2 - 0.5f, 1.5f, 0f);
        // Spreads the hops over 50 frames: frame 75 takes pairs 25, 75, 125 and so on. With 1,000
        // pairs, 20 of them hop in any frame, which keeps the load even.
        for (int pair = frame % FramesBetweenHops; pair < crates.Length / 2; pair += FramesBetweenHops)
        {
            setVelocity(crates[pair * 2], hop);
            setVelocity(crates[pair * 2 + 1], hop);
        }
    }

    private static RigidBody AddBare(World world, Vector3 size, Vector3 position)
    {
        RigidBody solid = world.CreateRigidBody();
        solid.Position = position;
        solid.Friction = 0.6f;
        solid.AddShape(new BoxShape(size));
        return solid;
    }

    /// <summary>
    /// The box is 1 m thick and centred at -0.5, so its top is at height 0.
    /// </summary>
    private static void AddGround() => Place(Vector3.Down * 0.5f).Add(new BoxCollider { Size = GroundSize });

    /// <summary>
    /// The position is set before the caller adds components, so that bodies and colliders start in
    /// their place.
    /// </summary>
    private static SceneObject Place(Vector3 position) => new("Thing") { Transform = { Position = position } };

    private static void RunFrame() => FrameLoop.RunFrame(Step);

    /// <summary>
    /// The first median is thrown away; it only runs the frames in which things settle.
    /// </summary>
    private static double WarmFrameTime()
    {
        Measure.MedianMilliseconds(WarmUpFrames, RunFrame);
        return Measure.MedianMilliseconds(TimedFrames, RunFrame);
    }

    /// <summary>
    /// Nothing is left over from one load to the next. The folder is deleted only after the engine
    /// has stopped using it.
    /// </summary>
    private static void InFreshEngine(Action measure)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("tarnwick-");
        Runtime.Start(folder.FullName);
        measure();
        Runtime.Stop();
        folder.Delete(recursive: true);
    }

    /// <summary>The physics of a person on foot: an upright capsule, and limbs that are sent after their animation every step.</summary>
    private sealed class Walker : Component
    {
        private const int LimbCount = 15;

        private readonly List<Body> _limbs = [];
        private Body _root = null!;

        protected override void WhenCreated()
        {
            SceneObject.Add(new CapsuleCollider { Center = Vector3.Up * 0.9f, Height = 1.8f, Radius = 0.3f });
            _root = SceneObject.Add(new Body { Mass = 70f, FrozenRotation = Axes.All, Interpolates = true });
            for (int index = 0; index < LimbCount; index++)
            {
                // Makes five chains of three limbs: 0, 3, 6, 9 and 12 hang from the person, and
                // the others from the limb before them.
                SceneObject limb = (index % 3 == 0 ? SceneObject : _limbs[^1].SceneObject).AddChild("Limb");
                limb.Layer = Layers.StableRagdoll;
                limb.Add(new CapsuleCollider { Height = 0.4f, Radius = 0.07f });
                _limbs.Add(limb.Add(new Body { IsKinematic = true }));
            }
        }

        protected override void EachPhysicsStep()
        {
            // Replaces the whole velocity, so speed gained by falling does not build up from step
            // to step.
            _root.Velocity = Vector3.Forward * 1.5f;
            float swing = MathF.Sin(Clock.Time * 6f);
            for (int index = 0; index < LimbCount; index++)
            {
                // The chain gives x from -0.3 to 0.3, and the place in the chain gives the height
                // and the reach of the swing. Limb 7 is the second of chain 2: x = 0, y = 1, and z
                // up to 0.15 either way.
                var place = new Vector3(index / 3 * 0.15f - 0.3f, 1.5f - index % 3 * 0.5f, swing * (index % 3) * 0.15f);
                // Parents and children alike are sent to world positions worked out from the
                // person, so no limb depends on another having moved first.
                _limbs[index].MoveTo(Transform.PointToWorld(place), Quaternion.Around(Vector3.Right, swing * 30f));
            }
        }
    }
}
