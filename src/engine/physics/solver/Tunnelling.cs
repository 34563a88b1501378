namespace Tarnwick.Engine.Physics;

using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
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
        Neighbourhood neighbourhood = Neighbourhood.OfThisThread;
        foreach (Body body in bodies)
        {
            if (!body.IsKinematic && PassageOf(body, neighbourhood).Share < 1f)
                Suspects.Add(body);
        }

        neighbourhood.Forget();
    }

    /// <summary>Looks again, since what the body ran into may have been taken back meanwhile.</summary>
    private static void Catch(Body body)
    {
        Passage passage = PassageOf(body, Neighbourhood.OfThisThread);
        if (passage.Share < 1f && JointSystem.GroupOf(body) is { IsFreeToMove: true } group && group.IsCaughtAgain())
            PushOut(group);
        else
            TakeBack(body, passage.Share);
    }

    /// <summary>
    /// A group that is taken back loses its turning too, so it can meet the same thing in the same pose step after step, and hang still.
    /// The second time it keeps its step, and is moved out of what it ran into as a whole. Only if it is wedged does it still go back.
    /// </summary>
    private static void PushOut(JointGroup group)
    {
        foreach (Body body in group.MovingBodies)
            group.MoveBy(-PassageOf(body, Neighbourhood.OfThisThread, movingAlong: group).Excess);

        group.CloseGaps();
        foreach (Body body in group.MovingBodies)
            TakeBack(body, PassageOf(body, Neighbourhood.OfThisThread, movingAlong: group).Share);
    }

    private static void TakeBack(Body body, float share)
    {
        if (share < 1f && !JointSystem.TryCatchGroup(body, share))
            body.Solid!.Data.Position = body.CenterBeforeStep + (body.SolidPose.Position - body.CenterBeforeStep) * share;
    }

    private static Passage PassageOf(Body body, Neighbourhood neighbourhood, JointGroup? movingAlong = null)
    {
        Pose end = body.SolidPose;
        var start = new Pose(body.CenterBeforeStep, end.Rotation);
        var passage = new Passage(end.Position - start.Position);
        foreach (RigidBodyShape solid in body.Solid!.Shapes)
        {
            if (solid is ConvexShape { IsTrigger: false } shape && passage.Travel.Length() > shape.Thickness)
                Sweep(shape, start, body.IsContinuous, neighbourhood, movingAlong, ref passage);
        }

        return passage;
    }

    private static void Sweep(
        ConvexShape shape, Pose start, bool meetsBodies, Neighbourhood neighbourhood, JointGroup? movingAlong, ref Passage passage)
    {
        Vector3 travel = passage.Travel;
        shape.CalculateBoundingBox(start.Rotation, start.Position, out JBoundingBox bounds);
        foreach (ref readonly Neighbourhood.Neighbour neighbour in neighbourhood.Around(Swept(bounds, travel)))
        {
            // Seen from the obstacle: two things flying side by side do not meet.
            Vector3 drift = neighbour.Velocity * _step;
            Vector3 path = travel - drift;
            bool canSinkIn = neighbour.IsScenery || (meetsBodies && path.LengthSquared() > shape.Thickness * shape.Thickness);
            RigidBodyShape obstacle = neighbour.Shape;
            if (!canSinkIn || !neighbour.Meets(Swept(bounds, path)) || !PairRules.MayMeet(shape.Owner, Collider.Of(obstacle)))
                continue;

            if (movingAlong is not null && JointSystem.Graph.GroupOf(obstacle.RigidBody!) == movingAlong)
                continue;

            ref RigidBodyData solid = ref obstacle.RigidBody!.Data;
            bool isHit = NarrowPhase.Sweep(
                shape, obstacle, start.Rotation, solid.Orientation, start.Position + drift, solid.Position, path, JVector.Zero,
                out _, out _, out JVector normal, out float share);
            if (isHit && share <= 0f && neighbour.IsScenery)
                KeepOutside(obstacle, start.Position, ref passage);

            // Shapes that only graze past each other can be given any share at all, in the billions.
            float approach = Vector3.Dot(path, normal);
            if (!isHit || share >= 1f || approach * (1f - share) <= shape.Thickness || !IsSolidFrom(obstacle, normal))
                continue;

            float retreat = MathF.Max(0f, Vector3.Dot(drift, normal)) * (1f - share);
            float reach = share + (Bite + retreat) / Vector3.Dot(travel, normal);
            if (reach is >= 0f and < 1f)
                passage.Block(reach, normal, keptShare: reach);
        }
    }

    private static JBoundingBox Swept(in JBoundingBox box, Vector3 path) =>
        new((Vector3)box.Min + Vector3.Min(path, Vector3.Zero), (Vector3)box.Max + Vector3.Max(path, Vector3.Zero));

    /// <summary>
    /// A shape that already touches scenery can still be driven through it by something heavy behind, such as a hand by its arm.
    /// It is stopped half-way to where its centre would go in. When pushed out it gets no nearer at all, as that may go on for long.
    /// </summary>
    private static void KeepOutside(RigidBodyShape obstacle, Vector3 center, ref Passage passage)
    {
        bool goesIn = obstacle.RayCast(center, passage.Travel, out JVector normal, out float share) && share is > 0f and < 1f;
        if (goesIn && IsSolidFrom(obstacle, -(Vector3)normal))
            passage.Block(share / 2f, -((Vector3)normal).Normalized, keptShare: 0f);
    }

    /// <summary>A triangle stops nothing that comes from behind, or that slides in over its edge.</summary>
    private static bool IsSolidFrom(RigidBodyShape obstacle, Vector3 approach)
    {
        if (obstacle is not FacetShape facet)
            return true;

        Quaternion rotation = facet.RigidBody!.Orientation;
        return Vector3.Dot(rotation * (Vector3)facet.Mesh.Indices[facet.Index].Normal, approach) < -MinFacing;
    }

    /// <summary>What is left of a body's travel once all in its way has been met.</summary>
    private struct Passage(Vector3 travel)
    {
        public readonly Vector3 Travel => travel;

        /// <summary>How much of the travel it can make in a straight line.</summary>
        public float Share { get; private set; } = 1f;

        /// <summary>The part of the travel that it must give up if it slides along what it meets instead.</summary>
        public Vector3 Excess { get; private set; }

        public void Block(float share, Vector3 inwards, float keptShare)
        {
            Share = MathF.Min(Share, share);
            Excess += inwards * MathF.Max(0f, Vector3.Dot(travel * (1f - keptShare) - Excess, inwards));
        }
    }
}
