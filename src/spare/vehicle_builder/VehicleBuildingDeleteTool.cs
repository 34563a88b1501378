namespace CodeBase.Gameplay.Crafts;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Sandbox;
using Tarnwick.Engine.Rendering;

/// <summary>The mode of the build tool that removes the piece of a building in view. It is on no template.</summary>
public sealed class VehicleBuildingDeleteTool : VehicleBuildingTool, IVehicleBuildingBuildTool
{
    [Authored] internal LayerMask _buildingsMask;
    [Authored] internal float _distance;
    [Authored] internal Material _deleteMaterial = null!;

    private readonly EntityHighlight _detected = new();

    public override void Deactivate()
    {
        _detected.Clear();
        base.Deactivate();
    }

    protected override void ListenToInput() => OnPress(Input.VehicleBuilding.Delete, () => _detected.Entity?.DestroySelf());

    protected override void Aim() => _detected.MoveTo(ViewRay.Hit(_distance, _buildingsMask).Owner<BuildingPart>(), _deleteMaterial);
}
