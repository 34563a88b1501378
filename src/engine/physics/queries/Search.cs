/*
 * Answers ray casts, shape sweeps and overlap tests by walking the solver's dynamic tree. A cast
 * calls Begin to flush the simulation, empty the hit list and store its settings in static fields;
 * the tree then calls back into the filter and Take, which read those fields, and SortedHits hands
 * out the result. Overlapping takes candidates from Near by bounding box and confirms each with
 * Touches. Since lists and settings are shared, one query must end before another begins, and a
 * callback must not start one.
 */
namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <summary>
/// Runs the queries against the solver's tree. Results are views of shared buffers, good until the next search; no game code runs
/// in between.
/// </summary>
internal static class Search
{
    /// <summary>Endless casts stop here, where floats still tell centimetres apart.</summary>
    private const float MaxReach = 100_000f;

    private static readonly List<IDynamicTreeProxy> Candidates = [];
    private static readonly List<RayHit> Hits = [];
    private static readonly List<Collider> Found = [];
    private static readonly HashSet<Collider> Seen = [];
    /// <summary>
    /// The delegates are made once and read the filter field when called, so one instance serves
    /// each query without capturing anything.
    /// </summary>
    private static readonly DynamicTree.RayCastFilterPre RayMayHit = shape => _filter.Accepts(shape);
    private static readonly DynamicTree.SweepCastFilterPre SweepMayHit = shape => _filter.Accepts(shape);
    private static readonly DynamicTree.RayCastFilterPost RayHits = Take;
    private static readonly DynamicTree.SweepCastFilterPost SweepHits = Take;

    private static QueryFilter _filter;
    private static Wanted _wanted;
    private static Vector3 _origin;
    private static Vector3 _direction;

    /// <summary>Which hits a cast keeps.</summary>
    public enum Wanted
    {
        /// <summary>The nearest one ahead.</summary>
        Nearest,

        /// <summary>The nearest one on each collider.</summary>
        All,
    }

    private static DynamicTree Tree => Simulation.World.DynamicTree;

    public static ReadOnlySpan<RayHit> Ray(Vector3 origin, Vector3 direction, float distance, QueryFilter filter, Wanted wanted)
    {
        // The limit is raised by one float step, so a surface exactly at the asked distance still
        // lies below it. The tree's own results are discarded, because Take has already recorded
        // the hits.
        if (Begin(origin, direction, distance, filter, wanted))
            Tree.RayCast(origin, _direction, MathF.BitIncrement(MathF.Min(distance, MaxReach)), RayMayHit, RayHits, out _, out _, out _);

        return SortedHits();
    }

    public static ReadOnlySpan<RayHit> Sweep<T>(T shape, Pose start, Vector3 direction, float distance, QueryFilter filter, Wanted wanted)
        where T : ISupportMappable
    {
        if (Begin(start.Position, direction, distance, filter, wanted))
        {
            float reach = MathF.Min(distance, MaxReach);
            Tree.SweepCast(
                shape, start.Rotation, start.Position, _direction, reach, SweepMayHit, SweepHits, out _, out _, out _, out _, out _);
        }

        return SortedHits();
    }

    public static ReadOnlySpan<Collider> Overlapping(ConvexGeometry volume, Pose pose, QueryFilter filter)
    {
        Simulation.Flush();
        Found.Clear();
        Seen.Clear();
        (Vector3 min, Vector3 max) = volume.BoundsAt(pose.Position, pose.Rotation);
        // The loop walks a view of Candidates, so nothing inside it may call Near, which would
        // change the list underneath.
        foreach (IDynamicTreeProxy candidate in Near(new JBoundingBox(min, max)))
        {
            var collider = Collider.Of(candidate);
            // The exact shape test comes last because it costs most. A collider is marked as seen
            // only after a touch, so when one of its shapes misses, another can still bring it in.
            if (filter.Accepts(candidate) && !Seen.Contains(collider) && Touches(volume, pose, (RigidBodyShape)candidate))
            {
                Seen.Add(collider);
                Found.Add(collider);
            }
        }

        // The tree's own order depends on what the process has simulated before, which would make a seeded run unrepeatable.
        Found.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
        return CollectionsMarshal.AsSpan(Found);
    }

