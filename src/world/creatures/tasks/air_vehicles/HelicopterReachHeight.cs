/*
 * Sets a single path at the start, which keeps the follower's X and Z and changes only Y, and ends
 * once the follower has stopped following.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Goes straight up or down to a height.</summary>
public sealed class HelicopterReachHeight : GraphAction
{
    internal Variable<HelicopterPathFollower> _pathFollower = new();
    internal Variable<float> _targetWorldHeight = new();

    /// <summary>
    /// The height is read here only, so a later change needs a new start.
    /// </summary>
    protected override void WhenStarted() =>
        _pathFollower.Value.SetPathWithPoint(_pathFollower.Value.PathBeginPosition with { Y = _targetWorldHeight.Value });

    protected override void EachUpdate()
    {
        if (!_pathFollower.Value.IsFollowing)
            End();
    }

    protected override void WhenStopped() => _pathFollower.Value.StopFollowing();
}
