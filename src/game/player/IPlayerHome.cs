namespace CodeBase.Infrastructure.Systems.Player;

using Core.Systems.InteractableSystem;

/// <summary>What the player controls in a scene where they have no body.</summary>
public interface IPlayerHome : IInteractable;
