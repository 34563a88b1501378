/*
 * Loops over a trip and a rest: it seeks a path to a random offset from the body, waits frame by
 * frame for the arrival, then stands for a random time. The follower's GoalReached event tells the
 * routine of the arrival through _hasArrived, and nothing else here ends a trip.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Goes from one random spot to the next, and lingers at each.</summary>
public sealed class Wandering : RoutineAction
{
    public Variable<MovementSpeed> MovementSpeed = new();

    internal Variable<Humanoid> _humanoid = new();
    internal Variable<HumanoidPathFollower> _pathFollower = new();
    internal Variable<float> _travelMinPathLength = new();
    internal Variable<float> _travelMaxPathLength = new();
    internal Variable<float> _waitMinDuration = new();
    internal Variable<float> _waitMaxDuration = new();

    private bool _hasArrived;

    protected override IEnumerator<Wait> Run()
    {
        HumanoidPathFollower follower = _pathFollower.Value;
        _humanoid.Value.SetMovementSpeed(MovementSpeed.Value);
        _humanoid.Value.StandDown();
        follower.GoalReached += NoteArrival;
        while (true)
        {
            // Cleared before the path is sought, so that the last arrival does not end this trip,
            // and one reported at once is not lost.
            _hasArrived = false;
            Vector3 way = VectorUtility.MapXYToXZ3(Chance.InUnitCircle)
                * Chance.Range(_travelMinPathLength.Value, _travelMaxPathLength.Value);
            follower.SeekPathTo(follower.BodyTransform.Position + way);
            while (!_hasArrived)
                yield return Wait.NextFrame;

            follower.StopFollowing();
            yield return Wait.Seconds(Chance.Range(_waitMinDuration.Value, _waitMaxDuration.Value));
        }
    }

    protected override void WhenStopped()
    {
        base.WhenStopped();
        // Pairs with the subscription in Run. Without it, each new start would leave one more
        // handler on the follower.
        _pathFollower.Value.GoalReached -= NoteArrival;
        _pathFollower.Value.StopFollowing();
    }

    private void NoteArrival() => _hasArrived = true;
}
