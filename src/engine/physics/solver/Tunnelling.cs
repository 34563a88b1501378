namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

/// <summary>
/// Catches bodies that a step carried deep into something or right through it, and takes them back to where they first touched. They
/// keep their velocity, so the next step finds an ordinary contact at full speed. It runs inside the solver, when the bodies have moved
/// and their shapes' bounds have not yet.
/// </summary>
internal static class Tunnelling
{
    /// <summary>How far a caught body is left overlapping, for the solver to notice it.</summary>
    private const float Bite = 0.005f;

    private const float MinFacing = 0.1f;

    private static readonly Shortlist<Body> Suspects = new((a, b) => a.Solid!.RigidBodyId.CompareTo(b.Solid!.RigidBodyId));
    private static float _step;

    public static void Prevent(List<Body> bodies, float step)
    {
        _step = step;
        Workers.Share(bodies, FindSuspects);
        Suspects.Drain(Catch);
        Neighbourhood.OfThisThread.Forget();
        JointSystem.RewindCaughtGroups();
    }

    private static void FindSuspects(ReadOnlySpan<Body> bodies)
    {
        var neighbourhood = Neighbourhood.OfThisThread;
        foreach (var body in bodies)
        {
            if (!body.IsKinematic && FreeShare(body, neighbourhood) < 1f)
                Suspects.Add(body);
        }

        neighbourhood.Forget();
    }

    /// <summary>Looks again, since what the body ran into may have been taken back meanwhile.</summary>
    private static void Catch(Body body)
    {
        var reached = FreeShare(body, Neighbourhood.OfThisThread);
        if (reached < 1f && !JointSystem.TryCatchGroup(body, reached))
            body.Solid!.Data.Position = body.CenterBeforeStep + (body.SolidPose.Position - body.CenterBeforeStep) * reached;
    }

    /// <summary>The share of its travel that a body can make.</summary>
    private static float FreeShare(Body body, Neighbourhood neighbourhood)
    {
        var end = body.SolidPose;
        var start = new Pose(body.CenterBeforeStep, end.Rotation);
        var travel = end.Position - start.Position;
        var reached = 1f;
        foreach (var solid in body.Solid!.Shapes)
        {
            if (solid is ConvexShape { IsTrigger: false } shape && travel.Length() > shape.Thickness)
                reached = MathF.Min(reached, FreeShare(shape, start, travel, body.IsContinuous, neighbourhood));
        }

        return reached;
    }

    private static float FreeShare(ConvexShape shape, Pose start, Vector3 travel, bool meetsBodies, Neighbourhood neighbourhood)
    {
        shape.CalculateBoundingBox(start.Rotation, start.Position, out var bounds);
        var free = 1f;
        foreach (ref readonly var neighbour in neighbourhood.Around(Swept(bounds, travel)))
        {
            // Seen from the obstacle: two things flying side by side do not meet.
            var drift = neighbour.Velocity * _step;
            var path = travel - drift;
            var canSinkIn = neighbour.IsScenery || (meetsBodies && path.LengthSquared() > shape.Thickness * shape.Thickness);
            var obstacle = neighbour.Shape;
            if (!canSinkIn || !neighbour.Meets(Swept(bounds, path)) || !PairRules.MayMeet(shape.Owner, Collider.Of(obstacle)))
                continue;

            ref var solid = ref obstacle.RigidBody!.Data;
            var isHit = NarrowPhase.Sweep(
                shape, obstacle, start.Rotation, solid.Orientation, start.Position + drift, solid.Position, path, JVector.Zero,
                out _, out _, out var normal, out var share);
            if (isHit && share <= 0f && neighbour.IsScenery)
                free = MathF.Min(free, ShareOutside(obstacle, start.Position, travel));

            // Shapes that only graze past each other can be given any share at all, in the billions.
            var approach = Vector3.Dot(path, normal);
            if (!isHit || share >= 1f || approach * (1f - share) <= shape.Thickness || !IsSolidFrom(obstacle, normal))
                continue;

            var retreat = MathF.Max(0f, Vector3.Dot(drift, normal)) * (1f - share);
            var reach = share + (Bite + retreat) / Vector3.Dot(travel, normal);
            if (reach >= 0f)
                free = MathF.Min(free, reach);
        }

        return free;
    }

    private static JBoundingBox Swept(in JBoundingBox box, Vector3 path) =>
        new((Vector3)box.Min + Vector3.Min(path, Vector3.Zero), (Vector3)box.Max + Vector3.Max(path, Vector3.Zero));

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
