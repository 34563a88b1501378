namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>
/// Catches bodies that a step carried deep into something or right through it, and takes them back to where they first touched. They
/// keep their velocity, so the next step finds an ordinary contact at full speed.
/// </summary>
internal static class Tunnelling
{
    /// <summary>How far a caught body is left overlapping, for the solver to notice it.</summary>
    private const float Bite = 0.005f;

    private const float MinFacing = 0.1f;

    /// <summary>Wide enough for one search to serve all the limbs of a person, which come one after another.</summary>
    private const float SearchMargin = 1.2f;

    private static readonly List<IDynamicTreeProxy> Scenery = [];
    private static JBoundingBox? _searched;

    public static void Prevent(List<Body> bodies, float step)
    {
        foreach (var body in bodies)
            Prevent(body, step);

        Scenery.Clear();
        _searched = null;
    }

    private static void Prevent(Body body, float step)
    {
        if (body.IsKinematic)
            return;

        var end = body.SolidPose;
        var start = body.CenterBeforeStep;
        var travel = end.Position - start;
        var reached = 1f;
        foreach (var collider in body.Colliders)
        {
            if (collider.Shapes is [ConvexShape shape] && !collider.IsTrigger && travel.Length() > shape.Thickness)
                reached = MathF.Min(reached, FreeShare(shape, new Pose(start, end.Rotation), travel, body.IsContinuous, step));
        }

        if (reached < 1f && !JointSystem.TryCatchGroup(body, reached))
            body.Solid!.Position = start + travel * reached;
    }

    /// <summary>The share of its travel that a shape can make.</summary>
    private static float FreeShare(ConvexShape shape, Pose start, Vector3 travel, bool meetsBodies, float step)
    {
        var (min, max) = ((Vector3)shape.WorldBoundingBox.Min, (Vector3)shape.WorldBoundingBox.Max);
        var free = 1f;
        var swept = new JBoundingBox(Vector3.Min(min, min - travel), Vector3.Max(max, max - travel));
        foreach (var candidate in meetsBodies ? Search.Near(swept) : SceneryAround(swept))
        {
            var other = Collider.Of(candidate);
            if (other.IsTrigger || JBoundingBox.Disjoint(swept, candidate.WorldBoundingBox) || !PairRules.MayMeet(shape.Owner, other))
                continue;

            // Seen from the obstacle, where the step left it: two things flying side by side do not meet.
            var obstacle = (RigidBodyShape)candidate;
            ref var solid = ref obstacle.RigidBody!.Data;
            var drift = (Vector3)solid.Velocity * step;
            var path = travel - drift;
            var isHit = NarrowPhase.Sweep(
                shape, obstacle, start.Rotation, solid.Orientation, start.Position + drift, solid.Position, path, JVector.Zero,
                out _, out _, out var normal, out var share);
            if (isHit && share <= 0f && other.Carrier is null)
                free = MathF.Min(free, ShareOutside(obstacle, start.Position, travel));

            var approach = Vector3.Dot(path, normal);
            if (!isHit || approach * (1f - share) <= shape.Thickness || !IsSolidFrom(obstacle, normal))
                continue;

            var retreat = MathF.Max(0f, Vector3.Dot(drift, normal)) * (1f - share);
            var reach = share + (Bite + retreat) / Vector3.Dot(travel, normal);
            if (reach >= 0f)
                free = MathF.Min(free, reach);
        }

        return free;
    }

    /// <summary>All the scenery in a box, and some more.</summary>
    private static ReadOnlySpan<IDynamicTreeProxy> SceneryAround(JBoundingBox box)
    {
        if (_searched is not { } searched || !JBoundingBox.Contains(searched, box))
        {
            var margin = new Vector3(SearchMargin);
            _searched = new JBoundingBox((Vector3)box.Min - margin, (Vector3)box.Max + margin);
            Scenery.Clear();
            foreach (var candidate in Search.Near(_searched.Value))
            {
                if (Collider.Of(candidate).Carrier is null)
                    Scenery.Add(candidate);
            }
        }

        return CollectionsMarshal.AsSpan(Scenery);
    }

    /// <summary>
    /// A shape that already touches scenery can still be driven through it by something heavy behind, such as a hand by its arm.
    /// It is stopped half-way to where its centre would go in.
    /// </summary>
    private static float ShareOutside(RigidBodyShape obstacle, Vector3 center, Vector3 travel) =>
        obstacle.RayCast(center, travel, out var normal, out var share) && share is > 0f and < 1f && IsSolidFrom(obstacle, -(Vector3)normal)
            ? share / 2f
            : 1f;

    /// <summary>A triangle stops nothing that comes from behind, or that slides in over its edge.</summary>
    private static bool IsSolidFrom(RigidBodyShape obstacle, Vector3 approach)
    {
        if (obstacle is not FacetShape facet)
            return true;

        Quaternion rotation = facet.RigidBody!.Orientation;
        return Vector3.Dot(rotation * (Vector3)facet.Mesh.Indices[facet.Index].Normal, approach) < -MinFacing;
    }
}
