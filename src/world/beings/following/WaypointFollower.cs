using Tarnwick.Toolkit.Paths;

/// <summary>What the followers of beings share: the state of a request, and the walk from one way-point to the next.</summary>
public abstract class WaypointFollower : Component, IPathFollower
{
    /// <summary>After every answer, a failed one included.</summary>
    public event Action<Route>? PathSeekEnded;

    public Transform BodyTransform { get; set; } = null!;

    /// <summary>How near a way-point counts as reached.</summary>
    public float ReachRange { get; set; }

    /// <summary>The speed drops at this distance from a way-point, and recovers on the way in.</summary>
    public float SlowRange { get; set; }

    public float FullNormalizedSpeed { get; set; }

    public float SlowNormalizedSpeed { get; set; }

    public Route? Path { get; private set; }

    public float PathSetTime { get; private set; }

    public bool PathSeekIsProcessing { get; private set; }

    public float PathSeekBeganTime { get; private set; }

    public float PathSeekEndedTime { get; private set; }

    public bool IsFollowing { get; private set; }

    public int FollowingPathPointIndex { get; private set; }

    public bool IsNotFollowingOrSeekingPath => !IsFollowing && !PathSeekIsProcessing;

    /// <summary>Whoever has set out goes on from there. Turning back for the start, they would fall off stairs.</summary>
    private bool HasSetOut => FollowingPathPointIndex == 0 && Path!.Points.Count > 1;

    public abstract void SeekAndThenSetPath(Route request);

    public void SetPath(Route path)
    {
        (Path, PathSetTime) = (path, Clock.Time);
        if (path.HasFailed)
            return;

        if (path.Points is [.., var end] && IsInReach(end))
            FollowingPathPointIndex = path.Points.Count - 1;
        else
            (IsFollowing, FollowingPathPointIndex) = (true, 0);
    }

    public virtual void StopFollowingAndSeeking() => StopFollowing();

    protected abstract void BeginMove(Vector3 waypoint, float speed);

    protected abstract void StopMove();

    protected bool IsInReach(Vector3 point) => Vector3.Distance(BodyTransform.Position, point) <= ReachRange;

    protected void Seek(RouteSeeker seeker, Route request)
    {
        seeker.Seek(request, TakeAnswer);
        (PathSeekIsProcessing, PathSeekBeganTime) = (true, Clock.Time);
    }

    /// <summary>Answers a request on the spot with the straight line between its ends.</summary>
    protected void GoStraight(Route request)
    {
        PathSeekBeganTime = Clock.Time;
        request.Points.AddRange(request.Start, request.End);
        TakeAnswer(request);
    }

    protected override void EachPhysicsStep()
    {
        if (!IsFollowing)
            return;

        List<Vector3> waypoints = Path!.Points;
        for (; FollowingPathPointIndex < waypoints.Count; FollowingPathPointIndex++)
        {
            Vector3 waypoint = waypoints[FollowingPathPointIndex];
            if (!HasSetOut && !IsInReach(waypoint))
            {
                BeginMove(waypoint, SpeedAt(Vector3.Distance(BodyTransform.Position, waypoint)));
                return;
            }

            if (FollowingPathPointIndex == waypoints.Count - 1)
                break;
        }

        StopFollowing();
    }

    private float SpeedAt(float distance) => distance > SlowRange
        ? FullNormalizedSpeed
        : Maths.Lerp(FullNormalizedSpeed, MathF.Min(SlowNormalizedSpeed, FullNormalizedSpeed), distance / SlowRange);

    private void TakeAnswer(Route path)
    {
        (PathSeekIsProcessing, PathSeekEndedTime) = (false, Clock.Time);
        SetPath(path);
        PathSeekEnded?.Invoke(path);
    }

    private void StopFollowing()
    {
        IsFollowing = false;
        StopMove();
    }
}
