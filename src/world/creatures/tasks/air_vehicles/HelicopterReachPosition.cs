using Tarnwick.Toolkit.Graphs;

/// <summary>Sends a helicopter to a point, and ends without waiting for it.</summary>
public sealed class HelicopterReachPosition : GraphAction
{
    internal Variable<HelicopterPathFollower> _pathFollower = new();
    internal Variable<Vector3> _targetPosition = new();

    protected override void WhenStarted()
    {
        _pathFollower.Value.SetPathWithPoint(_targetPosition.Value);
        End();
    }
}
