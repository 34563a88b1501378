namespace Core.Systems.InteractableSystem;

using CodeBase.Infrastructure.Systems.Player;

public partial class InteractableObject
{
    private IPlayerControl? _player;

    /// <param name="player">There is none in a scene that is only looked at.</param>
    public void Construct(IPlayerControl? player = null) => _player = player;

    /// <summary>Binds the player to this entity, unless it blocks control.</summary>
    public void TakeControl()
    {
        if (!BlockControl)
            _player?.TryBindInteractable(this);
    }
}
