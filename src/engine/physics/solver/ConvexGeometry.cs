/*
 * Answers what collision asks of one volume in its own frame: the furthest point along a
 * direction, the bounds, ray hits, the closest point and the layout of its mass. The solver's
 * narrow phase knows the volume only through SupportMap and GetCenter, so Furthest decides what
 * hulls and rounded volumes look like to it. A box without a radius is simple enough to have its
 * rays solved directly. Having no hull and a radius of exactly zero is what marks such a box.
 */
namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;
using Jitter2.LinearMath;

/// <summary>
/// A convex volume in metres: a hull, or a box grown by a radius, which also describes spheres (no box) and capsules (a line).
/// </summary>
internal readonly record struct ConvexGeometry(Vector3 HalfSize, float Radius, Hull? Hull = null, Vector3 HullScale = default)
    : ISupportMappable
{
    /// <summary>Nothing is thinner than this, so that a scale of zero still leaves a volume.</summary>
    public const float MinHalfSize = 0.0005f;

    public Vector3 Middle => Hull is null ? Vector3.Zero : Hull.Mass.Center * HullScale;

    /// <summary>Half the size across the thinnest side.</summary>
    public float Thickness => MathF.Min(HalfSize.X, MathF.Min(HalfSize.Y, HalfSize.Z)) + Radius;

    public MassShare Mass
    {
        get
        {
            if (Hull is not null)
                return Hull.Mass.Scaled(HullScale);

            return Radius > 0f ? MassShare.OfCapsule(HalfSize, Radius) : MassShare.OfBox(HalfSize);
        }
    }

    public static ConvexGeometry Box(Vector3 halfSize) => new(Vector3.Max(Vector3.Abs(halfSize), new Vector3(MinHalfSize)), 0f);

    public static ConvexGeometry Sphere(float radius) => Capsule(Vector3.Zero, radius);

    /// <summary>A capsule around the line from minus to plus <paramref name="halfLine"/>, which lies along one axis.</summary>
    public static ConvexGeometry Capsule(Vector3 halfLine, float radius) => new(halfLine, MathF.Max(radius, MinHalfSize));

    public static ConvexGeometry Of(Hull hull, Vector3 scale) => new(Vector3.Abs(hull.HalfSize * scale), 0f, hull, scale);

    public Vector3 Furthest(Vector3 direction)
    {
        // Scaling the direction going in and the point coming out gives the exact answer, even
        // when mirrored: with a scale of (-1, 1, 1), +X asks the hull for its furthest point along
        // -X and flips it back.
        if (Hull is not null)
            return Hull.Furthest(direction * HullScale) * HullScale;

        var corner = Vector3.CopySign(HalfSize, direction);
        if (Radius == 0f)
            return corner;

        // The direction may have any length; a zero one would divide by zero, so it gets the bare
        // corner.
        float length = direction.Length();
        return length > 0f ? corner + direction * (Radius / length) : corner;
    }

    public (Vector3 Min, Vector3 Max) BoundsAt(Vector3 position, Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        // Each turned axis adds its absolute share: half sizes (2, 1, 1) turned 90 degrees about Z
        // reach (1, 2, 1). The radius reaches equally far whatever the rotation.
        Vector3 reach = Vector3.Abs(axes.X.AsVector3()) * HalfSize.X + Vector3.Abs(axes.Y.AsVector3()) * HalfSize.Y
            + Vector3.Abs(axes.Z.AsVector3()) * HalfSize.Z + new Vector3(Radius);
        Vector3 center = Hull is null ? position : position + rotation * (Hull.BoundsCenter * HullScale);
        return (center - reach, center + reach);
    }

    /// <summary>A ray that starts inside hits at distance zero, with no normal.</summary>
    public bool CastRay(Vector3 origin, Vector3 direction, out Vector3 normal, out float distance)
    {
        if (Hull is null && Radius == 0f)
            return CastRayAtBox(origin, direction, out normal, out distance);

        bool isHit = NarrowPhase.RayCast(this, origin, direction, out distance, out JVector outward);
        normal = outward;
        return isHit;
    }

    public Vector3 ClosestPoint(Vector3 point)
    {
        if (Hull is not null)
        {
            bool isOutside = NarrowPhase.Distance(
                this, SupportPrimitives.CreatePoint(), JQuaternion.Identity, point, out JVector onHull, out _, out _, out _);
            return isOutside ? onHull : point;
        }

        // With no radius, a point inside a box has a gap of zero and returns here, before the
        // division.
        var core = Vector3.Clamp(point, -HalfSize, HalfSize);
        float gap = Vector3.Distance(core, point);
        return gap <= Radius ? point : core + (point - core) * (Radius / gap);
    }

    public void SupportMap(in JVector direction, out JVector result) => result = Furthest(direction);

    public void GetCenter(out JVector point) => point = Middle;

    private bool CastRayAtBox(Vector3 origin, Vector3 direction, out Vector3 normal, out float distance)
    {
        normal = Vector3.Zero;
        distance = 0f;
        float exit = float.PositiveInfinity;
        for (int axis = 0; axis < 3; axis++)
        {
            // A ray parallel to these two sides never crosses them, so it either misses outright
            // or is not limited by this axis.
            if (direction[axis] == 0f)
            {
                if (MathF.Abs(origin[axis]) > HalfSize[axis])
                    return false;

                continue;
            }

            float side = MathF.CopySign(1f, -direction[axis]);
            float entry = (side * HalfSize[axis] - origin[axis]) / direction[axis];
            exit = MathF.Min(exit, (-side * HalfSize[axis] - origin[axis]) / direction[axis]);
            // Starting from zero, only the latest entry counts, as the ray is inside once it has
            // passed all three. With a half size of 1, an origin of -3 and a direction of 1, entry
            // is 2 and exit 4.
            if (entry < distance)
                continue;

            distance = entry;
            normal = Vector3.Zero;
            normal[axis] = side;
        }

        return distance <= exit;
    }
}
