/*
 * While active, casts the view ray after each frame's updates, stands the marker at the hit and
 * highlights the entity there. The hit is kept in _hit, and a press of the Controll action works
 * on that stored hit instead of casting again. A successful takeover switches the gameplay
 * controller off; a refused one shows a message. Construct must run before the tool is activated,
 * deactivated or destroyed, since all three reach the action through the input service.
 */
namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Systems.Player;
using Core.Systems.InteractableSystem;
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;

/// <summary>Highlights the entity in the middle of the view, and lets the player become it.</summary>
public sealed class SandboxControllTool : SandboxTool
{
    [Authored] internal SandboxGameplayController _gameplayController = null!;
    [Authored] internal SceneObject _ghostRoot = null!;

    /// <summary>What is seen of the marker: nothing while there is nothing to stand it on.</summary>
    [Authored] internal SceneObject _ghostLook = null!;
    [Authored] internal LayerMask _layerMask;
    [Authored] internal float _distance = 15f;
    [Authored] internal Material _highlightMaterial = null!;

    private readonly EntityHighlight _highlight = new();
    private InputService _inputService = null!;
    private PlayerManager _playerManager = null!;
    private RayHit _hit;

    private InputAction Controll => _inputService.InputData.Sandbox.Controll;

    public void Construct(InputService inputService, PlayerManager playerManager)
    {
        _inputService = inputService;
        _playerManager = playerManager;
    }

    public override void Activate()
    {
        // A second call would subscribe the handler twice, and one press would then run it twice.
        if (IsActive)
            return;

        _ghostRoot.SetActive(true);
        Controll.Performed += ControllOnPerformed;
        base.Activate();
    }

    public override void Deactivate()
    {
        _ghostRoot.SetActive(false);
        Controll.Performed -= ControllOnPerformed;
        _highlight.Clear();
        // After a new activation, a press before the first AfterUpdates then finds no entity, not
        // the one aimed at last time.
        _hit = default;
        base.Deactivate();
    }

    protected override void AfterUpdates()
    {
        if (!IsActive)
            return;

        _hit = ViewRay.HitEntity(_distance, _layerMask);
        _ghostRoot.Transform.Position = _hit.Point;
        // A miss has its point at the world origin, so the look is hidden while the root sits
        // there.
        _ghostLook.SetActive(_hit.IsHit);
        _highlight.MoveTo(_hit.Owner<InteractableObject>(), _highlightMaterial);
    }

    /// <summary>
    /// Covers destruction while the tool is active. Removing a handler that is not subscribed does
    /// nothing.
    /// </summary>
    protected override void WhenDestroyed() => Controll.Performed -= ControllOnPerformed;

    private void ControllOnPerformed(ActionContext context)
    {
        if (_hit.Owner<InteractableObject>() is not { } entity)
        {
            Log.Info("entity is null");
            return;
        }

        Log.Info(entity.SceneObject.Name);

        // To become one who drives is to drive.
        if (entity is { BlockControl: false } and not Vehicle && _playerManager.TryBindInteractable(PlayerPresence.PlaceOf(entity)))
            _gameplayController.Deactivate(bindLastInteractable: false);
        else
            Toast.Refuse(entity is Vehicle ? "To drive it, walk up to it and get in" : "That cannot be controlled");
    }
}
