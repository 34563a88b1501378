using Tarnwick.Toolkit.Graphs;

/// <summary>Rides a bike about at random.</summary>
public sealed class BikeWander : WheeledWander
{
    internal Variable<BikePathFollower> _pathFollower = new();

    protected override WheeledPathFollower Follower => _pathFollower.Value;
}
