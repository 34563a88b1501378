using Tarnwick.Engine.Rendering;

/// <summary>Marks a renderer that keeps a single material slot when its vehicle or turret burns.</summary>
public sealed class OnlyFirstMaterial : Component
{
    /// <summary>Puts a material into every slot of a renderer, or into a single one if the renderer is marked.</summary>
    public static void Repaint(SurfaceVisual visual, Material? material) =>
        visual.Materials = [.. Enumerable.Repeat(material, visual.Get<OnlyFirstMaterial>() is null ? visual.Materials.Length : 1)];
}
