/*
 * Remembers one entity together with the material laid on it, so that MoveTo and Clear can take
 * off what was put on.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Rendering;

/// <summary>A highlight that lies on at most one older entity, and there only once.</summary>
internal sealed class EntityMark
{
    private Material? _material;

    public InteractableObject? Entity { get => field.IfAlive(); private set; }

    public void MoveTo(InteractableObject? entity, Material material)
    {
        // Lets callers repeat the call every frame without stacking materials. The material of
        // such a repeat is ignored.
        if (entity == Entity)
            return;

        Clear();
        (Entity, _material) = (entity, material);
        InteractableObjectHighlighter.HighlightInteraciveObject(entity, material);
    }

    public void Clear()
    {
        if (_material is not null)
            InteractableObjectHighlighter.UnhighlightInteractiveObject(Entity, _material);
        (Entity, _material) = (null, null);
    }
}
