/*
 * Sets a climbing path afresh on each update until the path's begin position is near enough to the
 * target height, then ends; stopping halts the follower.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Climbs straight ahead to a height.</summary>
public sealed class AircraftReachHeight : GraphAction
{
    private const float Tolerance = 1f;

    internal Variable<AircraftPathFollower> _pathFollower = new();
    internal Variable<float> _targetWorldHeight = new();

    protected override void EachUpdate()
    {
        _pathFollower.Value.SetPathToReachHeight(_targetWorldHeight.Value);
        // For a target of 100, a height of 99 is enough, and an aeroplane that is already higher
        // ends on its first update.
        if (_pathFollower.Value.PathBeginPosition.Y >= _targetWorldHeight.Value - Tolerance)
            End();
    }

    protected override void WhenStopped() => _pathFollower.Value.StopFollowing();
}
