/*
 * Tours the puppet lab in a single game, with a helper for each exhibit. Spar works on the opening
 * exhibit and the other helpers begin by paging to theirs, so they must run in the order of the
 * hall. Each helper finds its components after the page has turned, gives input, lets time pass
 * and then compares physical bodies with the animation or target they should follow. Tolerances
 * are loose where muscles or joints do the following, and exact where a pose is copied.
 */
namespace Tarnwick.Scenarios.Demos;

using Core.Player;
using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;
using Tarnwick.Toolkit.Paths;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Puppets;
using static Exhibits;

public sealed class PuppetLabScenarios
{
    [Scenario("demo-puppet-lab")]
    public void EveryExhibitWorks()
    {
        using var game = PlayedGame.StartAt("puppet-lab");
        Spar(game);
        Orbit(game);
        Aim(game);
        FindPaths(game);
        DriveSecondSkeleton(game);
        MoveBodies(game);
        LoseBalance(game);
        BowlOver(game);
        PoseAndDress(game);
    }

    private static void Spar(PlayedGame game)
    {
        Puppet puppet = The<Puppet>();
        List<string> states = [];
        // Subscribed before the key is pressed, so the event of the kick is not missed.
        The<Game.AI.CharacterAnimator>().AnimatorEventHappened += states.Add;
        game.Choose(Key.Digit2, 0.45f);
        game.Picture("sparring");
        // Fails on no event and on a second one, as well as on a wrong name.
        Assert.EndsWith("Kick", Assert.Single(states), StringComparison.Ordinal);
        Assert.True(puppet.Hips.Body.Position.Y > 0.8f);

        game.Press(Key.Digit5);
        game.Choose(Key.Digit5, 1.5f);
        // The hips stood above 0.8 after the kick, so below 0.5 shows a real collapse and not a
        // crouch.
        Assert.True(puppet.Hips.Body.Position.Y < 0.5f);
        Assert.All(puppet.Muscles, muscle => Assert.Equal(0f, muscle.MuscleMultiplier));
    }

    private static void Orbit(PlayedGame game)
    {
        game.GoOnTo("Orbit camera");
        Transform body = The<CharacterRotator>().Transform;
        Transform view = The<PhysicalPlayerCamera>().Transform;
        // Facing -90 degrees from here, the body looks towards negative X and the camera behind it
        // lies towards positive X, where the pillar stands. Walking forward must then bring X from
        // 2.5 to under 1.5.
        body.Position = new Vector3(2.5f, 0f, 0.3f);
        game.Look(yaw: -90f);
        game.Run(0.6f);
        Assert.InRange(Maths.DeltaAngle(body.Angles.Y, -90f), -6f, 6f);
        Assert.True(view.Position.X < 4.6f, "The pillar behind should push the camera in.");
        game.Hold(Key.W, 0.8f);
        Assert.True(body.Position.X < 1.5f);
    }

    private static void Aim(PlayedGame game)
    {
        game.GoOnTo("Aiming puppet");
        game.Look(yaw: 30f, pitch: 10f);
        game.Hold(Key.W, 1f);
        game.Picture("aiming");
        ProceduralCharacterController gunner = The<ProceduralCharacterController>();
        Transform gun = The<ChainAim>().Pointer;
        Assert.InRange(gunner.Transform.Position.Z, 1f, 3f);
        // Measured from the gun itself, not from the body, so walking and arm movement must both
        // be made up for.
        Assert.InRange(Maths.Angle(gun.Forward, gunner._target.Position - gun.Position), 0f, 3f);
    }

    private static void FindPaths(PlayedGame game)
    {
        game.GoOnTo("Pathfinder");
        // Stopped before GoTo, so the goal set below is the one the agent is walking to.
        The<SimpleAITesting>().StopWalking();
        RouteAgent agent = The<RouteAgent>();
        var goal = new Vector3(3f, 0f, 4f);
        agent.GoTo(goal);
        game.Run(2f);
        // With the 2 seconds already run, the agent has up to 8 to come within half a unit.
        game.RunUntil(() => Vector3.Distance(agent.Transform.Position, goal) < 0.5f, seconds: 6f);
        // The agent has travelled, yet this transform must still sit exactly at its parent's
        // origin.
        Assert.Equal(Vector3.Zero, The<KinematicMoving>().Transform.LocalPosition);
    }

    private static void DriveSecondSkeleton(PlayedGame game)
    {
        game.GoOnTo("Second skeleton");
        PhysicalSkeletonData skeleton = The<PhysicalSkeletonData>();
        BonesPair head = skeleton.PairOf(HumanBone.Head)!, forearm = skeleton.PairOf(HumanBone.LeftLowerArm)!;
        game.Run(1.2f);
        game.Picture("skeleton");
        Assert.True(head.PhysicalTransform.Position.Y > 1.35f);

        // A quick punch is always ahead of the muscles, so single moments say nothing.
        List<float> lags = [];
        for (int frame = 0; frame < 300; frame++)
        {
            game.RunFrames();
            lags.Add(Maths.Angle(forearm.AnimatorTransform.Rotation, forearm.PhysicalTransform.Rotation));
        }

        Assert.InRange(lags.Average(), 0f, 25f);

        // As it is played where the processor draws: with the long step, and frames of any length.
        Clock.Step = 1f / 30f;
        float usual = game.FrameLength;
        // The increment runs after the body, so it adds the length of the frame just played. Ten
        // seconds thus take between 143 and 1000 frames.
        for (float seconds = 0f; seconds < 10f; seconds += game.FrameLength)
        {
            // Against a step of about 0.033 seconds, such a frame spans roughly 0.3 to 2.1 steps,
            // so physics and drawing keep falling out of pace.
            game.FrameLength = Chance.Range(0.01f, 0.07f);
            game.RunFrames();
        }

        // Put back before the next checks, which would otherwise run at the last random length.
        game.FrameLength = usual;
        Assert.True(head.PhysicalTransform.Position.Y > 1.35f);
        game.Choose(Key.Digit2, 1.3f);
        Assert.True(head.PhysicalTransform.Position.Y < 0.8f);
    }

