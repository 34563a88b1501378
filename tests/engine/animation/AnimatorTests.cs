/*
 * Drives a RigAnimator and a ClipPlayer on a figure with two bones and reads the outcome from the
 * bones, the figure's position and recorded events. Control installs a one-layer controller built
 * from the given states. Holding makes clips that keep both bones at a fixed x, so a mixed x shows
 * how much each clip weighs. The tests then run engine frames and compare.
 */
namespace Tarnwick.Engine.Tests.Animation;

using Tarnwick.Engine.Animation;

public sealed class AnimatorTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly SceneObject _figure = new("Figure");
    private readonly Transform _arm;
    private readonly Transform _leg;
    private readonly RigAnimator _animator;
    private readonly ClipPlayer _player;

    public AnimatorTests()
    {
        (_arm, _leg) = (_figure.AddChild("arm").Transform, _figure.AddChild("leg").Transform);
        _animator = _figure.Add(new RigAnimator());
        _player = _figure.Add(new ClipPlayer());
    }

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// The clips at 0, 1 and 2 hold x at 0, 2 and 10. Speed 1.5 lies halfway between the last two,
    /// giving 2 + 0.5 * 8 = 6, while -1 and 9 take the values of the nearest end.
    /// </summary>
    [Theory]
    [InlineData(-1f, 0f)]
    [InlineData(0.5f, 1f)]
    [InlineData(1.5f, 6f)]
    [InlineData(9f, 10f)]
    public void ABlendMixesItsNeighboursAndHoldsBeyondItsEnds(float parameter, float expected)
    {
        Control(new MotionState("Move", new MotionBlend("Speed", (0, Holding(0)), (1, Holding(2)), (2, Holding(10)))));
        _animator.Set("Speed", parameter);
        _engine.RunFrames();
        Assert.Equal(expected, _arm.LocalPosition.X, 3);
    }

    [Fact]
    public void ATriggerOpensOneCrossFadeAndBehavioursFollowIt()
    {
        Control(
            new MotionState("Idle", Holding(0)) { Exits = [new("Wave", 0.5f, When.Triggered("Go"))] },
            new MotionState("Wave", Holding(1)) { Exits = [new("Idle", 0f) { After = 1f }], Behaviours = [() => new Visits()] });
        // The twin is copied with the same controller but must get its own Visits instance, which
        // is why its log stays empty at the end.
        RigAnimator twin = _figure.Instantiate().Require<RigAnimator>();

        _animator.Trigger("Go");
        _engine.Run(0.25f);
        // The state already reads as Wave while the fade is under way. After 0.25 of 0.5 seconds
        // the arm is about halfway from 0 to 1.
        Assert.Equal("Wave", _animator.State().Name);
        Assert.InRange(_arm.LocalPosition.X, 0.45f, 0.55f);

        // By now Wave has left through its timed exit. One "entered" and one "left" show that the
        // trigger was used up, or Idle would have gone to Wave again.
        _engine.Run(2f);
        Assert.Equal("Idle", _animator.State().Name);
        Assert.Equal(["entered", "left"], _animator.Behaviours<Visits>().Single().Log);
        Assert.Empty(twin.Behaviours<Visits>().Single().Log);
    }

    [Fact]
    public void RootMotionFollowsScaleSpeedAndHeadingUnlessSomeoneTakesIt()
    {
        Control(new MotionState("Walk", new MotionClip("Walk", 1f) { Loops = true, RootVelocity = [Vector3.Forward] }));
        (_animator.AppliesRootMotion, _player.Speed) = (true, 0.5f);
        (_figure.Transform.LocalScale, _figure.Transform.Angles) = (new Vector3(4f), new Vector3(0, 90, 0));
        // One unit forward per second, times scale 4 and speed 0.5, gives 2 in one second. The yaw
        // of 90 degrees turns forward into +X.
        _engine.Run(1f);
        Assert.Equal(2f, _figure.Transform.Position.X, 2);

        Vector3 heard = Vector3.Zero;
        // With a subscriber on RootMoved the animator leaves the figure where it is, so X stays at
        // 2 while Velocity still reports 2 per second.
        _animator.RootMoved += () => heard = _animator.Velocity;
        _engine.Run(1f);
        Assert.Equal(2f, heard.X, 2);
        Assert.Equal(2f, _figure.Transform.Position.X, 2);
    }

    /// <summary>
    /// In 2.4 seconds the one-second loop passes 0, 0.5, 1, 1.5 and 2, hence five events. Frames of
    /// 0.08 seconds step over these moments, for example from 0.48 to 0.56, and must neither miss
    /// nor repeat one.
    /// </summary>
    [Theory]
    [InlineData(1f / 60f)]
    [InlineData(0.08f)]
    public void ALoopRaisesEachEventOncePerPass(float frameLength)
    {
        Control(new MotionState("Walk", new MotionClip("Walk", 1f) { Loops = true, Events = [new("left", 0f), new("right", 0.5f)] }));
        List<string> heard = [];
        _animator.EventRaised += moment => heard.Add(moment.Name);
        _engine.FrameLength = frameLength;
        _engine.Run(2.4f);
        Assert.Equal(["left", "right", "left", "right", "left"], heard);
    }

    [Fact]
    public void ACueCoversTheControllerCallsBackInOrderAndHandsBack()
    {
        Control(new MotionState("Idle", Holding(1)));
        List<string> heard = [];
        // At speed 2 the one-second clip lasts 0.5 seconds, so it still plays at 0.4 and is over
        // at 0.9.
        var cue = new ClipCue { Clip = Holding(5), Speed = 2f };
        // Added out of order on purpose of the check below: callbacks are raised by their time,
        // 0.4 before 0.6.
        cue.AddCallback(0.6f, () => heard.Add("close"));
        cue.AddCallback(0.4f, () => heard.Add("open"));
        cue.RemoveCallback(cue.AddCallback(0.5f, () => heard.Add("removed")));
        cue.Interrupted += () => heard.Add("interrupted");
        cue.Ended += () => heard.Add("ended");
        // Handing back from within Ended lets the controller's Idle show again, which brings the
        // arm from 5 to 1.
        cue.Ended += () => _player.ReturnToController();

        ClipRun run = _player.Play(cue);
        _engine.Run(0.4f);
        Assert.True(run.IsPlaying);
        Assert.Equal(5f, _arm.LocalPosition.X, 3);

        _engine.Run(0.5f);
        Assert.False(run.IsPlaying);
        Assert.Equal(1f, _arm.LocalPosition.X, 3);
        Assert.Equal(["open", "close", "ended"], heard);
    }

    [Fact]
    public void ACueThatIsReplacedNeverEndsAndABurstOfThemKeepsThePoseWhole()
    {
        (int ended, int interrupted) = (0, 0);
        var cue = new ClipCue { Clip = Holding(5), FadeSeconds = 0.5f };
        cue.Ended += () => ended++;
        cue.Interrupted += () => interrupted++;
        ClipRun first = _player.Play(cue);
        // Stops short of the clip's one second, so the first run is still playing when it is
        // replaced.
        _engine.Run(0.9f);
        for (int i = 0; i < 20; i++)
        {
            // Each replay interrupts the run before it, which makes 20 interruptions and no end.
            // Three frames are much shorter than the 0.5 second fade, so fades pile up, and x
            // stays at 5 only if their weights still add up to one.
            _player.Play(cue);
            _engine.RunFrames(3);
            Assert.Equal(5f, _arm.LocalPosition.X, 3);
            Assert.False(first.IsPlaying);
        }

        Assert.Equal((0, 20), (ended, interrupted));
    }

    [Fact]
    public void AMaskedLayerMovesOnlyItsBonesAndLeavesScaleAlone()
    {
        Control(new MotionState("Idle", Holding(1)));
        ClipLayer carry = _player.Layer(3);
        (carry.Mask, carry.RestingClip, carry.Weight) = (new BoneMask("arm"), Holding(3), 0.5f);
        // Copying after the layer is set up checks that mask, resting clip and weight come along
        // with the copy.
        Transform copy = _figure.Instantiate().Transform;
        copy.Find("leg")!.LocalScale = Vector3.Zero;
        _engine.RunFrames();
        // The arm is at 1 + 0.5 * (3 - 1) = 2. The leg is outside the mask and stays at 1, and its
        // zero scale survives because the clips have no scale track.
        Assert.Equal((2f, 1f), (copy.Find("arm")!.LocalPosition.X, copy.Find("leg")!.LocalPosition.X));
        Assert.Equal(Vector3.Zero, copy.Find("leg")!.LocalScale);
    }

    [Fact]
    public void SwappedClipsKeepTheStateAndADisabledAnimatorWritesNothing()
    {
        MotionClip wave = Holding(1);
        Control(new MotionState("Idle", Holding(0)), new MotionState("Wave", wave));
        _animator.Play("Wave");
        // The new controller must stay in Wave, now with the swapped clip: 7 is expected, where a
        // restart in Idle would give 0.
        _animator.Controller = _animator.Controller!.WithClips((wave, Holding(7)));
        // An unknown state logs one line and leaves the current state playing.
        _animator.FadeTo("Missing", 0.1f);
        _engine.RunFrames();
        Assert.Equal(7f, _leg.LocalPosition.X, 3);
        Assert.Equal(1, _engine.CountLines("no state \"Missing\""));

        _animator.IsEnabled = false;
        // An animator that still wrote would put the leg back to x 7.
        _leg.LocalPosition = Vector3.Up;
        _engine.RunFrames();
        Assert.Equal(Vector3.Up, _leg.LocalPosition);
    }

    private static MotionClip Holding(float x) =>
        new("Holding", 1f, new BoneTrack("arm") { Positions = [new(x, 0, 0)] }, new BoneTrack("leg") { Positions = [new(x, 0, 0)] });

    private void Control(params MotionState[] states) => _animator.Controller = new MotionController(new MotionLayer(states));

    private sealed class Visits : StateBehaviour
    {
        public List<string> Log { get; } = [];

        public override void WhenEntered(RigAnimator animator, StateView state) => Log.Add("entered");

        public override void WhenLeft(RigAnimator animator, StateView state) => Log.Add("left");
    }
}
