/*
 * Declares how callers store, list, look up, delete, export and import craft saves; a lookup by
 * folder may answer null, which callers must handle.
 */
using CodeBase.Gameplay.Crafts;

public partial interface IFileManagementService
{
    VehicleCraftSaveFile CreateVehicleSaveFile(VehicleCraftSaveData saveData);

    List<VehicleCraftSaveFile> GetAllVehicleSaveFiles();

    VehicleCraftSaveFile? GetVehicleSaveFileFromFolder(DirectoryInfo? folder);

    List<VehicleCraftSaveFile> GetModioVehicleSaveFiles();

    bool IsVehicleSaveFileExist(string saveName);

    void DeleteVehicleSaveFile(VehicleCraftSaveFile saveFile);

    void ExportVehicleSaveFile(VehicleCraftSaveFile saveFile);

    Task<SaveImport<VehicleCraftSaveFile>> ImportVehicleSaveFileByPicker();
}
