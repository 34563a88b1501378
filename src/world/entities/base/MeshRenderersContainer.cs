/*
 * Holds a list of renderers, filled by the template, Add or TryFillContainer, and applies
 * visibility and material changes to those still alive. Visibility is set on the renderers
 * themselves, not on their objects.
 */
using Tarnwick.Engine.Rendering;

/// <summary>A group of renderers that are shown, hidden and given extra materials together.</summary>
public sealed class MeshRenderersContainer : Component
{
    [Authored] internal Transform? _renderersRoot;
    [Authored] internal List<Visual> _renderers = [];

    public Transform RenderersRoot => _renderersRoot ?? Transform;

    public IReadOnlyList<Visual> Renderers => _renderers;

    private IEnumerable<Visual> LiveRenderers => _renderers.Where(renderer => renderer.IsAlive());

    /// <summary>
    /// Replaces the list, so renderers put in with Add from outside the root are dropped.
    /// </summary>
    public void TryFillContainer() => _renderers = RenderersRoot.GetAllInChildren<Visual>();

    public void ClearContainer() => _renderers.Clear();

    public void Add(Visual renderer) => _renderers.Add(renderer);

    public void Show() => SetEnabled(true);

    public void Hide() => SetEnabled(false);

    /// <summary>Draws every renderer once more, with this material.</summary>
    public void ApplyMaterial(Material? material)
    {
        foreach (Visual renderer in LiveRenderers)
            renderer.Materials = [.. renderer.Materials, material];
    }

    public void RemoveMaterial(Material? material)
    {
        foreach (Visual renderer in LiveRenderers)
        {
            // Only the first match goes and the other slots keep their order: A, B, A without A
            // leaves B, A.
            int slot = Array.IndexOf(renderer.Materials, material);
            if (slot >= 0)
                renderer.Materials = [.. renderer.Materials[..slot], .. renderer.Materials[(slot + 1)..]];
        }
    }

    private void SetEnabled(bool enabled)
    {
        foreach (Visual renderer in LiveRenderers)
            renderer.IsEnabled = enabled;
    }
}
