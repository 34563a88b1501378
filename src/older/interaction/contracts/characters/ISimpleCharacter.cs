using Game.InteractiveSystem;

/// <summary>A character that is only ever seen from behind.</summary>
public interface ISimpleCharacter : IInteractive<IInteractable>
{
    ObserveSetup TPPSetup { get; }
}
