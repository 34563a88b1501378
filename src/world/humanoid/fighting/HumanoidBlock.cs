namespace Core.Systems.InteractableSystem;

/// <summary>A way of covering up.</summary>
public sealed class HumanoidBlock : CharacterAction
{
    public string Name { get; set; } = "";
}
