namespace CodeBase.Gameplay.Sandbox;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The ray through the middle of the view, along which every tool aims.</summary>
public static class ViewRay
{
    /// <summary>How far ahead a preview is while nothing is aimed at.</summary>
    public const float ArmsLength = 15f;

    /// <summary>How steeply one looks at the ground just ahead, so that it is in view from any height, and up at the sky.</summary>
    private const float Slope = 0.2f;

    private const float Girth = 0.3f;

    /// <summary>The part of the way off a surface that leads down from an underside, or rounding would hide the place in it.</summary>
    private const float StepDown = 0.01f;

    public static Ray Current => Camera.Main is { Transform: var view } ? new Ray(view.Position, view.Forward) : default;

    /// <summary>The nearest solid thing within reach. A miss has its point at the world origin.</summary>
    public static RayHit Hit(float distance, LayerMask mask)
    {
        Cast.Ray(Current, out RayHit hit, distance, mask, Triggers.Ignore);
        return hit;
    }

    /// <summary>
    /// The same, but whoever stands on the very spot is hit in place of the ground. A ray alone would pass between their legs.
    /// </summary>
    public static RayHit HitEntity(float distance, LayerMask mask)
    {
        RayHit hit = Hit(distance, mask);
        if (hit.Owner<InteractableObject>() is not null)
            return hit;

        float reach = hit.IsHit ? hit.Distance + Girth : distance;
        Ray ray = Current;
        return Cast.Sphere(
            ray.Origin, Girth, ray.Direction, out RayHit person, reach, LayerMask.Of(Layers.Character), Triggers.Ignore) ? person : hit;
    }

    /// <summary>
    /// Where a new thing goes: onto what is aimed at or, when nothing is within reach, onto the ground just ahead. Looking up at the sky
    /// is a miss, with a point as far ahead.
    /// </summary>
    public static RayHit HitOrGroundAhead(float reach, LayerMask mask)
    {
        RayHit hit = Hit(reach, mask);
        LayerMask ground = mask.Without(Layers.Ragdoll, Layers.StableRagdoll);
        Vector3 way = Current.Direction;
        if (!hit.IsHit && way.Y < Slope)
            Cast.Ray(Current.Origin, way with { Y = MathF.Min(way.Y, -Slope) }, out hit, mask: ground, triggers: Triggers.Ignore);

        return hit.IsHit ? hit : new RayHit { Point = Current.PointAt(ArmsLength) };
    }

    /// <summary>Up from a floor or a roof that was hit, straight off a wall, and in between from what is steeper than 48 degrees.</summary>
    public static Vector3 WayOff(this RayHit hit) =>
        Maths.Lerp(hit.Normal with { Y = MathF.Max(hit.Normal.Y, -StepDown) }, Vector3.Up, 1.5f * hit.Normal.Y);

    public static Vector3 PointOff(this RayHit hit, float distance) => hit.Point + hit.WayOff() * distance;

    /// <summary>What a thing stands on that is put there. Nothing where the scenery hides it, such as inside a hill.</summary>
    public static bool TryFindGround(Vector3 above, LayerMask mask, out RayHit ground) =>
        !Cast.Line(Current.Origin, above, out ground, mask.Without(Layers.PhysicalObject), Triggers.Ignore)
        && Cast.Ray(above, Vector3.Down, out ground, mask: mask, triggers: Triggers.Ignore);

    /// <summary>The component on what was hit or above it.</summary>
    public static T? Owner<T>(this RayHit hit) where T : class => hit.IsHit ? hit.Collider.GetInParents<T>() : null;

    /// <summary>The entity as it was spawned and is saved, where what was hit is an entity within it, such as a trap's arm.</summary>
    public static InteractableObject? SpawnedEntity(this RayHit hit)
    {
        InteractableObject? nearest = hit.Owner<InteractableObject>(), entity = nearest;
        while (entity is { ResourceID: "" })
            entity = entity.Transform.Parent?.GetInParents<InteractableObject>();

        return entity ?? nearest;
    }
}
