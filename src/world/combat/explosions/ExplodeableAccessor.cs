namespace Game.ExplosionSystem;

using Game.InteractiveSystem;

/// <summary>Lets a template's callback set off the entity's charge.</summary>
public sealed class ExplodeableAccessor : Component
{
    public InteractableObject InteractableObject { get; set; } = null!;

    public void Explode() => InteractableObject.GetInteractive<Explodeable>()?.Explode();
}
