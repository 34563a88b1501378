namespace Core.Systems.InteractableSystem;

/// <summary>Leads from an object that a sensor detects to the entity that it belongs to.</summary>
public sealed class InteractableTrigger : Component
{
    public InteractableObject InteractableObject { get; set; } = null!;

    public void InjectInteractable(InteractableObject entity) => InteractableObject = entity;
}
