using Core.Systems.InteractableSystem;

/// <summary>Leads from a live object back to the descriptor that it was made from.</summary>
public sealed class ResourceEntityHeader : Component
{
    public CodeBase.Infrastructure.Systems.ResourceSystem.ResourceEntity? ResourceEntity { get; set; }

    public InteractableObject? InteractableObject { get; set; }

    public void Init(CodeBase.Infrastructure.Systems.ResourceSystem.ResourceEntity resourceEntity, InteractableObject interactableObject)
    {
        ResourceEntity = resourceEntity;
        InteractableObject = interactableObject;
    }
}
