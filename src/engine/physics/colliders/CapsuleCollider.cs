/*
 * Describes a capsule to the base collider, which calls Measure again after a changed setting or
 * scale. A new value that equals the old one causes no reshaping.
 */
namespace Tarnwick.Engine.Physics;

/// <summary>A collider in the shape of a tube with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored] private Vector3 _center;
    [Authored] private float _radius = 0.5f;
    [Authored] private float _height = 2f;
    [Authored] private Axes _axis = Axes.Y;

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

    /// <summary>From tip to tip.</summary>
    public float Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    /// <summary>The one axis of the object that the capsule lies along.</summary>
    public Axes Axis
    {
        get => _axis;
        set => Change(ref _axis, value);
    }

    private protected override Vector3 LocalCenter => _center;

    private protected override ConvexGeometry Measure(Vector3 scale)
    {
        // A mirrored object has negative scales, which would otherwise give a negative radius or
        // length.
        scale = Vector3.Abs(scale);
        (Vector3 along, float stretch, float swell) = _axis switch
        {
            Axes.X => (Vector3.UnitX, scale.X, MathF.Max(scale.Y, scale.Z)),
            Axes.Z => (Vector3.UnitZ, scale.Z, MathF.Max(scale.X, scale.Y)),
            _ => (Vector3.UnitY, scale.Y, MathF.Max(scale.X, scale.Z)),
        };
        // A capsule stays round, so the larger of the two crosswise scales widens it. Radius 0.5
        // and height 2 along Y at scale (1, 2, 3) give radius 1.5 and a half length of 2 - 1.5 =
        // 0.5; when the radius exceeds half the height, only a ball is left.
        float radius = _radius * swell;
        return ConvexGeometry.Capsule(along * MathF.Max(0f, _height * stretch / 2f - radius), radius);
    }
}
