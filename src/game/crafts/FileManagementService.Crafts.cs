/*
 * Keeps each craft in a folder of its own under a root folder, as one craft file with a preview
 * picture beside it. CreateVehicleSaveFile writes such a folder, and GetVehicleSaveFileFromFolder
 * is the way back from a folder to a save, shared by the listing, the scan of installed mods and
 * the import. The text itself goes through CraftJson. The default craft comes from the game's
 * assets instead and has no folder.
 */
namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Crafts;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;

public sealed partial class FileManagementService
{
    public const string DefaultCraftPath = "StaticData/DefaultVehicleSaves/DefaultSave";
    public const string DefaultCraftPreviewPath = "StaticData/DefaultVehicleSaves/DefaultPreview";

    public VehicleCraftSaveFile CreateVehicleSaveFile(VehicleCraftSaveData saveData) =>
        CreateVehicleSaveFile(saveData, VEHICLES_SAVES_FOLDER_ROOT_PATH);

    /// <summary>
    /// Folder and file both take the save name, so "Car" becomes the folder Car with a file Car
    /// plus the extension in it. SaveName must be set. Other craft files are deleted only after the
    /// write, so a write that throws leaves them in place.
    /// </summary>
    public VehicleCraftSaveFile CreateVehicleSaveFile(VehicleCraftSaveData saveData, string rootPath)
    {
        string folder = FileNames.Inside(rootPath, saveData.SaveName);
        var file = new FileInfo(Path.Combine(folder, saveData.SaveName + VEHICLES_SAVES_FILE_EXTENTION));
        WriteWithPreview(rootPath, file, CraftJson.Write(saveData), VehicleCraftSaveFile.PreviewFileName, saveData.PreviewTexture);

        // A folder lists as one craft, so an imported file of another name would hide the one just written.
        foreach (FileInfo replaced in CraftFilesIn(file.Directory!))
        {
            // Case is ignored because a disk that does not tell "car" from "Car" may list the file
            // just written under its older spelling, and an exact comparison would then delete it.
            if (!replaced.Name.Equals(file.Name, StringComparison.OrdinalIgnoreCase))
                replaced.Delete();
        }

        return new VehicleCraftSaveFile(file, saveData.SaveName!);
    }

    /// <summary>
    /// A folder without a craft file yields null, which OfType drops. If the root folder does not
    /// exist the list is empty.
    /// </summary>
    public List<VehicleCraftSaveFile> GetAllVehicleSaveFiles() => IsVehiclesSavesPathExist()
        ? [.. new DirectoryInfo(VEHICLES_SAVES_FOLDER_ROOT_PATH).GetDirectories()
            .OrderBy(folder => folder.Name, StringComparer.OrdinalIgnoreCase).Select(GetVehicleSaveFileFromFolder)
            .OfType<VehicleCraftSaveFile>()]
        : [];

    /// <summary>
    /// A null or missing folder gives null, as does one without a craft file. Of several craft
    /// files the first listed is taken, and the save is named after that file, not after the
    /// folder.
    /// </summary>
    public VehicleCraftSaveFile? GetVehicleSaveFileFromFolder(DirectoryInfo? folder) =>
        Directory.Exists(folder?.FullName) && CraftFilesIn(folder) is [var file, ..]
            ? new VehicleCraftSaveFile(file, file.Name.Replace(VEHICLES_SAVES_FILE_EXTENTION, ""))
            : null;

    public List<VehicleCraftSaveFile> GetModioVehicleSaveFiles()
    {
        Log.Info("Scanning installed mods for vehicle crafts.");
        List<VehicleCraftSaveFile> crafts = [];
        foreach (Mod mod in ModClient.Current.InstalledMods)
        {
            string? folder = ModioUtility.GetPath(mod);
            Log.Info($"Scanning mod at {folder}");
            // A mod that is not on the disk, or that holds something other than a craft, is passed
            // over without ending the scan.
            if (!Directory.Exists(folder) || GetVehicleSaveFileFromFolder(new DirectoryInfo(folder)) is not { } craft)
                continue;

            craft.Mod = mod;
            Log.Info($"Successfully loaded vehicle craft at {folder}");
            crafts.Add(craft);
        }

        return crafts;
    }

    /// <summary>
    /// The comparison is exact as to case and goes by the craft file's name, so every craft folder
    /// is scanned on each call.
    /// </summary>
    public bool IsVehicleSaveFileExist(string saveName) => GetAllVehicleSaveFiles().Exists(craft => craft.SaveName == saveName);

    /// <summary>Also true when only the folder is there, as it is on a disk that takes "car" for "Car".</summary>
    public bool IsVehicleSaveNameTaken(string saveName) =>
        IsVehicleSaveFileExist(saveName) || Directory.Exists(FileNames.Inside(VEHICLES_SAVES_FOLDER_ROOT_PATH, saveName));

    public void DeleteVehicleSaveFile(VehicleCraftSaveFile saveFile) => saveFile.Clear();

    /// <summary>
    /// The text holds no picture for this craft, so the preview is added from its own asset. A
    /// missing text asset gives null, while a damaged one throws InvalidDataException.
    /// </summary>
    public VehicleCraftSaveData? GetDefaultVehicleCraftSaveData() => Assets.ByPath.Load<string>(DefaultCraftPath) is { } text
        ? ReadDefaultCraft(text) with { PreviewTexture = Assets.ByPath.Load<Texture>(DefaultCraftPreviewPath) }
        : null;

    public void ExportVehicleSaveFile(VehicleCraftSaveFile saveFile) =>
        ExportPackage(saveFile.Directory ?? throw new IOException("A built-in craft has no folder."), VEHICLES_SAVES_FOLDER_ROOT_PATH);

    public Task<SaveImport<VehicleCraftSaveFile>> ImportVehicleSaveFileByPicker() =>
        ImportByPicker(
            "Import a craft", [SAVES_FILE_PACKAGE_EXTENTION], file => IsPackage(file) ? ImportVehicleSaveFileFromZip(file) : null);

    public VehicleCraftSaveFile? ImportVehicleSaveFileFromZip(FileInfo zipFile)
    {
        // The unpacked copy is disposed of on every way out, including the early return and a
        // damaged craft that throws.
        using var package = SavePackage.Unpack(zipFile, VEHICLES_SAVES_FOLDER_ROOT_PATH);
        if (GetVehicleSaveFileFromFolder(package.Folder) is not { } unpacked)
            return null;

        // A damaged craft must fail here, and not when it is opened.
        unpacked.GetSaveData();
        string name = Path.GetFileNameWithoutExtension(zipFile.Name);
        // The craft is named after the package, so "Racer.zip" asks for the name "Racer" whatever
        // the file inside is called. The save is then looked up again, because the unpacked one
        // points at the temporary folder.
        return GetVehicleSaveFileFromFolder(
            FileAway(package, unpacked.SaveFile!, VEHICLES_SAVES_FILE_EXTENTION, VEHICLES_SAVES_FOLDER_ROOT_PATH, name));
    }

    internal static VehicleCraftSaveData ReadDefaultCraft(string text)
    {
        Log.Info($"Loaded raw text {text}");
        Log.Info($"Loaded text {text}");
        return CraftJson.Read(text);
    }

    private static FileInfo[] CraftFilesIn(DirectoryInfo folder) =>
        [.. folder.GetFiles().Where(file => file.Name.EndsWith(VEHICLES_SAVES_FILE_EXTENTION, StringComparison.Ordinal))];
}
