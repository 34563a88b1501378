/// <summary>
/// Tracks a path for a vehicle: finds the nearest point on it, looks some way further along, and gives the velocity to get there.
/// </summary>
public sealed class VectorPursuitSolver
{
    private const int SegmentsSearchedBehind = 5;

    public List<Vector3> PathPoints { get; } = new(capacity: 128);

    /// <summary>Joins the last point to the first. Such a path is never complete.</summary>
    public bool PathLoopIsEnabled { get; set; }

    public float PointReachRange { get; set; } = 0.8f;

    /// <summary>The wanted speed falls off where the look-ahead point is nearer than this.</summary>
    public float PointSlowRange { get; set; } = 2f;

    public float MaxSpeed { get; set; } = 5f;

    public float MaxAcceleration { get; set; } = 5f;

    /// <summary>How far along the path to look ahead.</summary>
    public float PositionPredictionDistance { get; set; } = 1f;

    public Vector3 Position { get; set; }

    public Vector3 Velocity { get; set; }

    public int PathPointIndex { get; private set; }

    public bool PathIsComplete { get; private set; }

    public Vector3 TargetPathPoint { get; private set; }

    public Vector3 PredictedPathPoint { get; private set; }

    public Vector3 TargetVelocity { get; private set; }

    public Vector3 TargetVelocityDelta { get; private set; }

    public Vector3 TargetAcceleration { get; private set; }

    /// <summary>Not a number for a segment of no length.</summary>
    public static Vector3 ClosestPointOnSegment(Vector3 point, Vector3 a, Vector3 b) =>
        a + (b - a) * Math.Clamp(Vector3.Dot(point - a, b - a) / (b - a).LengthSquared(), 0f, 1f);

    public void SetPathPointsWithCopy(IEnumerable<Vector3> points)
    {
        PathPoints.Clear();
        PathPoints.AddRange(points);
        (PathPointIndex, PathIsComplete) = (0, false);
    }

    public void Update()
    {
        if (PathPoints.Count == 0 || PathIsComplete)
            return;

        TargetPathPoint = PathPoints[PathPointIndex];
        PredictedPathPoint = MakePredictedPathPoint();
        TargetVelocity = MakeDesiredVelocity(PredictedPathPoint);
        TargetVelocityDelta = TargetVelocity - Velocity;
        TargetAcceleration = Maths.MoveTowards(Vector3.Zero, TargetVelocityDelta, MaxAcceleration);
        CheckPathPointIsReached(TargetPathPoint);

        // Whoever has cut the last corner never comes within reach of it, and arrives all the same.
        if (!PathLoopIsEnabled && PathPointIndex >= PathPoints.Count - 2 && IsInReach(PathPoints[^1]))
            (PathPointIndex, PathIsComplete) = (PathPoints.Count, true);
    }

    /// <summary>The look-ahead point. Moves <see cref="PathPointIndex"/> on when the nearest segment is further along.</summary>
    public Vector3 MakePredictedPathPoint()
    {
        if (FindNearestSegment() is not var (segment, nearest))
            return Position;

        if (segment > PathPointIndex)
            PathPointIndex = Wrapped(segment);

        return WalkAlong(segment, nearest);
    }

    /// <summary>The coming path point that is nearest to where the present heading leads.</summary>
    public Vector3 MakeSimplePredictedPathPoint()
    {
        Vector3 ahead = Position + Velocity.Normalized * PositionPredictionDistance;
        return PathPoints.Skip(PathPointIndex).DefaultIfEmpty(ahead).MinBy(point => Vector3.DistanceSquared(point, ahead));
    }

    public Vector3 MakeDesiredVelocity(Vector3 target)
    {
        Vector3 offset = target - Position;
        return offset.Normalized * (offset.Length() < PointSlowRange ? MaxSpeed * offset.Length() / PointSlowRange : MaxSpeed);
    }

    public void CheckPathPointIsReached(Vector3 point)
    {
        if (!IsInReach(point))
            return;

        PathPointIndex++;
        CheckPathIsComplete();
    }

    public void CheckPathIsComplete()
    {
        if (PathPointIndex < PathPoints.Count)
            return;

        if (PathLoopIsEnabled)
            PathPointIndex = 0;
        else
            PathIsComplete = true;
    }

    private bool IsInReach(Vector3 point) => Vector3.Distance(Position, point) <= PointReachRange;

    private int Wrapped(int index) => (index + PathPoints.Count) % PathPoints.Count;

    /// <summary>On a loop the segments are counted on from the present index, past either end of the list.</summary>
    private (int Segment, Vector3 Point)? FindNearestSegment()
    {
        int count = PathPoints.Count;
        int first = PathLoopIsEnabled
            ? PathPointIndex - Math.Min(SegmentsSearchedBehind, count / 2)
            : Math.Max(PathPointIndex - SegmentsSearchedBehind, 0);
        int end = PathLoopIsEnabled ? first + count : count - 1;

        (int, Vector3)? nearest = null;
        float leastDistance = float.PositiveInfinity;
        for (int segment = first; segment < end; segment++)
        {
            Vector3 point = ClosestPointOnSegment(Position, PathPoints[Wrapped(segment)], PathPoints[Wrapped(segment + 1)]);
            float distance = Vector3.Distance(point, Position);
            if (distance < leastDistance)
                (nearest, leastDistance) = ((segment, point), distance);
        }

        return nearest;
    }

    private Vector3 WalkAlong(int segment, Vector3 point)
    {
        for (float remaining = PositionPredictionDistance;
            remaining > 0f && (PathLoopIsEnabled || segment < PathPoints.Count - 1);
            segment++)
        {
            Vector3 next = PathPoints[Wrapped(segment + 1)];
            float length = Vector3.Distance(point, next);
            if (length > remaining)
                return point + (next - point).Normalized * remaining;

            (remaining, point) = (remaining - length, next);
        }

        return point;
    }
}
