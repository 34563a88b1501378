using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a helicopter has got to where it was sent.</summary>
public sealed class HelicopterPositionIsReached : GraphCondition
{
    internal Variable<HelicopterPathFollower> _pathFollower = new();

    protected override bool Check() => !_pathFollower.Value.IsFollowing;
}
