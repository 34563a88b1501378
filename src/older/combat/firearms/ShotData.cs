namespace Game.WeaponSystem;

using Tarnwick.Engine.Physics;

/// <summary>One shot of a weapon module. A miss has no collider, and zero for its point and normal.</summary>
public readonly record struct ShotData(
    RayHit RaycastHit,
    Vector3 InitialPosition,
    Vector3 Direction,
    Vector3 ShotPoint,
    Vector3 ShotNormal,
    Collider? ShotCollider,
    IShootable Shootable);
