/*
 * Sets the pace and lowers the guard once, then keeps seeking a path to where a living target is
 * at that moment. While there is none, the last route is left as it is. The loop runs until the
 * action is stopped.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Goes after a target, with a new route twice a second.</summary>
public sealed class ChaseToTarget : RoutineAction
{
    private const float SecondsBetweenRoutes = 0.5f;

    internal Variable<Humanoid> _humanoid = new();
    internal Variable<HumanoidPathFollower> _pathFollower = new();
    internal Variable<IAimTarget?> _target = new();
    internal Variable<MovementSpeed> _chaseSpeed = new();

    protected override IEnumerator<Wait> Run()
    {
        _humanoid.Value.SetMovementSpeed(_chaseSpeed.Value);
        _humanoid.Value.StandDown();
        while (true)
        {
            // The wait comes first, so the first route is sought half a second after the start.
            yield return Wait.Seconds(SecondsBetweenRoutes);
            if (_target.Value.IfAlive() is { } target)
                _pathFollower.Value.SeekPathTo(target.PositionToAimAt());
        }
    }

    protected override void WhenStopped()
    {
        _pathFollower.Value.StopFollowing();
        base.WhenStopped();
    }
}
