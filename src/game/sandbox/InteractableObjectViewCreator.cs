using CodeBase.Gameplay.Sandbox;
using Tarnwick.Engine.Rendering;
using Entity = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>Makes free-standing placement previews.</summary>
public static class InteractableObjectViewCreator
{
    /// <summary>The looks of the entity in one material. The view starts at the world origin; the caller places it.</summary>
    public static SceneObject CreateInteractableObjectView(Entity entity, Material material, Transform? parent) =>
        CreateView(entity.MeshRenderersContainers, entity.Transform, material, parent);

    /// <summary>The same for an entity of any kind, given its containers and its transform.</summary>
    public static SceneObject CreateView(
        IEnumerable<MeshRenderersContainer> containers, Transform entity, Material material, Transform? parent)
    {
        var view = new SceneObject("InteractableObjectView");
        view.Transform.SetParent(parent);
        foreach (MeshRenderersContainer container in containers)
            VisualCopier.Copy(container, entity, view.Transform, entity.Name, material);

        return view;
    }
}
