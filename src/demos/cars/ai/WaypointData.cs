namespace Kestrow;

/// <summary>A point of a path: how far to either side of the line a driver may go there, and how fast, in metres a second.</summary>
public readonly record struct WaypointData(Transform? Point, float OvertakeZoneLeft, float OvertakeZoneRight, float SpeedLimit)
{
    public Vector3 position => Point?.Position ?? Vector3.Zero;

    public Vector3 localPosition => Point?.LocalPosition ?? Vector3.Zero;
}
