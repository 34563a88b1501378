/*
 * Alternates between two kinds of action, a trip or a wait, and draws the next one when the
 * current one is over. Every update looks for targets first, so a sighting cuts either kind short:
 * the first target in the set is stored and the action ends. Stopping also drops the route.
 */
using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

public enum TankSeekActionType { Travel, Wait }

/// <summary>Patrols by random trips and pauses, until the tank sees a target.</summary>
public sealed class TankSeek : GraphAction
{
    internal Variable<Tank> _tank = new();
    internal Variable<TankPathFollower> _pathFollower = new();
    internal Variable<float> _travelProbability = new();
    internal Variable<float> _travelMinPathLength = new();
    internal Variable<float> _travelMaxPathLength = new();

    /// <summary>When set, every action is a trip there.</summary>
    internal Variable<Transform?> _travelForceDestinationTransform = new();
    internal Variable<float> _movementNormalizedSpeedMin = new();
    internal Variable<float> _movementNormalizedSpeedMax = new();
    internal Variable<float> _waitMinDuration = new();
    internal Variable<float> _waitMaxDuration = new();
    internal Variable<AimTargetFrame?> _target = new();

    private TankSeekActionType _actionType;
    /// <summary>
    /// Has a meaning only during a wait; a trip leaves the old value in place.
    /// </summary>
    private float _waitEndedTime;

    protected override void WhenStarted() => ChooseAction();

    protected override void EachUpdate()
    {
        if (_tank.Value.MakeVisibleAndAliveTargetSet() is [var nearest, ..])
        {
            _target.Value = nearest;
            End();
        }
        else if (_actionType == TankSeekActionType.Wait ? Clock.Time >= _waitEndedTime : _pathFollower.Value.IsNotFollowingOrSeekingPath)
        {
            // A wait is over by the clock and a trip once the follower is idle. A wait of 3
            // seconds drawn at 10 ends on the first update at 13 or later.
            ChooseAction();
        }
    }

    protected override void WhenStopped() => _pathFollower.Value.StopFollowingAndCancelPathRequests();

    private void ChooseAction()
    {
        // A living forced destination wins whatever the draw. Once it is no longer alive, the
        // probability decides again.
        if (Chance.Value <= _travelProbability.Value || _travelForceDestinationTransform.Value.IsAlive())
            Travel();
        else
            (_actionType, _waitEndedTime) =
                (TankSeekActionType.Wait, Clock.Time + Chance.Range(_waitMinDuration.Value, _waitMaxDuration.Value));
    }

    private void Travel()
    {
        TankPathFollower follower = _pathFollower.Value;
        _actionType = TankSeekActionType.Travel;
        follower.FullNormalizedSpeed = Chance.Range(_movementNormalizedSpeedMin.Value, _movementNormalizedSpeedMax.Value);
        Vector3 way = VectorUtility.MapXYToXZ3(Chance.InUnitCircle) * Chance.Range(_travelMinPathLength.Value, _travelMaxPathLength.Value);
        // The random way counts only without a living forced destination. It is added to where the
        // body is now, so trips follow on from one another.
        follower.SeekPathTo(_travelForceDestinationTransform.Value.IfAlive()?.Position ?? follower.BodyTransform.Position + way);
    }
}
