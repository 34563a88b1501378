/*
 * Two things run side by side: the routine shoots and rests for 1.5 seconds each in turn, while
 * every update points the look at a living target. The bursts do not ask about the target, so they
 * go on without one.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Fires long bursts at a target, without ever reloading.</summary>
public sealed class RangeFighting : RoutineAction
{
    private const float BurstSeconds = 1.5f;

    internal Variable<HumanoidPathFollower> _pathFollower = new();
    internal Variable<Humanoid> _humanoid = new();
    internal Variable<InteractableTrigger?> _target = new();

    protected override IEnumerator<Wait> Run()
    {
        _humanoid.Value.SquareUp();
        while (true)
        {
            _humanoid.Value.Shot();
            yield return Wait.Seconds(BurstSeconds);
            _humanoid.Value.StopShooting();
            yield return Wait.Seconds(BurstSeconds);
        }
    }

    protected override void EachUpdate()
    {
        if (_target.Value.IfAlive() is { } target)
            _humanoid.Value.LookAtPoint(target.Transform.Position);
    }

    protected override void WhenStopped()
    {
        _pathFollower.Value.StopFollowing();
        // The routine can be cut off in the middle of a burst, before its own call to stop.
        _humanoid.Value.StopShooting();
        base.WhenStopped();
    }
}
