namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

/// <summary>A thick feeler along its object's forward axis, cast anew each step.</summary>
public sealed class RaycastRay : Component
{
    [Authored] internal float _distance;
    [Authored] internal float _radius;

    private RayHit _hit;

    public bool Hit => _hit.IsHit;

    public Vector3 HitPosition => _hit.Point;

    protected override void EachPhysicsStep() => Cast.Sphere(Transform.Position, _radius, Transform.Forward, out _hit, _distance);
}
