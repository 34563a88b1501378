/*
 * Hands craft records to the file service for saving, and reads the default craft from its asset
 * without attaching a preview picture.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Crafts;

public sealed partial class PersistentDataService
{
    public void SaveVehicleCraftData(VehicleCraftSaveData saveData) => _fileManagementService.CreateVehicleSaveFile(saveData);

    public VehicleCraftSaveData GetDefaultVehicleCraftSaveData() =>
        FileManagementService.ReadDefaultCraft(Assets.ByPath.Load<string>(FileManagementService.DefaultCraftPath)!);
}
