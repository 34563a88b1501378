/*
 * Keeps the overlay objects made for one highlight, so that DestroySelf can remove those still
 * alive and then this component, at once.
 */
namespace Core.Systems.InteractableSystem;

/// <summary>Remembers the overlay objects of one highlight.</summary>
public sealed class HighlightData : Component
{
    [Authored] internal List<SceneObject> _renderers = [];

    public void Init(List<SceneObject> renderers) => _renderers = renderers;

    public void DestroySelf()
    {
        foreach (SceneObject overlay in _renderers)
            overlay.IfAlive()?.DestroyNow();
        DestroyComponentNow();
    }
}
