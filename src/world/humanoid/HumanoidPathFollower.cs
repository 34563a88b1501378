/*
 * Steers a body through the corners of a route, one physics step at a time. A route comes in
 * directly through SetPath, or through SeekAndThenSetPath, which hands it to the seeker and sets
 * it once OnPathArrived is called. EachPhysicsStep then skips corners that are reached or passed
 * and heads for the next, by giving a root motion walker a target or else by calling Move.
 * Humanoid has to be assigned before WhenCreated, the transform and the seeker before the first
 * route.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Toolkit.Paths;

/// <summary>Walks a person along a route, corner by corner.</summary>
public sealed class HumanoidPathFollower : Component
{
    private Route? _awaited;

    public event Action<Route>? PathSeekEnded;

    public event Action? GoalReached;

    public Humanoid Humanoid { get; set; } = null!;

    public Transform BodyTransform { get; set; } = null!;

    public RouteSeeker PathSeeker { get; set; } = null!;

    /// <summary>How near a corner counts as reached.</summary>
    public float ReachRange { get; set; }

    public float SlowRange { get; set; }

    public float FullNormalizedSpeed { get; set; }

    public float SlowNormalizedSpeed { get; set; }

    public bool UseFixedNormalizedSpeed { get; set; }

    public Route? Path { get; private set; }

    public float PathSetTime { get; private set; }

    public bool PathSeekIsProcessing => _awaited is not null;

    public float PathSeekBeganTime { get; private set; }

    public float PathSeekEndedTime { get; private set; }

    public bool IsFollowing { get; private set; }

    public int FollowingPathPointIndex { get; private set; }

    public RootMotionMovement? RootMotionMovement { get; private set; }

    public bool HasRootMotionMovement => RootMotionMovement is not null;

    public bool IsNotFollowingOrSeekingPath => !IsFollowing && !PathSeekIsProcessing;

    /// <summary>The path that is being followed holds until the new one arrives.</summary>
    public void SeekAndThenSetPath(Route abPath)
    {
        DiscardRequest();
        (_awaited, PathSeekBeganTime) = (abPath, Clock.Time);
        PathSeeker.Seek(abPath, OnPathArrived);
    }

    /// <summary>
    /// Starts from the first corner. A request that is still out is not dropped, and its route
    /// takes over when it arrives.
    /// </summary>
    public void SetPath(Route path) => (Path, PathSetTime, IsFollowing, FollowingPathPointIndex) = (path, Clock.Time, true, 0);

    public void StopFollowing()
    {
        DiscardRequest();
        StopMoving();
    }

    /// <summary>
    /// Looked up once. If the movement in use at creation is of another kind, this stays null and
    /// the follower uses Move from then on.
    /// </summary>
    protected override void WhenCreated() => RootMotionMovement = Humanoid.Movement as RootMotionMovement;

    protected override void EachPhysicsStep()
    {
        if (!IsFollowing)
            return;

        List<Vector3> corners = Path!.Points;
        for (; FollowingPathPointIndex < corners.Count; FollowingPathPointIndex++)
        {
            Vector3 corner = corners[FollowingPathPointIndex];
            // At Scale 2, a ReachRange of 0.5 counts from 1 away. A corner that was run past is
            // done as well: on the way from z 0 to a corner at z 5, a body at z 5.5 gives 0.5 * 5
            // = 2.5, which is above zero, so the corner lies behind.
            if (Vector3.Distance(corner, BodyTransform.Position) > ReachRange * Humanoid.Scale && !LiesBehind(corner))
            {
                MoveTowards(corner);
                return;
            }

            if (FollowingPathPointIndex == corners.Count - 1)
            {
                // Before the event, because a listener may set a new route, and stopping
                // afterwards would end that one at once.
                StopMoving();
                GoalReached?.Invoke();
                return;
            }
        }

        // An empty route ends here, without GoalReached.
        StopMoving();
    }

    private void DiscardRequest()
    {
        // Cleared first, so that an answer which comes in despite the cancelling is ignored by
        // OnPathArrived.
        _awaited = null;
        PathSeeker.Cancel();
    }

    private void OnPathArrived(Route path)
    {
        if (path != _awaited)
            return;

        (_awaited, PathSeekEndedTime) = (null, Clock.Time);
        SetPath(path);
        PathSeekEnded?.Invoke(path);
    }

    /// <summary>
    /// Whoever has set out, or runs past a corner, goes on from there. Turning back for it, they would fall off stairs.
    /// </summary>
    private bool LiesBehind(Vector3 corner) => FollowingPathPointIndex == 0
        ? Path!.Points.Count > 1
        : Vector3.Dot(BodyTransform.Position - corner, (corner - Path!.Points[FollowingPathPointIndex - 1]).Horizontal) > 0f;

    private void MoveTowards(Vector3 corner)
    {
        if (RootMotionMovement is { } walker)
        {
            walker.AutoMove = true;
            walker.MoveTarget.Position = corner;
            walker.StartMoving();
            return;
        }

        Vector3 offset = corner - BodyTransform.Position;
        Humanoid.Movement.Move(BodyTransform.DirectionToLocal(offset.Normalized).XZ * SpeedAt(offset.Length()));
    }

    /// <summary>
    /// Asked only without a RootMotionMovement; a walker is given a target and no speed.
    /// </summary>
    private float SpeedAt(float distance)
    {
        if (UseFixedNormalizedSpeed)
            return SlowNormalizedSpeed;

        return distance > SlowRange
            ? FullNormalizedSpeed
            : Maths.Lerp(FullNormalizedSpeed, MathF.Min(SlowNormalizedSpeed, FullNormalizedSpeed), distance / SlowRange);
    }

    private void StopMoving()
    {
        IsFollowing = false;
        if (RootMotionMovement is null)
            return;

        Humanoid.Movement.Stop(immediate: false);
        RootMotionMovement.AutoMove = false;
    }
}
