using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while a follower neither walks nor waits for a route.</summary>
public sealed class PathFollowerIsDone : GraphCondition
{
    internal Variable<IPathFollower> _pathFollower = new();

    protected override bool Check() => _pathFollower.Value.IsNotFollowingOrSeekingPath;
}
