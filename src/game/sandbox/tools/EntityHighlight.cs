/*
 * Remembers which entity carries the highlight, so that moving it on takes it off the former one
 * first.
 */
namespace CodeBase.Gameplay.Sandbox;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

/// <summary>The one entity that a tool highlights.</summary>
public sealed class EntityHighlight
{
    /// <summary>
    /// An entity that was destroyed meanwhile reads as null, so Clear does not try to unhighlight
    /// it.
    /// </summary>
    public InteractableObject? Entity { get => field.IfAlive(); private set; }

    public void MoveTo(InteractableObject? entity, Material material)
    {
        if (entity == Entity)
            return;

        Clear();
        Entity = entity;
        if (entity is not null)
            InteractableObjectHighlighter.HighlightInteractableObject(entity, material);
    }

    public void Clear()
    {
        if (Entity is { } highlighted)
            InteractableObjectHighlighter.UnhighlightInteractableObject(highlighted);

        Entity = null;
    }
}
