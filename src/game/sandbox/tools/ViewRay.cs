namespace CodeBase.Gameplay.Sandbox;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The ray through the middle of the view, along which every tool aims.</summary>
public static class ViewRay
{
    public const string WalledInRefusal = "There is no room in here. Fly out into the open";

    private const float Pinpoint = 0.01f;

    public static Ray Current => Camera.Main is { Transform: var view } ? new Ray(view.Position, view.Forward) : default;

    /// <summary>The camera flies through walls, and from inside a house it sees a ground on which there is no room for anything.</summary>
    public static bool IsWalledIn =>
        Array.Exists(Overlap.Sphere(Current.Origin, Pinpoint, PhysicsWorld.DefaultMask, Triggers.Ignore), solid => solid.Body is null);

    /// <summary>The nearest solid thing within reach. A miss has its point at the world origin.</summary>
    public static RayHit Hit(float distance, LayerMask mask)
    {
        Cast.Ray(Current, out RayHit hit, distance, mask, Triggers.Ignore);
        return hit;
    }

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
