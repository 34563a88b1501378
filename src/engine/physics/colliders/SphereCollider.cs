namespace Tarnwick.Engine.Physics;

/// <summary>A collider in the shape of a ball. It stays round, and grows with the largest scale of its object.</summary>
public sealed class SphereCollider : Collider
{
    [Authored] private Vector3 _center;
    [Authored] private float _radius = 0.5f;

    public Vector3 Center
    {
        get => _center;
        set => Change(ref _center, value);
    }

    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    private protected override Vector3 LocalCenter => _center;

    private protected override ConvexGeometry Measure(Vector3 scale)
    {
        scale = Vector3.Abs(scale);
        return ConvexGeometry.Sphere(_radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
    }
}
