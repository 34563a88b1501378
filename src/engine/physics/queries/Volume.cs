/*
 * Pairs a convex geometry, built around its own origin, with the pose that places it, so that Cast
 * and Overlap describe their query shapes alike.
 */
namespace Tarnwick.Engine.Physics;

/// <summary>The shape of a query, placed in the world.</summary>
internal readonly record struct Volume(ConvexGeometry Geometry, Pose Pose)
{
    public static Volume Sphere(Vector3 center, float radius) => new(ConvexGeometry.Sphere(radius), new Pose(center, Quaternion.Identity));

    public static Volume Box(Vector3 center, Vector3 halfSize, Quaternion rotation) =>
        new(ConvexGeometry.Box(halfSize), new Pose(center, rotation.Normalized));

    public static Volume Capsule(Vector3 endA, Vector3 endB, float radius)
    {
        // Built upright, then turned onto the line between the ends: (0, 0, 0) and (4, 0, 0) give
        // a half length of 2 and a center at (2, 0, 0).
        var geometry = ConvexGeometry.Capsule(Vector3.Up * (Vector3.Distance(endA, endB) / 2f), radius);
        return new Volume(geometry, new Pose((endA + endB) / 2f, Quaternion.FromTo(Vector3.Up, endB - endA)));
    }
}
