namespace Tarnwick.Engine.Physics;

using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <summary>
/// Stops what lands on scenery at every corner that has sunk in. The solver finds only the deepest one, unless the two faces are parallel:
/// a plank would rattle from corner to corner, sinking all the while, and go right through a floor.
/// </summary>
internal sealed class Landings(World world) : INarrowPhaseFilter
{
    /// <summary>Deeper than anything that lies still.</summary>
    private const float Deep = 0.02f;
    private const float GentlestWall = 0.5f;
    private const int Corners = 4;

    private readonly TriangleEdgeCollisionFilter _edges = new();

    public bool Filter(
        RigidBodyShape first, RigidBodyShape second, ref JVector onFirst, ref JVector onSecond, ref JVector normal, ref float depth)
    {
        if (!_edges.Filter(first, second, ref onFirst, ref onSecond, ref normal, ref depth))
            return false;

        bool isFirstLanding = second.RigidBody!.MotionType == MotionType.Static;
        Vector3 up = isFirstLanding ? -normal : normal;
        if (depth > Deep && up.Y > GentlestWall && (isFirstLanding || first.RigidBody!.MotionType == MotionType.Static))
            AddCorners(first, second, isFirstLanding, up, depth);

        return true;
    }

    private void AddCorners(RigidBodyShape first, RigidBodyShape second, bool isFirstLanding, Vector3 up, float depth)
    {
        (RigidBodyShape shape, RigidBodyShape ground) = isFirstLanding ? (first, second) : (second, first);
        ref RigidBodyData body = ref shape.RigidBody!.Data;
        Quaternion rotation = body.Orientation;
        Vector3 side = Vector3.Cross(up, Vector3.Forward).Normalized;
        for (int corner = 0; corner < Corners; corner++, side = Vector3.Cross(up, side))
        {
            shape.SupportMap(Quaternion.Conjugate(rotation) * (side - up), out JVector furthest);
            Vector3 sunk = (Vector3)body.Position + rotation * furthest;
            if (!ground.RayCast(sunk + up * depth, -up * depth, out _, out float share) || share >= 1f)
                continue;

            Vector3 surface = sunk + up * (depth * (1f - share));
            (JVector onFirst, JVector onSecond, JVector normal) = isFirstLanding ? (sunk, surface, -up) : (surface, sunk, up);
            world.RegisterContact(first.ShapeId, second.ShapeId, first.RigidBody!, second.RigidBody!, onFirst, onSecond, normal);
        }
    }
}
