namespace Game.ExplosionSystem;

using Game.InteractiveSystem;

/// <summary>Sets off its object's charge at once: for the effect that a shell leaves where it lands.</summary>
public sealed class ExplodeWhenStarted : Component
{
    protected override void WhenStarted() => Get<IInteractable>()?.GetInteractive<IExplodeable>()?.Explode();
}
