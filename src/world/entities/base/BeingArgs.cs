namespace Core.Systems.InteractableSystem;

/// <summary>What the factory tells a new character about itself.</summary>
public sealed class BeingArgs
{
    public AimTargetTag AimTargetTag { get; set; }
}
