using Tarnwick.Toolkit.Graphs;

/// <summary>Stops a follower and drops its open request.</summary>
public sealed class PathFollowerStop : GraphAction
{
    internal Variable<IPathFollower> _pathFollower = new();

    protected override void WhenStarted()
    {
        _pathFollower.Value.StopFollowingAndSeeking();
        End();
    }
}
