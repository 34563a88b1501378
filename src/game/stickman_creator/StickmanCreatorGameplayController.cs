using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

/// <summary>Starts the stickman creator: hands it to the player and switches its camera on.</summary>
public sealed class StickmanCreatorGameplayController : Component
{
    public const string TemplatePath = "StaticData/Stickman/StickmanCreatorController";

    [Authored] internal StickmanCreator _creator = null!;

    /// <summary>Shown while the player is the stickman, whose HUD knows nothing of the creator.</summary>
    [Authored] internal SceneObject _wayBack = null!;

    private PlayerManager _player = null!;

    public void Construct(PlayerManager player) => _player = player;

    public void Activate()
    {
        _player.TryBindInteractable(_creator);
        VirtualCamera camera = _creator.FreeLookCamera;
        camera.ForcePose((Camera.Main?.Transform ?? camera.Transform).Position, camera.Transform.Rotation);
        camera.SetActive(true);
    }

    public void Deactivate() => _creator.FreeLookCamera.SetActive(false);

    protected override void EachFrame() => _wayBack.SetActive(_player.CurrentInteractableObjectController?.Interactable is Humanoid);
}
