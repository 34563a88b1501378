/*
 * Puts a marking material on the renderers of an entity and takes it off again. Both public
 * methods walk the filtered list from RenderersOf, and no record of marks is kept here, so a
 * caller must pass the same material to both.
 */
using Tarnwick.Engine.Rendering;
using Entity = Game.InteractiveSystem.InteractableObject;

/// <summary>Marks an entity of the older model by giving each of its renderers one more material.</summary>
public static class InteractableObjectHighlighter
{
    public static void HighlightInteraciveObject(Entity? entity, Material material)
    {
        foreach (Visual renderer in RenderersOf(entity))
            renderer.Materials = [.. renderer.Materials, material];
    }

    public static void UnhighlightInteractiveObject(Entity? entity, Material material)
    {
        // Drops each slot that equals the material, so one call undoes any number of marks: [wood,
        // red, red] becomes [wood].
        foreach (Visual renderer in RenderersOf(entity))
            renderer.Materials = Array.FindAll(renderer.Materials, slot => slot != material);
    }

    private static IEnumerable<Visual> RenderersOf(Entity? entity)
    {
        if (!entity.IsAlive())
            yield break;

        foreach (Visual renderer in entity.MeshRenderersContainers.SelectMany(container => container.Renderers))
        {
            if (renderer.IsAlive())
                yield return renderer;
            else
                Log.Error("Renderer in list is null, continue.");
        }
    }
}
