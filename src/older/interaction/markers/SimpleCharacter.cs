using Game.InteractiveSystem;

/// <summary>Makes an entity a character that the player follows from behind.</summary>
public sealed class SimpleCharacter : CapabilityComponent, ISimpleCharacter
{
    public override string Name => "SimpleCharacter";

    public ObserveSetup TPPSetup { get; set; } = null!;
}
