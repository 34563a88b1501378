namespace CodeBase.Infrastructure.Services;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

/// <summary>Owns the game's one action set, and keeps the vehicle builder's map off while panels cover the building view.</summary>
public sealed class InputService : IInputService
{
    private int _vehicleBuildingInputBlockers;

    public InputService(InputData inputActions)
    {
        InputData = inputActions;
        InputData.Enable();
        OrbitAim.LookInput = InputData.Camera.Look;
    }

    public InputData InputData { get; }

    public void EnableInput() => InputData.Enable();

    public void DisableInput() => InputData.Disable();

    /// <returns>A ray of no direction when there is no main camera.</returns>
    public Ray GetCurrentTouchRay3D() => Camera.Main?.RayThroughScreen(InputData.UI.TouchPosition.Vector) ?? default;

    public void AddVehicleBuildingBlock()
    {
        if (_vehicleBuildingInputBlockers++ == 0)
            InputData.VehicleBuilding.Disable();
    }

    public void RemoveVehicleBuildingBlock()
    {
        if (_vehicleBuildingInputBlockers > 0 && --_vehicleBuildingInputBlockers == 0)
            InputData.VehicleBuilding.Enable();
    }

    public void ClearVehicleBuildingBlock()
    {
        _vehicleBuildingInputBlockers = 0;
        InputData.VehicleBuilding.Enable();
    }
}
