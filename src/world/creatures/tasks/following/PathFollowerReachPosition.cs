using Tarnwick.Toolkit.Graphs;

/// <summary>Sends a follower to a point, without waiting for it to get there.</summary>
public sealed class PathFollowerReachPosition : GraphAction
{
    internal Variable<IPathFollower> _pathFollower = new();
    internal Variable<Vector3> _targetPosition = new();

    /// <summary>Leaves a busy follower alone.</summary>
    public bool _checkIsDoneIsEnabled;

    /// <summary>Sends even a busy follower anew once the point has moved by <see cref="_forceUpdateMinDistance"/>.</summary>
    public bool _forceUpdateIsEnabled;
    public float _forceUpdateMinDistance;

    protected override void WhenStarted()
    {
        End();
        (IPathFollower follower, Vector3 target) = (_pathFollower.Value, _targetPosition.Value);
        bool hasMoved = _forceUpdateIsEnabled && follower.PathMisses(target, _forceUpdateMinDistance);
        if (!_checkIsDoneIsEnabled || hasMoved || follower.IsNotFollowingOrSeekingPath)
            follower.SeekPathTo(target);
    }
}
