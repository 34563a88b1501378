/*
 * Asks for a route away from the threat at the start, then decides on each update whether to end,
 * to ask again or to let the follower run on. Stopping the task drops both the route and any open
 * request.
 */
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;

/// <summary>Runs from a point until it is far enough away or, if asked, has run for long enough.</summary>
public sealed class CreatureFlee : GraphAction
{
    /// <summary>
    /// The search length is given in route cost, here the cost of 20 metres.
    /// </summary>
    private const int SearchLength = 20 * Route.CostPerMetre;

    internal Variable<CreaturePathFollower> _pathFollower = new();
    internal Variable<Vector3> _threatPosition = new();
    internal Variable<float> _threatTooFarDistance = new();
    internal Variable<bool> _threatTimeoutIsEnabled = new();
    internal Variable<float> _threatTimeout = new();
    internal Variable<float> _pathForceUpdateInterval = new();
    internal Variable<float> _movementNormalizedSpeed = new();

    private CreaturePathFollower Follower => _pathFollower.Value;

    protected override void WhenStarted()
    {
        Follower.FullNormalizedSpeed = _movementNormalizedSpeed.Value;
        SeekWayOut();
    }

    protected override void EachUpdate()
    {
        bool isTimedOut = _threatTimeoutIsEnabled.Value && Elapsed >= _threatTimeout.Value;
        // Ending is checked first, so no route is sought on the last update. Distance alone can
        // end the flight even with the timeout enabled.
        if (isTimedOut || Vector3.Distance(Follower.BodyTransform.Position, _threatPosition.Value) >= _threatTooFarDistance.Value)
            End();
        else if (Clock.Time - Follower.PathSetTime >= _pathForceUpdateInterval.Value || Follower.IsNotFollowingOrSeekingPath)
            SeekWayOut();
    }

    protected override void WhenStopped() => Follower.StopFollowingAndSeeking();

    private void SeekWayOut() =>
        Follower.SeekAndThenSetPath(Route.Fleeing(Follower.BodyTransform.Position, _threatPosition.Value, SearchLength));
}
