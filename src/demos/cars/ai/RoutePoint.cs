namespace Kestrow;

/// <summary>What a path is like somewhere along it. At the end of an open path the direction is zero.</summary>
public readonly record struct RoutePoint(
    Vector3 Position, Vector3 Direction, float OvertakeZoneLeft, float OvertakeZoneRight, float SpeedLimit);
