/*
 * Switches the vehicle builder on and off and keeps track of its tools. Activate notes what the
 * player controlled, places the flying body at the view and binds the player to it; Deactivate can
 * bind the player back to what was noted. Both put the tools away and end in SetState, which tells
 * the listeners. Construct must have supplied the services before either is called.
 */
namespace CodeBase.Gameplay.Crafts;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;

/// <summary>Owns the builder's tools, and hands the player to the builder's flying body and back.</summary>
public sealed class VehicleBuildingGameplayController : Component
{
    private const float FirstVisitStepBack = 3f;
    private const float FirstVisitPitch = 45f;

    [Authored] internal VehicleBuilding _building = null!;
    [Authored] internal float _cameraStartOffset = 1f;
    [Authored] internal List<VehicleBuildingTool> _buildingTools = [];

    private PlayerManager _playerManager = null!;
    private InputService _inputService = null!;
    private PersistentDataService _persistentDataService = null!;
    private VehicleBuildingTool? _currentTool;

    public event Action<bool>? StateChanged;

    public bool IsActive { get; private set; }

    /// <summary>What the player controlled when the builder was last switched on.</summary>
    public IInteractable? LastBindedInteractable { get; private set; }

    public void Construct(PlayerManager playerManager, InputService inputService, PersistentDataService persistentDataService) =>
        (_playerManager, _inputService, _persistentDataService) = (playerManager, inputService, persistentDataService);

    public void Activate()
    {
        // Tools are put away first, so the builder opens with none from the list in use.
        DeactivateTools();
        // Must be read before the builder's body is bound below, or it would no longer name what
        // the player had before.
        LastBindedInteractable = _playerManager.CurrentInteractableObjectController?.Interactable;

        Transform view = ViewSteering.View;
        Vector3 lift = Vector3.Up * _cameraStartOffset;
        bool isFirstVisit = !_persistentDataService.LoadTutorialState(TutorialPhase.Spawning);
        // With an offset of 1, a first visit starts 2 up and 3 back along the world's axes, and a
        // later one just 1 up.
        _building.Root.SetPose(view.Position + (isFirstVisit ? lift * 2f + Vector3.Back * FirstVisitStepBack : lift), view.Rotation);
        _playerManager.TryBindInteractable(_building);
        if (isFirstVisit)
            view.Angles = view.Angles with { X = FirstVisitPitch };

        _building.Camera.SnapToView();
        SetState(isActive: true);
    }

    public void Deactivate(bool bindLastInteractable)
    {
        if (bindLastInteractable)
            _playerManager.TryBindInteractable(LastBindedInteractable);

        DeactivateTools();
        SetState(isActive: false);
    }

    /// <summary>
    /// The former tool is deactivated before the new one starts, even when both are the same, which
    /// restarts it.
    /// </summary>
    public void ActivateTool(VehicleBuildingTool tool)
    {
        _currentTool?.Deactivate();
        _currentTool = tool;
        tool.Activate();
    }

    /// <summary>
    /// Leaves _currentTool set, so the next ActivateTool deactivates that tool again; Deactivate
    /// has to bear repeated calls.
    /// </summary>
    public void DeactivateTools() => _buildingTools.ForEach(tool => tool.Deactivate());

    public T? GetToolByType<T>()
        where T : VehicleBuildingTool => _buildingTools.OfType<T>().FirstOrDefault();

    protected override void WhenEnabled() => _inputService.ClearVehicleBuildingBlock();

    private void SetState(bool isActive)
    {
        _building.Camera.SceneObject.SetActive(isActive);
        IsActive = isActive;
        // Raised last, so listeners already find IsActive and the camera in the new state.
        StateChanged?.Invoke(isActive);
    }
}
