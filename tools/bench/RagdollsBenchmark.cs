/*
 * Sets the game's ragdolls against copies of their bones and joints in a bare physics world. The
 * two are stepped in turn, so that a busy moment of the machine falls on both, and the ratio of
 * their medians is held to a limit. Both Tumble methods return an action with a frame counter of
 * its own and throw through Toss, so the game and the copy follow one schedule. Last of all, a
 * larger crowd is timed alone on all cores.
 */
namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Tarnwick.Engine.Physics;
using Tarnwick.Scenarios.Humanoids;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// A whole frame of the game's people tumbling, with all that they do and sound, against the solver alone stepping the same bodies with its
/// own joints. Both run on one thread, take turns, and have their people tossed up again before they come to rest.
/// </summary>
internal static class RagdollsBenchmark
{
    private const int Columns = 15;
    private const float Spacing = 6f;
    private const int WarmUpFrames = 480;
    private const int TimedFrames = 240;
    private const int FramesBetweenTosses = 80;
    private const float MuscleTorque = 20f;
    private const float Step = Clock.DefaultStep;

    [Benchmark("ragdolls")]
    public static void Run(Report report)
    {
        AgainstBareSolver(report, peopleCount: 100, limit: 1.4);
        AgainstBareSolver(report, peopleCount: 200, limit: 1.55);

        using var gym = new Gym(Testing.Seed.None);
        Action frame = Tumble(Line(gym, peopleCount: 220));
        Measure.MedianMilliseconds(WarmUpFrames, frame);
        report.Figure("220 ragdolls on all cores, whole frame", Measure.MedianMilliseconds(TimedFrames, frame), "ms", limit: 8);
    }

    private static void AgainstBareSolver(Report report, int peopleCount, double limit)
    {
        // A seeded engine solves on one thread.
        using var gym = new Gym();
        Humanoid[] people = Line(gym, peopleCount);
        using World bare = BareWorld();
        // The copy has to come before the people are felled on the next line, as it takes over the
        // poses they have at that moment.
        Action bareStep = Tumble([.. people.Select(person => Copy(person.RagdollAnimator, bare))], bare);
        Action frame = Tumble(people);

        (double Bare, double Game)[] times = Enumerable.Range(0, WarmUpFrames + TimedFrames)
            .Select(_ => (Bare: Measure.Milliseconds(bareStep), Game: Measure.Milliseconds(frame)))
            .ToArray()[WarmUpFrames..];
        (double bareTime, double gameTime) = (times.Select(time => time.Bare).Median(), times.Select(time => time.Game).Median());

        string name = $"{peopleCount} ragdolls";
        // Checked after the timing, as people who died or stopped falling would make the game's
        // frames cheaper than those they are compared with.
        report.FigureOfAtLeast($"{name}, alive and tumbling", people.Count(IsTumbling), "people", peopleCount);
        report.Figure($"{name}, bare solver", bareTime, "ms");
        report.Figure($"{name}, whole frame", gameTime, "ms");
        // A frame of 7 ms against 5 ms for the solver gives 1.4, the limit for 100 people.
        report.Figure($"{name}, frame to bare solver", gameTime / bareTime, "times", limit);
        report.Figure($"{name}, allocated", Measure.AllocatedBytes(TimedFrames, frame), "bytes a frame");
    }

    private static bool IsTumbling(Humanoid person) => person is { IsRagdollFalling: true, IsDead: false };

    /// <summary>
    /// Fifteen to a row, about the middle: person 20 stands at (5 - 7, 0, 1 - 7) * 6 = (-12, 0,
    /// -36).
    /// </summary>
    public static Humanoid[] Line(Gym gym, int peopleCount) =>
        [.. Enumerable.Range(0, peopleCount)
            .Select(i => gym.Person(new Vector3(i % Columns - Columns / 2, 0f, i / Columns - Columns / 2) * Spacing))];

    /// <summary>Fells the people, and gives what runs one frame of their tumbling.</summary>
    private static Action Tumble(Humanoid[] people)
    {
        // Happens when Tumble is called, not when the returned action first runs.
        Array.ForEach(people, person => person.LoseBalance(canGetUp: false));
        int frame = 0;
        return () =>
        {
            Toss(frame++, people, static (person, velocity) => person.RagdollAnimator.SetVelocity(velocity));
            FrameLoop.RunFrame(Step);
        };
    }

    private static Action Tumble(RigidBody[][] people, World bare)
    {
        int frame = 0;
        return () =>
        {
            Toss(frame++, people, static (solids, velocity) =>
            {
                foreach (RigidBody solid in solids)
                    solid.Velocity = velocity;
            });
            // One thread, to match the seeded game that it is compared with.
            bare.Step(Step, multiThread: false);
        };
    }

