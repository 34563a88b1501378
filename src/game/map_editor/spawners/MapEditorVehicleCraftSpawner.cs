namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.UI;

/// <summary>Stands for a craft, which a save knows by its name.</summary>
public sealed class MapEditorVehicleCraftSpawner : MapEditorSpawner
{
    private FileManagementService _fileManagementService = null!;
    private VehicleCraftSaveFile _vehicleCraftSave = null!;

    public void Construct(FileManagementService fileManagementService) => _fileManagementService = fileManagementService;

    public void InitSpawner(VehicleCraftSaveFile vehicleCraftSave, Sprite? icon)
    {
        _vehicleCraftSave = vehicleCraftSave;
        InitSpawner(vehicleCraftSave.SaveName, icon);
    }

    /// <summary>Spawners of the same craft share it, and so its picture, which takes long to read.</summary>
    protected override IResource? Resolve(string entityID)
    {
        VehicleCraftSaveFile? craft = KnownCrafts().FirstOrDefault(craft => craft.SaveName == entityID);
        return _vehicleCraftSave =
            Scene.FindAll<MapEditorVehicleCraftSpawner>().Find(other => Equals(other._vehicleCraftSave, craft))?._vehicleCraftSave ?? craft!;
    }

    protected override async Task<InteractableObject?> Create(Transform spawnPoint)
    {
        try
        {
            return await EntityFactory.CreateVehicleCraft(_vehicleCraftSave, spawnPoint.Position, spawnPoint.Rotation);
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            // As with any other record that makes no sense, the map is played without it.
            Log.Warning($"[MapEditorSpawner] Cannot spawn the craft '{_vehicleCraftSave.Name}': {exception.Message}");
            return null;
        }
    }

    // What was spawned is only the driver's seat.
    protected override void Remove(InteractableObject entity)
    {
        entity.Root.Parent?.SceneObject.Destroy();
        base.Remove(entity);
    }

    /// <summary>Of crafts with the same name, the player's own comes first.</summary>
    private IEnumerable<VehicleCraftSaveFile> KnownCrafts() => _fileManagementService.GetAllVehicleSaveFiles()
        .Concat(StaticDataService.GetAllVehicleCraftEntities().Select(preset => preset.GetOrLoadSave()).OfType<VehicleCraftSaveFile>())
        .Concat(_fileManagementService.GetModioVehicleSaveFiles());
}
