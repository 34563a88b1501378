using Tarnwick.Toolkit.Paths;

/// <summary>A follower whose paths come from the path finder.</summary>
public abstract class GroundVehiclePathFollower : VehiclePathFollower
{
    /// <summary>After every answer, a failed one included.</summary>
    public event Action<Route>? PathSeekEnded;

    public RouteSeeker PathSeeker { get; set; } = null!;

    /// <summary>The last route received, even a failed one.</summary>
    public Route? Path { get; private set; }

    public bool PathSeekIsProcessing { get; private set; }

    public float PathSeekBeganTime { get; private set; }

    public float PathSeekEndedTime { get; private set; }

    public override bool IsNotFollowingOrSeekingPath => !IsFollowing && !PathSeekIsProcessing;

    /// <summary>Those of the last route that did not fail.</summary>
    protected List<Vector3> Points { get; private set; } = [];

    public void SeekAndThenSetPath(Route request)
    {
        PathSeeker.Seek(request, PathSeekerOnPath);
        (PathSeekIsProcessing, PathSeekBeganTime) = (true, Clock.Time);
    }

    public void SeekPathTo(Vector3 destination) => SeekAndThenSetPath(Route.To(BodyTransform.Position, destination));

    public void PathSeekerOnPath(Route path)
    {
        (PathSeekIsProcessing, PathSeekEndedTime) = (false, Clock.Time);
        SetPath(path);
        PathSeekEnded?.Invoke(path);
    }

    /// <summary>After a failed route, the one that is being followed holds.</summary>
    public void SetPath(Route path)
    {
        (Path, PathSetTime) = (path, Clock.Time);
        if (path.HasFailed)
            return;

        (FollowingPathPointIndex, IsFollowing) = (0, true);
        TakePoints(path.Points);
    }

    public void StopFollowingAndCancelPathRequests()
    {
        StopFollowing();
        PathSeeker.Cancel();
    }

    protected virtual void TakePoints(List<Vector3> points) => Points = points;
}
