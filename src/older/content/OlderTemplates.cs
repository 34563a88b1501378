namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Makes entities of the older model, which are a root with a list of capabilities.</summary>
/// <example>
/// <code>
/// new EntityTemplate("Crate", CrateShape()) { Mass = 20f, IsGrabbable = true }.BuildOlder().With(new Indestructible())
/// </code>
/// </example>
public static class OlderTemplates
{
    /// <summary>An older entity with the template's body, health and handle. It is outlined while it is in the player's reach.</summary>
    public static InteractableObject BuildOlder(this EntityTemplate template)
    {
        InteractableObject entity = Complete(template.BuildBody());
        if (template.Health is { } health)
            EntityTemplate.AddHealth(entity.SceneObject, entity.CollidersContainers, health);
        if (template.IsGrabbable)
            template.AddGrabbable(entity);
        return entity;
    }

    /// <summary>Gives a tree that was put together by hand its root, over all its bodies, colliders and surfaces.</summary>
    public static InteractableObject Complete(SceneObject root)
    {
        CollidersContainer colliders = root.GetOrAdd<CollidersContainer>();
        colliders.TryFindColliders();
        MeshRenderersContainer renderers = root.GetOrAdd<MeshRenderersContainer>();
        renderers.TryFillContainer();
        renderers._renderers.RemoveAll(renderer => renderer is not SurfaceVisual);
        root.Add(new OutlineHighlighter { _meshRenderersContainer = renderers });
        return root.Add(new InteractableObject
        {
            CollidersContainers = [colliders],
            MeshRenderersContainers = [renderers],
            Rigidbodies = root.GetAllInChildren<Body>(),
        });
    }

    public static InteractableObject With(this InteractableObject entity, params IEnumerable<IInteractive<IInteractable>> capabilities)
    {
        entity.Interactives.AddRange(capabilities);
        return entity;
    }

    /// <summary>The actions are listed on the HUD in this order.</summary>
    public static InteractableObject Offering(this InteractableObject entity, params IEnumerable<IInteractiveAction> actions)
    {
        entity.InteractiveActions.AddRange(actions);
        return entity;
    }
}
