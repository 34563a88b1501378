namespace CodeBase.Gameplay.Sandbox;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The ray through the middle of the view, along which every tool aims.</summary>
public static class ViewRay
{
    public static Ray Current => Camera.Main is { Transform: var view } ? new Ray(view.Position, view.Forward) : default;

    /// <summary>The nearest solid thing within reach. A miss has its point at the world origin.</summary>
    public static RayHit Hit(float distance, LayerMask mask)
    {
        Cast.Ray(Current, out RayHit hit, distance, mask, Triggers.Ignore);
        return hit;
    }

    /// <summary>The component on what was hit or above it.</summary>
    public static T? Owner<T>(this RayHit hit) where T : class => hit.IsHit ? hit.Collider.GetInParents<T>() : null;
}
