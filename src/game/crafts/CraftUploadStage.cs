namespace CodeBase.Gameplay.Crafts;

using CodeBase.Infrastructure.Services;

/// <summary>The copy of a craft that is being uploaded. It lies apart from the player's own crafts, and never replaces one.</summary>
public sealed class CraftUploadStage
{
    public const string TempVehicleSaveName = "Vehicle";

    private readonly FileManagementService _files;
    private readonly VehicleCraftSaveData _craft;

    public CraftUploadStage(FileManagementService files, VehicleCraftSaveData craft)
    {
        (_files, _craft) = (files, craft);
        Save = Stage(TempVehicleSaveName);
    }

    public VehicleCraftSaveFile Save { get; private set; }

    /// <summary>Takes any text, and makes a file name of it.</summary>
    public void Rename(string typedName) => Save = Stage(FileNames.MakeValid(typedName, TempVehicleSaveName));

    /// <summary>Removes the copy. A craft that was published, or given a name for that, first goes among the player's own.</summary>
    /// <returns>That save, if there is one.</returns>
    public VehicleCraftSaveFile? Finish(bool wasUploaded)
    {
        VehicleCraftSaveFile? kept = wasUploaded || Save.SaveName != TempVehicleSaveName
            ? _files.CreateVehicleSaveFile(_craft with { SaveName = FreeName(Save.SaveName) })
            : null;
        Empty();
        return kept;
    }

    private VehicleCraftSaveFile Stage(string name)
    {
        Empty();
        return _files.CreateVehicleSaveFile(_craft with { SaveName = name }, _files.VEHICLES_TEMP_SAVES_FOLDER_ROOT_PATH);
    }

    private void Empty()
    {
        if (Directory.Exists(_files.VEHICLES_TEMP_SAVES_FOLDER_ROOT_PATH))
            Directory.Delete(_files.VEHICLES_TEMP_SAVES_FOLDER_ROOT_PATH, recursive: true);
    }

    private string FreeName(string wanted) => FileNames.FirstFree(wanted, _files.IsVehicleSaveNameTaken);
}
