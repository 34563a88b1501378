/*
 * Carries location saves out of the game as zip packages, and back in as packages or bare save
 * files. An export packs the save's folder, hands the zip to the picker and deletes it afterwards.
 * An import keeps its files in a SavePackage draft until FileLocationSaveAway has read the
 * location id from the save and FileAway has chosen a folder name. Disposing the package clears
 * the draft when a step fails.
 */
namespace CodeBase.Infrastructure.Services;

using System.Text.Json;
using Tarnwick.Toolkit.UI;

public sealed partial class FileManagementService
{
    /// <summary>Whether the exception says that a file could not be read or written, rather than that the code is wrong.</summary>
    public static bool IsFileProblem(Exception exception) =>
        exception.IsDiskTrouble() || exception is InvalidDataException or JsonException;

    public void ExportLocationSaveFile(LocationSaveFile locationSaveFile) =>
        ExportPackage(locationSaveFile.Directory, LOCATIONS_SAVES_FOLDER_ROOT_PATH);

    public void ExportMapEditorSaveFile(LocationSaveFile locationSaveFile) =>
        ExportPackage(locationSaveFile.Directory, MAP_EDITOR_SAVES_FOLDER_ROOT_PATH);

    /// <summary>Takes a package or a bare save file. Completes when the player has picked one or given up.</summary>
    public Task<SaveImport<LocationSaveFile>> ImportLocationSaveFileByPicker() =>
        ImportByPicker("Import a save", GetSaveFilesExtentions(), LoadSaveFile);

    public Task<SaveImport<LocationSaveFile>> ImportMapEditorSaveFileByPicker() => ImportByPicker(
        "Import a map",
        [SAVES_FILE_PACKAGE_EXTENTION],
        file => IsPackage(file) ? ImportLocationSaveFileFromZip(file, MAP_EDITOR_SAVES_FOLDER_ROOT_PATH) : null);

    /// <summary>
    /// Files the package's save under its location, in a folder of the package's name. Nothing when it holds no save.
    /// No other save on disk is changed.
    /// </summary>
    public LocationSaveFile? ImportLocationSaveFileFromZip(FileInfo fileInfo, string rootPath)
    {
        // Disposed only after the save is filed away, which also removes a folder that the import
        // replaced.
        using var package = SavePackage.Unpack(fileInfo, rootPath);
        return FileLocationSaveAway(package, rootPath, Path.GetFileNameWithoutExtension(fileInfo.Name));
    }

    /// <summary>
    /// Save files end in .twsave.png, so the picker has to offer .png; LoadSaveFile then turns down
    /// plain pictures.
    /// </summary>
    private static string[] GetSaveFilesExtentions() => [LOCATION_SAVES_FILE_PREVIEW_EXTENTION, SAVES_FILE_PACKAGE_EXTENTION];

    private static bool IsPackage(FileInfo file) => file.Extension == SAVES_FILE_PACKAGE_EXTENTION;

    /// <summary>
    /// Moves the package into a folder of that name below the parent. It may replace itself, but where another save has the name of
    /// the folder or of the file, in whichever case, it gets a number.
    /// </summary>
    private static DirectoryInfo FileAway(SavePackage package, FileInfo save, string ending, string parent, string wanted)
    {
        DirectoryInfo[] folders = Directory.CreateDirectory(parent).GetDirectories();
        // A name is taken if its folder lacks a file with this save's bytes, or if another folder
        // lists a save file of that name. Importing Base.zip again reuses an unchanged Base, while
        // a different Base makes FirstFree try another name.
        string name = FileNames.FirstFree(wanted, other => Array.Exists(
            folders, folder => IsSameName(folder.Name, other) ? !Holds(folder, save) : Lists(folder, other + ending)));

        string path = FileNames.Inside(parent, name);
        // If Base.zip holds Fort.twsave.png and a folder Fort lists that file too, it becomes
        // Base.twsave.png. This has to happen before the move, while the file is still in the
        // draft.
        if (Array.Exists(folders, folder => !IsSameName(folder.Name, name) && Lists(folder, save.Name)))
            save.MoveTo(Path.Combine(package.Folder.FullName, name + ending));

        // Takes over the spelling of an existing folder, or Base and base would lie side by side
        // on a case-sensitive disk.
        return package.MoveTo(FindFolderInAnyCase(path) ?? path);
    }

