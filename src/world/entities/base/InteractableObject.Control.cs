namespace Core.Systems.InteractableSystem;

using CodeBase.Infrastructure.Systems.Player;

public partial class InteractableObject
{
    private PlayerManager? _playerManager;

    /// <param name="playerManager">There is none in a scene that is only looked at.</param>
    public void Construct(PlayerManager? playerManager = null) => _playerManager = playerManager;

    /// <summary>Binds the player to this entity, unless it blocks control.</summary>
    public void TakeControl()
    {
        if (!BlockControl)
            _playerManager?.TryBindInteractable(this);
    }
}
