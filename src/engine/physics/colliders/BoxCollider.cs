/*
 * Describes a box to the base collider: a changed centre or size asks for reshaping through
 * Change, and Measure then gives the volume at the object's scale.
 */
namespace Tarnwick.Engine.Physics;

/// <summary>A collider in the shape of a box.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] private Vector3 _center;
    [Authored] private Vector3 _size = Vector3.One;

    public Vector3 Center
    {
        get => _center;
        set => Change(ref _center, value);
    }

    public Vector3 Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    private protected override Vector3 LocalCenter => _center;

    /// <summary>
    /// Works in half sizes: size 2 at scale 3 gives 3.
    /// </summary>
    private protected override ConvexGeometry Measure(Vector3 scale) => ConvexGeometry.Box(_size * scale / 2f);
}
