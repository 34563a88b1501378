using Tarnwick.Toolkit.Graphs;

/// <summary>Drives a car about at random.</summary>
public sealed class CarWander : WheeledWander
{
    internal Variable<CarPathFollower> _carPathFollower = new();

    protected override WheeledPathFollower Follower => _carPathFollower.Value;
}