    /// <summary>Each person is thrown in turn, there and back, and is about a second in the air.</summary>
    private static void Toss<T>(int frame, T[] people, Action<T, Vector3> setVelocity)
    {
        // Frames 0 to 79 throw towards x = -2 and frames 80 to 159 towards x = 2, so nobody drifts
        // away for good.
        var velocity = new Vector3(frame / FramesBetweenTosses % 2 * 4f - 2f, 6f, 0f);
        // Spreads the throws evenly over the frames: with 200 people, frame 5 throws 5, 85 and
        // 165, and frame 45 throws 45 and 125.
        for (int i = frame % FramesBetweenTosses; i < people.Length; i += FramesBetweenTosses)
            setVelocity(people[i], velocity);
    }

    private static World BareWorld()
    {
        // These settings are part of the baseline: more substeps or iterations make the bare
        // solver slower and so the reported ratio smaller.
        var world = new World { SubstepCount = 2, SolverIterations = (6, 2), BroadPhaseFilter = new JointedBodiesPass() };
        RigidBody ground = world.CreateRigidBody();
        ground.AddShape(new BoxShape(200f, 2f, 200f));
        // The box is 2 high, so with its centre at y = -1 its top lies at 0.
        ground.Position = Vector3.Down;
        ground.MotionType = MotionType.Static;
        return world;
    }

    private static RigidBody[] Copy(RagdollRig rig, World world)
    {
        RigidBody[] solids = [.. rig.Bones.Select(bone => Copy(bone, world))];
        // The first bone has no parent to be joined to. The solids stand in the order of
        // rig.Bones, so a bone's index also finds its body.
        foreach (RagdollBone bone in rig.Bones.Skip(1))
            Join(world, bone, solids[rig.Bones.IndexOf(bone)], solids[rig.Bones.IndexOf(bone.Parent!)]);

        return solids;
    }

    private static RigidBody Copy(RagdollBone bone, World world)
    {
        // Only the first collider is copied, and one that is not a capsule must be a box, or the
        // cast below throws.
        Collider collider = bone.Colliders[0];
        RigidBody solid = world.CreateRigidBody();
        // The solver's capsule takes the length between its two round ends: a radius of 0.1 and a
        // height of 0.5 give 0.3.
        solid.AddShape(collider is CapsuleCollider capsule
            ? new CapsuleShape(capsule.Radius, capsule.Height - 2f * capsule.Radius)
            : new BoxShape(((BoxCollider)collider).Size));
        // Comes after the shape, from which the inertia for this mass is worked out.
        solid.SetMassInertia(bone.Body.Mass);
        solid.Position = bone.Body.WorldCenterOfMass;
        // The solver's capsule stands along Y, so one that lies along X is turned by 90 degrees
        // about Z.
        solid.Orientation = collider.Transform.Rotation
            * Quaternion.FromAngles(0f, 0f, collider is CapsuleCollider { Axis: Axes.X } ? 90f : 0f);
        solid.Friction = 0.6f;
        return solid;
    }

    private static void Join(World world, RagdollBone bone, RigidBody solid, RigidBody parent)
    {
        // The broad phase filter reads this tag to tell which two bodies share a joint.
        solid.Tag = parent;
        AxisJoint joint = bone.Joint;
        // The anchor and the axes are stored relative to the bodies' present poses, so both bodies
        // must have been placed before they are joined.
        world.CreateConstraint<BallSocket>(parent, solid).Initialize(bone.Body.Position);
        // The cone is kept at least one degree wide: a swing of 0 becomes 1, while 40 stays 40.
        world.CreateConstraint<ConeLimit>(parent, solid)
            .Initialize(joint.Axis, AngularLimit.FromDegree(0f, MathF.Max(joint.MaxSwingZ.Value, 1f)));
        world.CreateConstraint<TwistAngle>(parent, solid)
            .Initialize(joint.Axis, joint.Axis, AngularLimit.FromDegree(joint.MinTwist.Value, joint.MaxTwist.Value));
        AngularServo muscle = world.CreateConstraint<AngularServo>(parent, solid);
        muscle.Initialize();
        muscle.MaximumTorque = MuscleTorque;
    }

    private sealed class JointedBodiesPass : IBroadPhaseFilter
    {
        /// <summary>
        /// Turns away only a body and its own parent, which the joint holds together while a
        /// collision would push them apart. Bones two joints apart still collide, as do different
        /// people and the ground.
        /// </summary>
        public bool Filter(IDynamicTreeProxy first, IDynamicTreeProxy second) =>
            first is not RigidBodyShape { RigidBody: { } a } || second is not RigidBodyShape { RigidBody: { } b }
            || (a.Tag != b && b.Tag != a);
    }
}
