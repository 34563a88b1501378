/*
 * Checks where a pursuer is told to aim, which targets a filter lets through and what a destroyed
 * target is worth. The tests put a Quarry on a scene object, read it directly or through an
 * AimTargetFrame, and share one engine per test, started by the field initializer and ended by
 * Dispose.
 */
namespace Tarnwick.Gameplay.Tests;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;

public sealed class AimTargetTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData(40f, 0.5f, 0.5f)]
    [InlineData(100f, 0.5f, 0.3f)]
    [InlineData(10f, 0f, 3f)]
    [InlineData(0f, 0.7f, 0.7f)]
    public void APursuerLeadsByItsTimeOfFlight(float speed, float maxDuration, float seconds)
    {
        // The runner is 30 units ahead and moves sideways at 1 unit per second, so the predicted X
        // equals the seconds of lead. Speed 40 needs 0.75 s and is capped at 0.5; speed 100 needs
        // 0.3. A cap of 0 means no cap (30 / 10 = 3), and speed 0 falls back to the cap itself.
        var runner = new SceneObject("Runner");
        runner.Transform.Position = Vector3.Forward * 30f;
        runner.Add<Body>().Velocity = Vector3.Right;
        IAimTarget target = runner.Add<Quarry>();

        Assert.Equal(seconds, target.MakePositionWithProportionalPrediction(Vector3.Zero, speed, maxDuration).Position.X, 1e-4f);
    }

    [Theory]
    [InlineData(AimTargetTag.LivingBeing, true, AimTargetTag.None, false, true)]
    [InlineData(AimTargetTag.LivingBeing, false, AimTargetTag.None, false, false)]
    [InlineData(AimTargetTag.LivingBeing | AimTargetTag.Prey, true, AimTargetTag.Prey, false, false)]
    [InlineData(AimTargetTag.All, true, AimTargetTag.None, false, false)]
    [InlineData(AimTargetTag.Prop, true, AimTargetTag.Prop, true, true)]
    [InlineData(AimTargetTag.None, true, AimTargetTag.None, true, false)]
    public void FiltersGoByTagsAndState(AimTargetTag tags, bool functional, AimTargetTag banned, bool propsAllowed, bool passes)
    {
        Quarry target = new SceneObject("Target").Add(new Quarry { Tags = tags, AimTargetIsIgnored = !functional });
        // One banned tag is enough to reject a target that has others too, while an allowed Prop
        // passes even when Prop is banned.
        var filter = new AimTargetFilter { BannedTags = banned, PropTagIsAllowed = propsAllowed };

        Assert.Equal(passes, filter.Match(AimTargetFrame.From(target)));
    }

    [Fact]
    public void ADestroyedTargetIsWorthNothing()
    {
        Quarry target = new SceneObject("Target").Add(new Quarry { Tags = AimTargetTag.Prey });
        // The search starts at the child and climbs to the Quarry on its parent; the 2 passed here
        // comes back as the score.
        Assert.True(AimTargetFrame.TryFromFirstComponentInParent(target.SceneObject.AddChild("Leg"), out AimTargetFrame? frame, 2f));
        Assert.Equal(2f, frame.GetScore(true));

        target.SceneObject.DestroyNow();

        Assert.Equal((false, 0f, false), (frame.IsValid, frame.GetScore(false), new AimTargetFilter().Match(frame)));
    }

    private sealed class Quarry : InteractableObject
    {
        public AimTargetTag Tags { get; init; }

        public override AimTargetPosition MakePosition(AimTargetMakePositionArgs args) =>
            base.MakePosition(args).WithAutoPrediction(Rigidbody!, args);

        public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args) =>
            AimTargetStatus.Make(Tags).WithIsFunctional(!AimTargetIsIgnored);
    }
}