    private static void MoveBodies(PlayedGame game)
    {
        game.GoOnTo("Moving bodies");
        game.Run(1f);
        game.Choose(Key.Digit3, 0.4f);
        PinRigidbodyByForce pin = The<PinRigidbodyByForce>();
        // The body is moved by physics, so it may trail its target a little in place and by up to
        // 25 degrees in rotation.
        VectorAssert.Near(pin.moveTo.Position, pin.body.Position, within: 0.2f);
        Assert.InRange(Maths.Angle(pin.moveTo.Rotation, pin.body.Rotation), 0f, 25f);
        VectorAssert.Near(The<SetJointTarget>()._target.Position, The<SetJointTarget>().Transform.Position, within: 0.35f);
        Assert.InRange(Named("Passenger").Position.X, -2f, -1f);
        game.Choose(Key.Digit1, 0.8f);
        // After Digit1 both bodies must have dropped, which shows that nothing holds them up any
        // more.
        Assert.True(pin.body.Position.Y < 0.5f && The<RigidbodyLerp>().Transform.Position.Y < 0.5f);
    }

    private static void LoseBalance(PlayedGame game)
    {
        game.GoOnTo("Losing balance");
        CharacterActiveRagdoll ragdoll = The<CharacterActiveRagdoll>();
        game.Choose(Key.Digit3, 0.1f);
        // One wound weakens the last muscle's pin to about a quarter, but must not cost the
        // ragdoll its balance.
        Assert.InRange(ragdoll.ActiveRagdollBody.Muscles[^1].PinMultiplier, 0.2f, 0.3f);
        Assert.Equal(RagdollState.Balanced, ragdoll.CurrentState);
        ragdoll._maxGeneralPinValue = 0.8f;
        game.Choose(Key.Digit2, 0.7f);
        Assert.Equal(RagdollState.Unbalanced, ragdoll.CurrentState);
        // No input is given here: the ragdoll has to regain its balance by itself, and the pelvis
        // height then confirms that it stands.
        game.RunUntil(() => ragdoll.CurrentState == RagdollState.Balanced, seconds: 10f);
        Assert.True(ragdoll.PelvisMuscle.Body.Position.Y > 0.8f);

        // With the wound given earlier this makes five, after which the ragdoll must be dead and
        // its muscles without weight.
        for (int wound = 0; wound < 4; wound++)
            game.Choose(Key.Digit3, 0.1f);

        game.Run(2f);
        game.Picture("dead");
        Assert.Equal((RagdollState.Dead, 0f), (ragdoll.CurrentState, ragdoll.ActiveRagdollBody.MuscleWeight));
        Assert.True(ragdoll.PelvisMuscle.Body.Position.Y < 0.4f);
    }

    private static void BowlOver(PlayedGame game)
    {
        game.GoOnTo("Older characters");
        TestGrab grab = The<TestGrab>();
        // Grabber can still be null when the page opens, and the lines below rely on it.
        game.RunUntil(() => grab.Grabber is not null);
        game.Choose(Key.Digit1, 0.6f);
        Assert.True(grab.Grabber.GetInteractive<IGrabber>()!.HasGrabbable);
        game.Choose(Key.Digit3, 0.4f);
        Assert.False(grab.Grabber.GetInteractive<ICharacter>()!.IsBalanced);

        game.Press(Key.Digit5);
        // Digit5 replaces the character, so the old component must be gone and a new one ready.
        // Scene.Find is used because The would throw while neither exists.
        game.RunUntil(() => !grab.IsAlive() && Scene.Find<TestGrab>()?.Grabber is not null);
        game.Run(0.5f);
        game.Choose(Key.Digit4, 0.6f);
        game.Picture("maimed");
        // Looked up afresh, since the earlier character no longer exists.
        Assert.True(The<RagdollCharacterController>().IsMaimed);
        Assert.InRange(The<RagdollCharacterController>()._characterHealth.CurentHealth, 0, 90);
    }

    private static void PoseAndDress(PlayedGame game)
    {
        game.GoOnTo("Hands and skins");
        game.Click("Two fingers");
        game.Click("Copy the hand");
        game.Click("Apply the skin");
        game.Run(0.2f);
        game.Picture("hands");
        // The lists are compared bone by bone in tree order, so the hands must match in bone count
        // as well as in rotation.
        Assert.Equal(Rotations("Model hand"), Rotations("Copied hand"));
        // The skin must hang on the rig's own head bone; with bones of its own it would not follow
        // the animation.
        Assert.Contains(The<RigAnimator>().Bone(HumanBone.Head), Named("Dummy/Animator/Meshes/Zombie").Require<SkinnedVisual>().Bones);

        static List<Quaternion> Rotations(string hand) => Named(hand).Tree().ConvertAll(bone => bone.LocalRotation);
    }
}
