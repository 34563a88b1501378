namespace CodeBase.Infrastructure.Systems.Player;

using Core.Systems.InteractableSystem;

/// <summary>What the things of the world know of the player.</summary>
public interface IPlayerControl
{
    /// <summary>Marks the player's own body.</summary>
    const string PlayerTag = "PlayerObject";

    bool TryBindInteractable(IInteractable? interactable);
}
