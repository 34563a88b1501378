using Core.Systems.InteractableSystem;

/// <summary>Writes an entity's guided missile.</summary>
public sealed class GetJavelinProjectileFromOldInteractableObject : GetInteractiveFromOldInteractableObject<JavelinProjectile>;
