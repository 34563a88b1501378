namespace Tarnwick.Engine.Physics;

/// <summary>
/// Finds the colliders that reach into a volume, in the scene as it is now, on every layer unless a mask is given. Given a buffer,
/// each form fills it and answers the count.
/// </summary>
public static class Overlap
{
    /// <summary>How much of a collider counts, so that things which press on each other are not stuck.</summary>
    private const float Core = 1f / 3f;

    /// <summary>What the collider is stuck in, itself and the rest of its body included.</summary>
    public static Collider[] With(Collider collider, LayerMask? mask = null, Triggers triggers = Triggers.Include)
    {
        // A mesh shrinks towards its origin, which may be at its foot.
        (ConvexGeometry geometry, Pose pose) = collider.InWorld(Core);
        var core = new Volume(geometry, new Pose(Maths.LerpUnclamped(collider.Bounds.Center, pose.Position, Core), pose.Rotation));
        return Find(core, mask, triggers).ToArray();
    }

    public static Collider[] Sphere(
        Vector3 center, float radius,
        LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Find(Volume.Sphere(center, radius), mask, triggers).ToArray();

    public static int Sphere(
        Vector3 center, float radius, Span<Collider> buffer,
        LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Cast.Fill(buffer, Find(Volume.Sphere(center, radius), mask, triggers));

    public static Collider[] Capsule(
        Vector3 endA, Vector3 endB, float radius,
        LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Find(Volume.Capsule(endA, endB, radius), mask, triggers).ToArray();

    public static int Capsule(
        Vector3 endA, Vector3 endB, float radius, Span<Collider> buffer,
        LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Cast.Fill(buffer, Find(Volume.Capsule(endA, endB, radius), mask, triggers));

    public static Collider[] Box(
        Vector3 center, Vector3 halfSize, Quaternion rotation,
        LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Find(Volume.Box(center, halfSize, rotation), mask, triggers).ToArray();

    public static int Box(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Span<Collider> buffer,
        LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Cast.Fill(buffer, Find(Volume.Box(center, halfSize, rotation), mask, triggers));

    private static ReadOnlySpan<Collider> Find(Volume volume, LayerMask? mask, Triggers triggers) =>
        Search.Overlapping(volume.Geometry, volume.Pose, new QueryFilter(mask ?? LayerMask.All, triggers));
}
