namespace Core.Systems.InteractableSystem.PortalGun;

using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Puts a being before a portal, clear of the surface that this lies on, whatever its size and its pose.</summary>
internal static class PortalArrival
{
    private const float Margin = 0.1f;

    private static readonly LayerMask Scenery = LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall);

    public static void Place(RagdollRig ragdoll, Pose exit)
    {
        // Measured where it arrives, as the move turns it.
        ragdoll.Teleport(exit.Position, Quaternion.Identity);
        Vector3 hips = ragdoll.Anchor.Body.Position;
        Bounds[] limbs = [.. ragdoll.Bones.Where(bone => !bone.IsSevered).SelectMany(bone => bone.Colliders).Select(shape => shape.Bounds)];

        Vector3 outwards = exit.Rotation * Vector3.Forward;
        Vector3 arrival = exit.Position + outwards * Reach(-outwards);

        // A portal may be low on a wall, or in a corner.
        foreach (Vector3 side in (ReadOnlySpan<Vector3>)[Vector3.Right, Vector3.Left, Vector3.Up, Vector3.Down])
        {
            Vector3 way = exit.Rotation * side;
            if (Cast.Ray(arrival, way, out RayHit hit, Reach(way), Scenery, Triggers.Ignore))
                arrival -= way * (Reach(way) - hit.Distance);
        }

        ragdoll.Teleport(exit.Position + arrival - hips);

        float Reach(Vector3 way) =>
            Margin + limbs.Max(limb => Vector3.Dot(limb.Center - hips, way) + Vector3.Dot(limb.Extents, Vector3.Abs(way)));
    }
}
