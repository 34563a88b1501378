/*
 * Turns a route's waypoints into commands for a creature's movement. The kind of movement is
 * tested at each call, so a creature that swaps its movement on the way gets the next command in
 * the right form. Creature and PathSeeker must be set before use.
 */
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Toolkit.Paths;

/// <summary>Walks a creature along a route, with whatever movement it has.</summary>
public sealed class CreaturePathFollower : WaypointFollower
{
    public Creature Creature { get; set; } = null!;

    public RouteSeeker PathSeeker { get; set; } = null!;

    public RootMotionMovement? RootMotionMovement => Creature.Movement as RootMotionMovement;

    public bool HasRootMotionMovement => RootMotionMovement is not null;

    /// <summary>Asks for nothing when the end is already in reach.</summary>
    public override void SeekAndThenSetPath(Route request)
    {
        if (!IsInReach(request.End))
            Seek(PathSeeker, request);
    }

    public override void StopFollowingAndSeeking()
    {
        base.StopFollowingAndSeeking();
        PathSeeker.Cancel();
    }

    protected override void BeginMove(Vector3 waypoint, float speed)
    {
        // Root motion takes the world waypoint itself, other movement a local direction times
        // speed. Height is dropped after normalising: for an unrotated body, an offset of (3, 4,
        // 0) at speed 5 gives (3, 0).
        if (RootMotionMovement is { } legs)
            legs.HeadFor(waypoint, speed);
        else
            Creature.Movement.Move(BodyTransform.DirectionToLocal((waypoint - BodyTransform.Position).Normalized).XZ * speed);
    }

    protected override void StopMove()
    {
        if (RootMotionMovement is { } legs)
            legs.Halt();
        else
            Creature.Movement.Move(Vector2.Zero);
    }
}
