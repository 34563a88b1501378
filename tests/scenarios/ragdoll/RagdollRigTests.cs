/*
 * Tests one ragdoll rig at a time: how it falls, takes pushes, gets up, dies, is copied, scaled,
 * pulled and held up by its muscles. Standing builds a person in the yard and waits until the rig
 * is ready, and the tests then change its mode and run the engine by steps, frames or seconds.
 * They compare the animated Source bones with the simulated bodies, and use Momentum where a push
 * has to add up. The engine and the yard are made anew for each test, since xUnit creates an
 * instance per test.
 */
namespace Tarnwick.Scenarios.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

public sealed class RagdollRigTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the engine is already running when the yard is
    /// created. Keep this order.
    /// </summary>
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly RagdollYard _yard = new();

    /// <summary>
    /// xUnit calls this after each test, which ends that test's engine before the next one starts
    /// its own.
    /// </summary>
    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ADisabledRigFallsFromTheAnimatedPoseAndTellsItsListenersBeforeThePush()
    {
        // Five metres up nothing touches the ground, so the push and gravity alone decide the
        // speeds measured below.
        RagdollRig rig = Standing(new Vector3(3f, 5f, 0f));
        // Collects modes and events in one list, so that the final check covers their order as
        // well. The later Fall adds nothing, because the rig is already falling.
        List<string> heard = [];
        rig.ModeChanged += () => heard.Add($"{rig.Mode}");
        rig.LostBalance.Invoked += () => heard.Add("lost");
        rig.RegainedBalance.Invoked += () => heard.Add("regained");
        Vector3 before = rig.Root.Require<Body>().Velocity;
        Assert.False(rig.IsEnabled);

        rig.KnockDown(Vector3.Right * 100f, power: 2f);
        // Checked before any step has run: the bodies must start on the animated bones, to within
        // a tenth of a millimetre.
        Assert.All(rig.Bones, bone => Assert.InRange(Vector3.Distance(bone.Body.Position, bone.Source.Position), 0f, 1e-4f));
        _engine.RunSteps();

        Assert.Equal(4f, Momentum(rig).X / rig.TotalMass, 0.05f);
        // One step of 0.02 s under gravity takes away about 0.2 m/s, and the sideways push must
        // not change the fall otherwise.
        Assert.Equal(before.Y - 0.2f, Momentum(rig).Y / rig.TotalMass, 0.05f);
        rig.Fall();
        rig.Stand();
        Assert.Equal(["Falling", "lost", "Standing", "regained"], heard);
    }

    [Fact]
    public void APushWithADurationAddsUpToTheSame()
    {
        RagdollRig rig = Standing(Vector3.Up * 50f);
        rig.Fall();

        rig.Push(rig.Anchor, Vector3.Right * 100f, seconds: 0.21f);
        _engine.RunSteps(5);
        // Five steps make 0.1 s of the 0.21 s, so 47.6 of the 100 should have arrived.
        Assert.Equal(100f * 0.1f / 0.21f, Momentum(rig).X, 1f);
        _engine.RunSteps(10);
        // The duration is ten and a half steps. Eleven full portions would add up to 104.8,
        // outside the tolerance, so the last step may give only what is left.
        Assert.Equal(100f, Momentum(rig).X, 1.5f);
    }

    [Fact]
    public void TheRootKeepsUpWithAFallenBodyAndATeleportTakesBoth()
    {
        RagdollRig rig = Standing();
        rig.KnockDown(Vector3.Forward * 400f);
        _engine.Run(3f);
        Assert.True(rig.Root.Position.Z > 3f);
        Assert.InRange(Vector3.Distance(rig.Root.Position, rig.Anchor.Source.Position), 0f, 0.3f);

        var target = new Vector3(-20f, 0.2f, 4f);
        rig.Teleport(target, Quaternion.FromAngles(0f, 90f, 0f));
        _engine.RunSteps(2);
        Assert.InRange(Vector3.Distance(target, rig.Anchor.Source.Position), 0f, 0.3f);
        // A low speed two steps later shows that the jump of some 20 m was not taken for motion.
        Assert.InRange(RagdollYard.TopSpeed(rig), 0f, 1f);

        rig.Stand();
        rig.Teleport(Vector3.Zero);
        _engine.Run(4f);
        // Hips at 0.95 m are those of a person who stands at the origin, so nothing of the earlier
        // fall or teleport is left over.
        Assert.InRange(Vector3.Distance(Vector3.Up * 0.95f, rig.Anchor.Body.Position), 0f, 0.1f);
    }

    [Fact]
    public void ABodyGetsUpOnlyWhenAllowedAndEvenIfItNeverLiesStill()
    {
        RagdollRig rig = Standing();
        rig.KnockDown(Vector3.Forward * 100f);
        // Six seconds is long enough to come to rest, yet the rig must stay down until AutoGetUp
        // is enabled.
        _engine.Run(6f);
        Assert.True(rig.IsDown);

        rig.AutoGetUp.IsEnabled = true;
        float start = Clock.Time;
        _engine.RunUntil(() =>
        {
            // The condition also acts: setting the velocity at each poll keeps the body from lying
            // still, so only the time-out can get it up.
            rig.SetVelocity(Vector3.Right);
            return !rig.IsDown;
        });

        Assert.Equal(rig.AutoGetUp.TimeOut, Clock.Time - start, 0.1f);
    }

    [Fact]
    public void MusclesHoldTheAnimatedPoseUntilTheyFade()
    {
        RagdollRig rig = Standing(Vector3.Up * 3f);
        // Turns off the falling pose so that the muscles aim at the animated one. The hips are
        // then fixed in the air and tilted, and the muscles alone must hold up the rest of the
        // body.
        rig.FallingPose.IsEnabled = false;
        rig.MuscleMultiplier = 3f;
        rig.Fall();
        rig.Anchor.Body.IsKinematic = true;
        rig.Anchor.Body.Rotation *= Quaternion.FromAngles(35f, 0f, 0f);
        float HeadAboveHips() => rig.Bone(HumanBone.Head)!.Source.Position.Y - rig.Anchor.Source.Position.Y;

        _engine.Run(2f);
        Assert.InRange(HeadAboveHips(), 0.4f, 0.52f);
        rig.FadeMuscles(0f, seconds: 1f, delay: 0.5f);
        _engine.Run(1f);
        // After 1 s the delay has used 0.5 s and half of the fade is done, so the power is 0.5.
        Assert.Equal(0.5f, rig.MusclePower, 0.05f);
        _engine.Run(2f);
        // The limit of 0.39 m is just under the least height allowed while the muscles held, so
        // the head must have sunk.
        Assert.InRange(HeadAboveHips(), 0f, 0.39f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALifelessBodyCollapsesLiesStillAndNeverChangesModeAgain(bool diesStanding)
    {
        RagdollRig rig = Standing();
        if (!diesStanding)
            rig.KnockDown(Vector3.Back * 100f);

        _engine.Run(0.2f);
        rig.GoLifeless(jointSpring: 30f);
        rig.Animator!.IsEnabled = false;
        // Subscribed after GoLifeless, so a change made by that call does not count, but Stand and
        // KnockDown further down must cause none.
        rig.ModeChanged += () => Assert.Fail("The mode changed.");
        _engine.Run(4f);
        Assert.InRange(rig.Bone(HumanBone.Head)!.Source.Position.Y, 0f, 0.3f);
        Assert.InRange(RagdollYard.TopSpeed(rig), 0f, 0.05f);

        rig.Stand();
        rig.KnockDown(Vector3.Up * 300f);
        _engine.Run(0.3f);
        // A lifeless body still takes a push: it is thrown above 1 m although its mode stays the
        // same.
        Assert.True(rig.Anchor.Source.Position.Y > 1f);
    }

    [Fact]
    public void TheCopyOfAFallenBodyStandsOnItsOwnRoot()
    {
        RagdollRig rig = Standing();
        rig.KnockDown(Vector3.Forward * 100f);
        _engine.Run(2f);

        // The original lies away from its starting point. The copy must stand at X = 10 with its
        // hips at the usual 0.95 m, and not inherit the pose or the offset.
        RagdollRig copy = rig.Instantiate(new Vector3(10f, 1f, 0f), Quaternion.Identity);
        _engine.Run(2f);

        Assert.InRange(Vector3.Distance(new Vector3(10f, 0.95f, 0f), copy.Anchor.Body.Position), 0f, 0.1f);
    }

    [Fact]
    public void GrowingWhileDownLeavesTheJointsClosed()
    {
        RagdollRig rig = Standing();
        rig.KnockDown(Vector3.Forward * 100f);
        _engine.Run(2f);

        rig.Root.LocalScale = new Vector3(4f);
        // Scaling the root does not by itself move the joints' connected anchors here, so they are
        // multiplied by the same factor. The thigh of 0.42 m must then measure 1.68 m.
        rig.Bones.ForEach(bone => bone.Joint.ConnectedAnchor *= 4f);
        _engine.Run(2f);

        RagdollBone knee = rig.Bone(HumanBone.LeftLowerLeg)!;
        Assert.Equal(0.42f * 4f, Vector3.Distance(knee.Body.Position, knee.Parent!.Body.Position), 0.02f);
        Assert.InRange(rig.Anchor.Body.Position.Y, 0.2f, 1.5f);
    }

    [Fact]
    public void AMagnetReelsABodyInByItsHandAndLetsGo()
    {
        RagdollRig rig = Standing();
        var hook = new Vector3(0f, 8f, 5f);
        RagdollMagnet magnet = rig.SceneObject.AddChild("Hook", hook).Add(new RagdollMagnet { Rig = rig, Length = 1f });

        // Once the swing has died down, the rope carries the weight alone.
        _engine.Run(10f);
        // At rest the pull equals the weight, which takes a stretch of 1 / Stiffness beyond the
        // rope's length. A stiffness of 10 would add 0.1 m.
        Assert.Equal(magnet.Length + 1f / magnet.Stiffness, Vector3.Distance(hook, rig.Bone(HumanBone.RightHand)!.Source.Position), 0.15f);

        magnet.IsEnabled = false;
        _engine.Run(3f);
        Assert.InRange(rig.Anchor.Body.Position.Y, 0f, 0.5f);
    }

    [Fact]
    public void AnEnabledRigFollowsAMovingAnimationAndShowsAShoveWithoutFalling()
    {
        RagdollRig rig = Standing();
        // Standing goes over from the cheap way to the simulated one: the rig is enabled and its
        // bodies are freed to move under physics.
        rig.Require<CheapStanding>().IsEnabled = false;
        rig.IsEnabled = true;
        rig.SetKinematic(false);
        RagdollBone hand = rig.Bone(HumanBone.RightHand)!;
        for (int frame = 0; frame < 90; frame++)
        {
            // Set again in each frame, so that friction cannot slow the root and the bones have a
            // steady 4 m/s to follow.
            rig.Root.Require<Body>().Velocity = Vector3.Forward * 4f;
            _engine.RunFrames();
        }

        Assert.All(rig.Bones, bone => Assert.InRange(Vector3.Distance(bone.Dummy.Position, bone.Source.Position), 0f, 0.15f));
        _engine.Run(1.5f);
        Vector3 calm = hand.Source.Position;

        // A velocity change ignores mass, so the arm's bones get the same 6 m/s. The hand has to
        // move visibly and be back within 5 cm after 1.5 s, with the rig still standing.
        rig.Push(rig.Chain(ChainKind.RightArm)!, Vector3.Right * 6f, ForceKind.VelocityChange);
        _engine.Run(0.1f);
        Assert.True(hand.Source.Position.X - calm.X > 0.1f, $"The hand moved by {hand.Source.Position - calm}.");
        _engine.Run(1.5f);
        Assert.InRange(Vector3.Distance(hand.Source.Position, calm), 0f, 0.05f);
        Assert.Equal(RagdollMode.Standing, rig.Mode);
    }

    /// <summary>
    /// Sums mass times velocity. The forces in the joints cancel out in this sum, so it shows
    /// outside pushes alone, and divided by the total mass it gives the speed of the centre of
    /// mass.
    /// </summary>
    private static Vector3 Momentum(RagdollRig rig) => rig.Bodies.Aggregate(Vector3.Zero, (sum, body) => sum + body.Velocity * body.Mass);

    /// <summary>
    /// Runs 0.2 s before it hands over the rig, so callers have to read starting speeds and
    /// positions after this call.
    /// </summary>
    private RagdollRig Standing(Vector3 position = default)
    {
        RagdollRig rig = _yard.Person(position);
        _engine.Run(0.2f);
        Assert.True(rig.IsReady);
        return rig;
    }
}