    /// <summary>The shapes whose bounds meet a box.</summary>
    public static ReadOnlySpan<IDynamicTreeProxy> Near(JBoundingBox box)
    {
        Candidates.Clear();
        // A box with a NaN or infinite corner never reaches the tree and finds nothing.
        if (((Vector3)box.Min).AllFinite && ((Vector3)box.Max).AllFinite)
            Tree.Query(Candidates, box);

        return CollectionsMarshal.AsSpan(Candidates);
    }

    public static bool Touches<T>(in T volume, Pose pose, RigidBodyShape shape)
        where T : ISupportMappable
    {
        // The shape must be attached to a body, whose position and orientation place it in the
        // world.
        ref RigidBodyData solid = ref shape.RigidBody!.Data;
        return NarrowPhase.Overlap(volume, shape, pose.Rotation, solid.Orientation, pose.Position, solid.Position);
    }

    private static bool Begin(Vector3 origin, Vector3 direction, float distance, in QueryFilter filter, Wanted wanted)
    {
        Simulation.Flush();
        Hits.Clear();
        (_origin, _direction, _filter, _wanted) = (origin, direction.Normalized, filter, wanted);
        // A negative or NaN distance fails the comparison, while infinity passes and is capped
        // later. On false the hits are already cleared, so the caller returns an empty span.
        return distance >= 0f && origin.AllFinite && _direction.AllFinite && _direction != Vector3.Zero;
    }

    /// <summary>
    /// Lambda is a distance because the stored direction has unit length: from (0, 1, 0) along Z, a
    /// lambda of 4 gives the point (0, 1, 4).
    /// </summary>
    private static bool Take(DynamicTree.RayCastResult result) =>
        Take(result.Entity!, _origin + _direction * result.Lambda, result.Normal, result.Lambda);

    /// <summary>
    /// The sweep's normal is turned round to suit RayHit, where it points out of the surface
    /// struck. A zero normal still equals zero after that, so the test for starting inside holds.
    /// </summary>
    private static bool Take(DynamicTree.SweepCastResult result) => Take(result.Entity!, result.PointB, -result.Normal, result.Lambda);

    /// <summary>Records a hit. Answering true lets the tree skip whatever lies further away.</summary>
    private static bool Take(IDynamicTreeProxy shape, Vector3 point, Vector3 normal, float distance)
    {
        bool startsInside = normal == Vector3.Zero;
        // Refusing the hit keeps the tree looking for something ahead.
        if (startsInside && _wanted == Wanted.Nearest)
            return false;

        var hit = new RayHit
        {
            Collider = Collider.Of(shape),
            Point = startsInside ? _origin : point,
            Normal = startsInside ? -_direction : normal.Normalized,
            Distance = startsInside ? 0f : distance,
            Facet = shape as FacetShape,
        };
        // In Nearest mode the list holds one entry at most, so the rival is index 0, or -1 when
        // empty. In All mode it is the same collider's earlier hit: facets of one mesh struck at 5
        // and then at 3 leave only the hit at 3.
        int rival = _wanted == Wanted.Nearest ? Hits.Count - 1 : IndexOf(hit.Collider);
        if (rival < 0)
            Hits.Add(hit);
        else if (hit.Distance < Hits[rival].Distance)
            Hits[rival] = hit;

        // In All mode the answer is false, so that the tree does not cut its search short and miss
        // colliders further off.
        return _wanted == Wanted.Nearest;
    }

    private static int IndexOf(Collider collider)
    {
        int index = Hits.Count - 1;
        while (index >= 0 && Hits[index].Collider != collider)
            index--;

        return index;
    }

    private static ReadOnlySpan<RayHit> SortedHits()
    {
        Hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return CollectionsMarshal.AsSpan(Hits);
    }
}
