namespace Game.ExplosionSystem;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>An impact fuse: at the first touch the entity explodes and is gone.</summary>
public sealed class ExplodeWhenCollide : Component
{
    private IInteractable? _interactable;

    protected override void WhenEnabled() => _interactable = Get<IInteractable>();

    protected override void WhenContactBegins(Contact contact)
    {
        // One step can report several contacts before the object is removed.
        if (_interactable is not { } interactable)
            return;

        _interactable = null;
        interactable.GetInteractive<IExplodeable>()?.Explode();
        interactable.Destroy();
    }
}
