/*
 * Turns a list of waypoints into a curve that can be asked for a position, direction, speed limit
 * and overtaking room at any distance. WhenCreated registers the path in the static list, clamps
 * the speed limits and measures the running distances; the queries then find the segment by binary
 * search and interpolate within it. The points are copied at that moment, so waypoints moved later
 * do not bend the line.
 */
namespace Kestrow;

/// <summary>A smooth line through two or more waypoints. Distances along it are measured from waypoint to waypoint.</summary>
public sealed class AIPath : Component
{
    private const float DirectionStep = 0.1f;

    public bool LoopedPath = true;
    public float MaxSpeedLimit = 150f;

    /// <summary>For drivers that have none of their own.</summary>
    public BaseAIConfigAsset? AIConfigAsset;

    public List<WaypointData> Waypoints = [];

    private readonly List<Vector3> _points = [];
    private readonly List<float> _distances = [];

    /// <summary>
    /// The list is static and outlives a scene, so it is emptied on reset as well as by each path's
    /// own removal.
    /// </summary>
    static AIPath() => Runtime.OnReset(AIPaths.Clear);

    public static List<AIPath> AIPaths { get; } = [];

    /// <summary>The path of drivers that were given none.</summary>
    public static AIPath? FirstPath => AIPaths.FirstOrDefault();

    public float Length { get; private set; }

    public int PointsCount => Waypoints.Count;

    public Transform? GetLastPoint => Waypoints.LastOrDefault().Point;

    public RoutePoint GetRoutePoint(float dist)
    {
        Vector3 position = GetRoutePosition(dist, out float left, out float right, out float speedLimit);
        // The direction comes from a second sample 0.1 further on, not from the curve's
        // derivative.
        Vector3 ahead = GetRoutePosition(dist + DirectionStep, out _, out _, out _);
        return new RoutePoint(position, (ahead - position).Normalized, left, right, speedLimit);
    }

    public Vector3 GetRoutePosition(float dist, out float overtakeZoneLeft, out float overtakeZoneRight, out float speedLimit)
    {
        float along = LoopedPath ? Maths.Repeat(dist, Length) : Maths.Clamp(dist, 0f, Length);
        int found = _distances.BinarySearch(along);
        // A miss gives the complement of the next larger entry, so one less is the segment's
        // start. With distances 0, 10, 25, a value of 12 gives segment 1 and a share of 2/15. The
        // clamp puts a hit on the last entry at the end of the last segment.
        int from = Maths.Clamp(found < 0 ? ~found - 1 : found, 0, _distances.Count - 2);
        float share = Maths.InverseLerp(_distances[from], _distances[from + 1], along);

        (WaypointData start, WaypointData end) = (Waypoints[from], Waypoints[IndexOf(from + 1)]);
        overtakeZoneLeft = Maths.Lerp(start.OvertakeZoneLeft, end.OvertakeZoneLeft, share);
        overtakeZoneRight = Maths.Lerp(start.OvertakeZoneRight, end.OvertakeZoneRight, share);
        speedLimit = Maths.Lerp(start.SpeedLimit, end.SpeedLimit, share);
        return CatmullRom(_points[IndexOf(from - 1)], _points[from], _points[IndexOf(from + 1)], _points[IndexOf(from + 2)], share);
    }

    protected override void WhenCreated()
    {
        AIPaths.Add(this);
        Waypoints = Waypoints.ConvertAll(point => point with { SpeedLimit = Maths.Clamp(point.SpeedLimit, 0f, MaxSpeedLimit) });
        // Length stays 0 here, by which PositioningAIControl rejects the path.
        if (PointsCount < 2)
            return;

        _points.AddRange(Waypoints.Select(point => point.position));
        _distances.Add(0f);
        // A loop gets one more segment, from the last point back to the first: 4 points give 5
        // distances, but 4 on an open path.
        for (int i = 0; i < (LoopedPath ? PointsCount : PointsCount - 1); i++)
            _distances.Add(Length += Vector3.Distance(_points[i], _points[IndexOf(i + 1)]));
    }

    protected override void WhenDestroyed() => AIPaths.Remove(this);

    private static Vector3 CatmullRom(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t) =>
        0.5f * (2f * p1 + (p2 - p0) * t + (2f * p0 - 5f * p1 + 4f * p2 - p3) * (t * t) + (3f * p1 - p0 - 3f * p2 + p3) * (t * t * t));

    /// <summary>
    /// Neighbours wrap round on a loop; on an open path the end points stand in for the missing
    /// ones. Adding the count keeps -1 from giving a negative remainder.
    /// </summary>
    private int IndexOf(int index) => LoopedPath ? (index + PointsCount) % PointsCount : Maths.Clamp(index, 0, PointsCount - 1);
}