    private static bool Lists(DirectoryInfo folder, string fileName) =>
        Array.Exists(folder.GetFiles(), file => IsSameName(file.Name, fileName));

    /// <summary>
    /// Comparing lengths first avoids reading files that cannot be equal. The file's name plays no
    /// part.
    /// </summary>
    private static bool Holds(DirectoryInfo folder, FileInfo save) => Array.Exists(
        folder.GetFiles(),
        file => file.Length == save.Length && File.ReadAllBytes(file.FullName).AsSpan().SequenceEqual(File.ReadAllBytes(save.FullName)));

    private static void ExportPackage(DirectoryInfo saveFolder, string rootPath)
    {
        if (FilePicker.IsBusy)
            return;

        string package = Path.Combine(rootPath, saveFolder.Name + SAVES_FILE_PACKAGE_EXTENTION);
        SavePackage.Pack(saveFolder, package);
        // The zip only serves the picker, so it is deleted whatever the outcome passed to the
        // callback.
        FilePicker.Export(package, _ => File.Delete(package));
    }

    private static async Task<SaveImport<TSave>> ImportByPicker<TSave>(string title, string[] extensions, Func<FileInfo, TSave?> import)
        where TSave : class
    {
        if (FilePicker.IsBusy)
            return new(VehicleSaveImportStatus.Failed, Problem: "Another file is being picked.");

        // Turns the picker's callback into a task. SetResult throws on a second call, so the
        // picker may answer only once.
        var answer = new TaskCompletionSource<string>();
        FilePicker.Pick(title, extensions, answer.SetResult);
        string path = await answer.Task;
        if (string.IsNullOrEmpty(path))
            return new(VehicleSaveImportStatus.Cancelled);

        string name = Path.GetFileName(path);
        try
        {
            return import(new FileInfo(path)) is { } save
                ? new(VehicleSaveImportStatus.Success, save)
                : new(VehicleSaveImportStatus.Failed, Problem: $"\"{name}\" holds no save of this kind.");
        }
        catch (Exception exception) when (IsFileProblem(exception))
        {
            Log.Warning($"{DEBUG_PREFIX}Failed to import {path}: {exception.Message}");
            // A parser's message would mean little to the player; the log above keeps it.
            string reason = exception is JsonException ? "The save is damaged." : exception.Message;
            return new(VehicleSaveImportStatus.Failed, Problem: $"\"{name}\" cannot be imported. {reason}");
        }
    }

    private LocationSaveFile? LoadSaveFile(FileInfo file)
    {
        if (!file.Name.EndsWith(LOCATION_SAVES_FILE_EXTENTION, StringComparison.Ordinal))
            return IsPackage(file) ? ImportLocationSaveFileFromZip(file, LOCATIONS_SAVES_FOLDER_ROOT_PATH) : null;

        var record = LocationSaveData.FromFile(file.FullName);
        // Cuts the whole double ending: Base.twsave.png gives Base, where removing the extension
        // alone would leave Base.twsave.
        string name = file.Name[..^LOCATION_SAVES_FILE_EXTENTION.Length];
        (record.SaveName, record.IsAutosave) = (name, false);
        // Written from the changed record rather than copied, so that the stored name follows the
        // file's name and an imported autosave becomes an ordinary save.
        using var package = SavePackage.Write(
            LOCATIONS_SAVES_FOLDER_ROOT_PATH, folder => AtomicFile.WriteText(Path.Combine(folder, file.Name), record.ToJsonText()));
        return FileLocationSaveAway(package, LOCATIONS_SAVES_FOLDER_ROOT_PATH, name);
    }

    private LocationSaveFile? FileLocationSaveAway(SavePackage package, string rootPath, string name)
    {
        if (GetLocationSaveFileFromFolder(package.Folder) is not { } save)
            return null;

        // The save's own record decides the location, whatever the package is called.
        string location = FileNames.Inside(rootPath, save.GetLocationSaveData().LocationResourceID, VehiclesFolder, MapEditorFolder);
        // Looked up again, because the first handle points into the draft folder, which has been
        // moved.
        return GetLocationSaveFileFromFolder(FileAway(package, save.SaveFile, LOCATION_SAVES_FILE_EXTENTION, location, name));
    }
}
