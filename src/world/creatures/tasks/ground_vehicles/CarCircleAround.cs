/*
 * Keeps a car circling by asking for one route at a time: when the follower is idle, an update
 * works out the next corner from where the car is now and seeks a path to it. The action never
 * ends itself, so it runs until it is stopped, which also drops the route.
 */
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;

/// <summary>Drives a car round a circle, from corner to corner.</summary>
public sealed class CarCircleAround : GraphAction
{
    private const int LeastCorners = 2;

    internal Variable<Car> _car = new();
    internal Variable<CarPathFollower> _carPathFollower = new();

    /// <summary>Puts the centre just behind where the car is at the start.</summary>
    internal Variable<bool> _circleAutoCenterIsEnabled = new();
    internal Variable<Vector3> _circleCenterPosition = new();
    internal Variable<float> _circleRadius = new();
    internal Variable<float> _circleLengthPerVertex = new();
    internal Variable<bool> _circleIsClockwise = new();

    protected override void WhenStarted()
    {
        _carPathFollower.Value.StopFollowingAndCancelPathRequests();
        // The car starts one Forward vector from this centre, so its first bearing is the way it
        // faces, and the first corner is one step round from there.
        if (_circleAutoCenterIsEnabled.Value)
            _circleCenterPosition.Value = _car.Value.Transform.Position - _car.Value.Transform.Forward;
    }

    protected override void EachUpdate()
    {
        CarPathFollower follower = _carPathFollower.Value;
        // Asked only when idle, as the corner is measured from the car and would keep moving ahead
        // of it.
        if (follower.IsNotFollowingOrSeekingPath)
            follower.SeekAndThenSetPath(Route.To(follower.GetPathBeginTransform().Position, MakeNextCorner()));
    }

    protected override void WhenStopped() => _carPathFollower.Value.StopFollowingAndCancelPathRequests();

    private Vector3 MakeNextCorner()
    {
        int corners = CircleUtility.MakeVertexCount(LeastCorners, _circleRadius.Value, _circleLengthPerVertex.Value);
        float step = CircleUtility.SetClockwise(CircleUtility.MakeVertexAngle(corners), _circleIsClockwise.Value);
        return CircleUtility.MakeNextCirclePointWithAngleOffset(
            _circleCenterPosition.Value, _circleRadius.Value, step, _car.Value.Transform.Position);
    }
}
