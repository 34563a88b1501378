namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Outlines an entity by drawing copies of its meshes and lines over it. Highlights stack: each call adds or removes one.
/// </summary>
public static class InteractableObjectHighlighter
{
    public static void HighlightInteractableObject(InteractableObject? interactableObject, Material? material)
    {
        if (!interactableObject.IsAlive())
            return;

        List<SceneObject> overlays = [];
        foreach (Visual renderer in interactableObject.Renderers)
        {
            if (OverlayFor(renderer, material) is not { } overlay)
                continue;

            SceneObject holder = renderer.SceneObject.AddChild($"{renderer.SceneObject.Name}_highlighted");
            holder.Add(overlay);
            overlays.Add(holder);
        }

        interactableObject.SceneObject.Add<HighlightData>().Init(overlays);
    }

    public static void UnhighlightInteractableObject(InteractableObject? interactableObject) =>
        interactableObject.IfAlive()?.Get<HighlightData>()?.DestroySelf();

    private static Visual? OverlayFor(Visual renderer, Material? material) => renderer switch
    {
        MeshVisual mesh => new MeshVisual { Mesh = mesh.Mesh, Materials = [.. mesh.Materials.Select(_ => material)], CastsShadows = false },
        LineVisual line => new LineVisual
        {
            Points = [.. line.Points],
            Width = line.Width * 2f, // Wider, or it would lie hidden in the line.
            Taper = line.Taper,
            IsLocal = line.IsLocal,
            Material = material,
        },
        _ => null,
    };
}
