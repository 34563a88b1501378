/*
 * Supplies the walking half of a WaypointFollower: requests go to the route seeker, and the base
 * class's physics step picks the way-point and speed that RootMotionSteering turns into movement.
 */
using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Toolkit.Paths;

/// <summary>Walks any body with a <see cref="RootMotionMovement"/> along a route.</summary>
public sealed class RootMotionMovementPathFollower : WaypointFollower
{
    public RootMotionMovement Movement { get; set; } = null!;

    public RouteSeeker PathSeeker { get; set; } = null!;

    public override void SeekAndThenSetPath(Route request) => Seek(PathSeeker, request);

    public override void StopFollowingAndSeeking()
    {
        base.StopFollowingAndSeeking();
        // An answer still on its way would otherwise reach SetPath and could set the body walking
        // again.
        PathSeeker.Cancel();
    }

    protected override void BeginMove(Vector3 waypoint, float speed) => Movement.HeadFor(waypoint, speed);

    protected override void StopMove() => Movement.Halt();
}
