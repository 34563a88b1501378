/*
 * Turns each public cast into one call of Search, with QueryFilter settling mask and triggers, and
 * Volume supplying the geometry and pose of a swept shape. Search answers with a view of a static
 * buffer that the next search overwrites, so each form copies what it needs before it returns:
 * First takes the leading hit, ToArray copies them all, and Fill copies as many as fit. That
 * shared buffer also means that casts must run one at a time.
 */
namespace Tarnwick.Engine.Physics;

using Wanted = Search.Wanted;

/// <summary>
/// Sends a ray or a shape through the scene as it is now. A single cast finds the nearest hit and ignores what it starts inside.
/// The "All" forms give one hit a collider, nearest first, and report what they start inside at distance zero; given a buffer, they
/// fill it and answer the count. Without a mask, a cast searches <see cref="PhysicsWorld.DefaultMask"/>.
/// </summary>
public static class Cast
{
    /// <summary>
    /// The direction need not have unit length, as Search normalizes it and measures the distance
    /// in world units: direction (0, 0, 10) with distance 3 reaches 3 units, not 30. An infinite
    /// distance ends at Search.MaxReach.
    /// </summary>
    public static bool Ray(
        Vector3 origin, Vector3 direction, out RayHit hit,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        First(Search.Ray(origin, direction, distance, QueryFilter.Of(mask, triggers), Wanted.Nearest), out hit);

    public static bool Ray(
        Ray ray, out RayHit hit,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Ray(ray.Origin, ray.Direction, out hit, distance, mask, triggers);

    /// <summary>
    /// The unnormalized difference serves as direction and its length as the limit, so nothing
    /// beyond the far end is found. From (0, 0, 0) to (0, 0, 5) it casts along Z for 5 units.
    /// </summary>
    public static bool Line(Vector3 from, Vector3 to, out RayHit hit, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Ray(from, to - from, out hit, Vector3.Distance(from, to), mask, triggers);

    /// <summary>
    /// A collider made of several shapes still gives one hit, the nearest of them. The array is a
    /// copy, so the caller may keep it across later searches.
    /// </summary>
    public static RayHit[] RayAll(
        Vector3 origin, Vector3 direction,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Search.Ray(origin, direction, distance, QueryFilter.Of(mask, triggers), Wanted.All).ToArray();

    /// <summary>
    /// The search gathers and sorts its hits before the buffer is filled, so a short buffer keeps
    /// the nearest ones. Entries past the answered count are left as they were.
    /// </summary>
    public static int RayAll(
        Vector3 origin, Vector3 direction, Span<RayHit> buffer,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Fill(buffer, Search.Ray(origin, direction, distance, QueryFilter.Of(mask, triggers), Wanted.All));

    public static bool Sphere(
        Vector3 center, float radius, Vector3 direction, out RayHit hit,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        First(Sweep(Volume.Sphere(center, radius), direction, distance, QueryFilter.Of(mask, triggers), Wanted.Nearest), out hit);

    /// <summary>
    /// For a collider that the sphere starts inside, the hit's point is the sphere's center and its
    /// normal is the reversed direction, since there is no real point of contact to report.
    /// </summary>
    public static RayHit[] SphereAll(
        Vector3 center, float radius, Vector3 direction,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Sweep(Volume.Sphere(center, radius), direction, distance, QueryFilter.Of(mask, triggers), Wanted.All).ToArray();

    public static int SphereAll(
        Vector3 center, float radius, Vector3 direction, Span<RayHit> buffer,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Fill(buffer, Sweep(Volume.Sphere(center, radius), direction, distance, QueryFilter.Of(mask, triggers), Wanted.All));

    public static bool Capsule(
        Vector3 endA, Vector3 endB, float radius, Vector3 direction, out RayHit hit,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        First(Sweep(Volume.Capsule(endA, endB, radius), direction, distance, QueryFilter.Of(mask, triggers), Wanted.Nearest), out hit);

    /// <summary>
    /// Here a hit at distance zero has the midpoint between the two ends as its point, because that
    /// is the position of the capsule's pose.
    /// </summary>
    public static RayHit[] CapsuleAll(
        Vector3 endA, Vector3 endB, float radius, Vector3 direction,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Sweep(Volume.Capsule(endA, endB, radius), direction, distance, QueryFilter.Of(mask, triggers), Wanted.All).ToArray();

    public static int CapsuleAll(
        Vector3 endA, Vector3 endB, float radius, Vector3 direction, Span<RayHit> buffer,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Fill(buffer, Sweep(Volume.Capsule(endA, endB, radius), direction, distance, QueryFilter.Of(mask, triggers), Wanted.All));

    public static bool Box(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, out RayHit hit,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        First(Sweep(Volume.Box(center, halfSize, rotation), direction, distance, QueryFilter.Of(mask, triggers), Wanted.Nearest), out hit);

    public static RayHit[] BoxAll(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Sweep(Volume.Box(center, halfSize, rotation), direction, distance, QueryFilter.Of(mask, triggers), Wanted.All).ToArray();

    public static int BoxAll(
        Vector3 center, Vector3 halfSize, Quaternion rotation, Vector3 direction, Span<RayHit> buffer,
        float distance = float.PositiveInfinity, LayerMask? mask = null, Triggers triggers = Triggers.Include) =>
        Fill(buffer, Sweep(Volume.Box(center, halfSize, rotation), direction, distance, QueryFilter.Of(mask, triggers), Wanted.All));

    /// <summary>
    /// In Nearest mode the span holds one hit at most. It is copied out, so it outlives the shared
    /// buffer; an empty span gives the default hit, whose collider is null, and false.
    /// </summary>
    internal static bool First(ReadOnlySpan<RayHit> hits, out RayHit hit)
    {
        hit = hits.IsEmpty ? default : hits[0];
        return !hits.IsEmpty;
    }

    /// <summary>
    /// Overlap uses this too, hence the type parameter. With room for 2 and 5 results it copies the
    /// first 2 and answers 2, so a count equal to the buffer's length can mean that more were
    /// found.
    /// </summary>
    internal static int Fill<T>(Span<T> buffer, ReadOnlySpan<T> results)
    {
        int count = Math.Min(buffer.Length, results.Length);
        results[..count].CopyTo(buffer);
        return count;
    }

    /// <summary>
    /// Unpacks the volume for Search, so that all swept shapes take the same path.
    /// </summary>
    private static ReadOnlySpan<RayHit> Sweep(Volume volume, Vector3 direction, float distance, QueryFilter filter, Wanted wanted) =>
        Search.Sweep(volume.Geometry, volume.Pose, direction, distance, filter, wanted);
}
