/*
 * Looks up the entity's Explodeable and sets it off, or does nothing if there is none, and ends at
 * once either way.
 */
using Game.ExplosionSystem;
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Sets off an entity's charge.</summary>
public sealed class CreatureExplode : GraphAction
{
    internal Variable<InteractableObject> _interactableObject = new();

    protected override void WhenStarted()
    {
        _interactableObject.Value.GetInteractive<Explodeable>()?.Explode();
        End();
    }
}
