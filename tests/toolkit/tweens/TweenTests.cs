/*
 * Plays tweens on one object by running the engine for set times, then compares position, scale
 * and callbacks with values worked out by hand. Nothing starts the tweens explicitly; creating
 * them is enough, and the engine's frames drive them. Every test gets a fresh engine and object.
 */
namespace Tarnwick.Toolkit.Tests;

using Tarnwick.Toolkit.Tweens;

public sealed class TweenTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly Transform _thing = new SceneObject("thing").Transform;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void ASequenceStartsEachTweenWhereTheLastEndedAndCallsOncePerLoop()
    {
        int calls = 0;
        new TweenSequence()
            .Append(_thing.TweenPosition(Vector3.Right, 1f))
            .AppendCall(() => calls++)
            .Append(_thing.TweenPosition(Vector3.Right * 3f, 1f).Eased(Ease.Linear))
            .Looped(2);

        _engine.Run(0.5f);
        // Halfway through its second, the default ease has already covered 0.75 of the way, as 1 -
        // 0.5² does.
        Assert.Equal(0.75f, _thing.Position.X, 2);
        _engine.Run(1f);
        // Half of the linear second tween: from 1, where the first one ended, to 3 gives 2.
        Assert.Equal(2f, _thing.Position.X, 2);
        _engine.Run(1f);
        // At 2.5 s the second loop is half a second old and has begun again from 0.
        Assert.Equal(0.75f, _thing.Position.X, 2);
        _engine.Run(2f);
        Assert.Equal((3f, 2), (_thing.Position.X, calls));
    }

    [Fact]
    public void APunchCompletedEarlyEndsWhereItBeganAndRealTimeIgnoresAPause()
    {
        Clock.Scale = 0.001f;
        _thing.PunchScale(Vector3.One, 0.2f).InRealTime().Then(() => Assert.Fail("Completed without callbacks."));
        _engine.Run(0.1f);
        // The punch peaks at half its time, at 1 + 1 = 2. In scaled time only 0.0001 s would have
        // passed and the scale would hardly have moved.
        Assert.Equal(2f, _thing.LocalScale.X, 2);

        Tween.CompleteAll(_thing);
        Assert.Equal((Vector3.One, false), (_thing.LocalScale, Tween.IsTweening(_thing)));
    }

    [Fact]
    public void ATweenDiesWithItsTarget()
    {
        Tween tween = _thing.TweenPosition(Vector3.Up, 0.2f).Then(() => Assert.Fail("The target is gone."));
        _thing.SceneObject.Destroy();
        // Runs well past the tween's 0.2 s, so a callback that outlived the target would fail the
        // test.
        _engine.Run(0.5f);
        Assert.False(tween.IsRunning);
    }
}
