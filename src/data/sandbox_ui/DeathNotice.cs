namespace Tarnwick.Data.SandboxUI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Systems.Player;

/// <summary>Shows the way on while the player is in a dead body, which looks just like one that is about to get up.</summary>
internal sealed class DeathNotice : Component
{
    [Authored] internal SceneObject _notice = null!;

    private PlayerManager _player = null!;

    public void Construct(PlayerManager player) => _player = player;

    protected override void EachFrame() =>
        _notice.SetActive(_player.CurrentInteractableObjectController?.Interactable is not SandboxInteractable && _player.Presence.IsDead);
}
