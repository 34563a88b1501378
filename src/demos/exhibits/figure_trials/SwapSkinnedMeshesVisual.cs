using Tarnwick.Engine.Rendering;

/// <summary>Hides every skinned mesh of the scene that shows, and shows every one that is hidden.</summary>
public sealed class SwapSkinnedMeshesVisual : Component
{
    public void Swap() => Scene.FindAll<SkinnedVisual>().ForEach(static mesh => mesh.IsEnabled = !mesh.IsEnabled);
}
