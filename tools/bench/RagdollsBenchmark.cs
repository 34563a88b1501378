namespace Tarnwick.Bench;

using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Tarnwick.Engine.Physics;
using Tarnwick.Scenarios.Ragdolls;
using Tarnwick.Testing;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// A whole frame of tumbling, powered mannequins, animation included, against the solver alone stepping the same bodies with its
/// own joints. Both run on one thread, take turns, and have their people tossed up again before they come to rest.
/// </summary>
internal static class RagdollsBenchmark
{
    private const int PeopleCount = 100;
    private const int WarmUpFrames = 480;
    private const int TimedFrames = 240;
    private const int FramesBetweenTosses = 80;
    private const float MuscleTorque = 20f;
    private const float Step = Clock.DefaultStep;

    [Benchmark("ragdolls")]
    public static void Run(Report report)
    {
        // A seeded engine solves on one thread.
        using var engine = TestEngine.Start();
        var yard = new RagdollYard();
        RagdollRig[] rigs =
            [.. Enumerable.Range(0, PeopleCount).Select(i => yard.Person(new Vector3(i % 10 * 8f - 40f, 0f, i / 10 * 8f - 40f)))];
        using World bare = BareWorld();
        RigidBody[][] copies = [.. rigs.Select(rig => Copy(rig, bare))];
        engine.RunFrames(2);
        Array.ForEach(rigs, rig => rig.Fall());

        var (bareFrames, engineFrames) = (0, 0);

        void StepBare()
        {
            Toss(bareFrames++, copies, static (solids, velocity) =>
            {
                foreach (RigidBody solid in solids)
                    solid.Velocity = velocity;
            });
            bare.Step(Step, multiThread: false);
        }

        void StepEngine()
        {
            Toss(engineFrames++, rigs, static (rig, velocity) => rig.SetVelocity(velocity));
            FrameLoop.RunFrame(Step);
        }

        var times = Enumerable.Range(0, WarmUpFrames + TimedFrames)
            .Select(_ => (Bare: Measure.Milliseconds(StepBare), Engine: Measure.Milliseconds(StepEngine)))
            .ToArray()[WarmUpFrames..];
        double bareTime = times.Select(time => time.Bare).Order().ElementAt(TimedFrames / 2);
        double engineTime = times.Select(time => time.Engine).Order().ElementAt(TimedFrames / 2);
        report.Figure("ragdolls powered", rigs.Count(rig => rig.Bones[1].Joint.SlerpDrive.Spring > 0f), "ragdolls");
        report.Figure("ragdolls, bare solver", bareTime, "ms");
        report.Figure("ragdolls, whole frame", engineTime, "ms");
        report.Figure("ragdolls, frame to bare solver", engineTime / bareTime, "times", limit: 2);

        // The solver's own contact sets still grow now and then, whenever a limb touches more at once than it ever has.
        double typical =
            Enumerable.Range(0, TimedFrames).Select(_ => Measure.AllocatedBytes(1, StepEngine)).Order().ElementAt(TimedFrames / 2);
        report.Figure("ragdolls, allocated in the median frame", typical, "bytes", limit: 0);
        report.Figure("ragdolls, allocated by the bare solver", Measure.AllocatedBytes(TimedFrames, StepBare), "bytes a frame");
        report.Figure("ragdolls, allocated on average", Measure.AllocatedBytes(TimedFrames, StepEngine), "bytes a frame");
    }

    /// <summary>Each person is thrown in turn, there and back, and is about a second in the air.</summary>
    private static void Toss<T>(int frame, T[] people, Action<T, Vector3> setVelocity)
    {
        var velocity = new Vector3(frame / FramesBetweenTosses % 2 * 4f - 2f, 6f, 0f);
        for (int i = frame % FramesBetweenTosses; i < people.Length; i += FramesBetweenTosses)
            setVelocity(people[i], velocity);
    }

    private static World BareWorld()
    {
        var world = new World { SubstepCount = 2, SolverIterations = (6, 2), BroadPhaseFilter = new JointedBodiesPass() };
        RigidBody ground = world.CreateRigidBody();
        ground.AddShape(new BoxShape(200f, 2f, 200f));
        ground.Position = Vector3.Down;
        ground.MotionType = MotionType.Static;
        return world;
    }

    private static RigidBody[] Copy(RagdollRig rig, World world)
    {
        RigidBody[] solids = [.. rig.Bones.Select(bone => Copy(bone, world))];
        foreach (RagdollBone bone in rig.Bones.Skip(1))
            Join(world, bone, solids[rig.Bones.IndexOf(bone)], solids[rig.Bones.IndexOf(bone.Parent!)]);

        return solids;
    }

    private static RigidBody Copy(RagdollBone bone, World world)
    {
        Collider collider = bone.Colliders[0];
        RigidBody solid = world.CreateRigidBody();
        solid.AddShape(collider is CapsuleCollider capsule
            ? new CapsuleShape(capsule.Radius, capsule.Height - 2f * capsule.Radius)
            : new BoxShape(((BoxCollider)collider).Size));
        solid.SetMassInertia(bone.Body.Mass);
        solid.Position = bone.Body.WorldCenterOfMass;
        solid.Orientation = collider.Transform.Rotation
            * Quaternion.FromAngles(0f, 0f, collider is CapsuleCollider { Axis: Axes.X } ? 90f : 0f);
        solid.Friction = 0.6f;
        return solid;
    }

    private static void Join(World world, RagdollBone bone, RigidBody solid, RigidBody parent)
    {
        solid.Tag = parent;
        AxisJoint joint = bone.Joint;
        world.CreateConstraint<BallSocket>(parent, solid).Initialize(bone.Body.Position);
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
        public bool Filter(IDynamicTreeProxy first, IDynamicTreeProxy second) =>
            first is not RigidBodyShape { RigidBody: { } a } || second is not RigidBodyShape { RigidBody: { } b }
            || (a.Tag != b && b.Tag != a);
    }
}
