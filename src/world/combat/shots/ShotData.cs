using Tarnwick.Engine.Physics;

/// <summary>One shot, hit or miss. A miss has no collider, and zero for its point and normal.</summary>
public readonly record struct ShotData(
    RayHit RaycastHit,
    Vector3 InitialPosition,
    Vector3 Direction,
    Vector3 ShotPoint,
    Vector3 ShotNormal,
    Collider? ShotCollider,
    IShootable Shootable)
{
    /// <summary>The body that was struck, unless the shot missed or met scenery.</summary>
    public Body? ShotBody => ShotCollider.IfAlive()?.Body;

    public static ShotData Of(in RayHit hit, Vector3 origin, Vector3 direction, IShootable shootable) =>
        new(hit, origin, direction, hit.Point, hit.Normal, hit.Collider, shootable);
}
