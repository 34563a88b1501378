using Tarnwick.Toolkit.Graphs;

/// <summary>Notes whether a follower is idle. It is in no graph.</summary>
public sealed class PathFollowerGetIsDone : GraphAction
{
    internal Variable<IPathFollower> _pathFollower = new();
    internal Variable<bool> _isDone = new();

    protected override void WhenStarted()
    {
        _isDone.Value = _pathFollower.Value.IsNotFollowingOrSeekingPath;
        End();
    }
}
