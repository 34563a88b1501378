using Tarnwick.Engine.Rendering;

/// <summary>For making templates: gives the imported model below it the game's own materials. It is on no template.</summary>
public sealed class MaterialFixer : Component
{
    [Authored] internal VehicleBasicMaterialsStorage _vehicleBasicMaterialsStorage = null!;

    public Material? GetBasicMaterialByName(string name) => _vehicleBasicMaterialsStorage.GetBasicMaterialByName(name);

    public void FixMaterials() => GetAllInChildren<MeshVisual>().ForEach(_vehicleBasicMaterialsStorage.ApplyTo);
}
