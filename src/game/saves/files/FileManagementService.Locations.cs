namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;

public sealed partial class FileManagementService
{
    private const string PreviewFileName = SAVE_PREVIEW_IMAGE_PREFIX + LOCATION_SAVES_FILE_PREVIEW_EXTENTION;

    /// <summary>Where the older game runs, the saves of its locations count as sandbox saves too.</summary>
    internal Func<IEnumerable<string>> OlderSandboxIDs { private get; set; } = static () => [];

    private IEnumerable<string> SandboxLocationIDs =>
        _staticDataService.GetAllSandboxScenesData().Select(scene => scene.ID).Concat(OlderSandboxIDs());

    /// <summary>Whether the player may give a location save that name.</summary>
    public static bool IsValidSaveName(string? saveName) => FileNames.IsValid(saveName, AutosaveSlot.Names);

    /// <summary>Writes the save over any of the same name. An earlier preview stays when no new one is given.</summary>
    /// <exception cref="IOException">The name or the location id cannot be a folder's name, or the disk refuses.</exception>
    public LocationSaveFile CreateLocationSaveFile(LocationSaveData locationSaveData, Texture? preview = null, bool isMapEditor = false)
    {
        string location = LocationFolder(locationSaveData.LocationResourceID, isMapEditor);
        string folder = locationSaveData.IsAutosave
            ? Path.Combine(location, AUTOSAVE_FILE_PREFIX)
            : FileNames.Inside(location, locationSaveData.SaveName, AUTOSAVE_FILE_PREFIX);
        if (isMapEditor)
            folder = FindFolderInAnyCase(folder) ?? folder;

        string name = Path.GetFileName(folder);
        var saveFile = new FileInfo(Path.Combine(folder, name + LOCATION_SAVES_FILE_EXTENTION));
        var previewFile = new FileInfo(Path.Combine(folder, PreviewFileName));
        WriteWithPreview(RootOf(isMapEditor), saveFile, locationSaveData.ToJsonText(), PreviewFileName, preview);

        Log.Info($"Location file saved! Path: {saveFile.DirectoryName}");
        return new LocationSaveFile(saveFile, preview is null ? null : previewFile, name);
    }

    public LocationSaveFile? GetLocationSaveFileFromFolder(DirectoryInfo? folder)
    {
        FileInfo[] files = folder is { Exists: true } ? folder.GetFiles() : [];

        // Saving into an imported folder adds a file that is named after it, and that is the later one.
        files = [.. files.OrderBy(file => file.Name != file.Directory!.Name + LOCATION_SAVES_FILE_EXTENTION)];

        // By its ending, so that a draft left by a crash is never taken for the save.
        if (Array.Find(files, file => file.Name.EndsWith(LOCATION_SAVES_FILE_EXTENTION, StringComparison.Ordinal)) is not { } save)
            return null;

        return new LocationSaveFile(
            save, Array.Find(files, file => file.Name == PreviewFileName), save.Name[..^LOCATION_SAVES_FILE_EXTENTION.Length]);
    }

    public LocationSaveFile? GetAutosaveFile(string locationID, bool isMapEditor) =>
        GetLocationSaveFileFromFolder(new DirectoryInfo(Path.Combine(LocationFolder(locationID, isMapEditor), AUTOSAVE_FILE_PREFIX)));

    /// <summary>In order of name, under the sandbox root unless another is given.</summary>
    public List<LocationSaveFile> GetLocationSaveFiles(string locationID, string? rootDirectory = null)
    {
        var location = new DirectoryInfo(
            Path.Combine(string.IsNullOrEmpty(rootDirectory) ? LOCATIONS_SAVES_FOLDER_ROOT_PATH : rootDirectory, locationID));
        if (!location.Exists)
            return [];

        IEnumerable<DirectoryInfo> folders = location.GetDirectories().OrderBy(folder => folder.Name, StringComparer.OrdinalIgnoreCase);
        return [.. folders.Select(GetLocationSaveFileFromFolder).OfType<LocationSaveFile>()];
    }

    public List<LocationSaveFile> GetAllSandboxSaveFiles() => [.. SandboxLocationIDs.SelectMany(id => GetLocationSaveFiles(id))];

    public List<LocationSaveFile> GetAllMapEditorSaveFiles(string locationID) =>
        GetLocationSaveFiles(locationID, MAP_EDITOR_SAVES_FOLDER_ROOT_PATH);

    public List<LocationSaveFile> GetAllMapEditorSaveFiles() =>
        _staticDataService.GetSceneByTag(SceneTag.MapEditor) is { } editor ? GetAllMapEditorSaveFiles(editor.ID) : [];

    public List<LocationSaveFile> GetAllMapEditorInstalledSaveFiles()
    {
        List<LocationSaveFile> saves = [];
        foreach (Mod mod in ModClient.Current.InstalledMods)
        {
            if (new DirectoryInfo(ModioUtility.GetPath(mod)) is not { Exists: true } folder
                || GetLocationSaveFileFromFolder(folder) is not { } save)
                continue;

            save.Mod = mod;
            saves.Add(save);
        }

        return saves;
    }

    public bool IsLocationSaveFileExist(string saveName) => GetAllSandboxSaveFiles().Exists(save => save.SaveName == saveName);

    /// <summary>Whether a save of that location under the name would replace another.</summary>
    public bool IsLocationSaveNameTaken(string locationID, string saveName) =>
        IsValidSaveName(saveName) && Path.Exists(Path.Combine(LocationFolder(locationID, isMapEditor: false), saveName));

    /// <summary>Also true when a map's folder has that name, in whichever case: saving would replace that map.</summary>
    public bool IsMapEditorSaveFileExist(string saveName) => GetAllMapEditorSaveFiles()
        .Exists(save => save.SaveName == saveName || save.Directory.Name.Equals(saveName, StringComparison.OrdinalIgnoreCase));

    public bool IsLocationHaveSaves(string locationID, bool isMapEditor = false) =>
        GetLocationSaveFiles(locationID, RootOf(isMapEditor)).Count > 0;

    public bool IsLocationHasSavesPath(string locationID) => Directory.Exists(LOCATIONS_SAVES_FOLDER_ROOT_PATH + locationID);

    public bool IsMapEditorLocationHasSavesPath(string locationID) => Directory.Exists(MAP_EDITOR_SAVES_FOLDER_ROOT_PATH + locationID);

    public void DeleteLocationSaveFile(LocationSaveFile locationSaveFile) => locationSaveFile.Clear();

    public void DeleteLocationSaveFiles(string locationID) => GetLocationSaveFiles(locationID).ForEach(DeleteLocationSaveFile);

    /// <summary>Maps and crafts stay.</summary>
    public void DeleteAllSaveFiles() => GetAllSandboxSaveFiles().ForEach(DeleteLocationSaveFile);

    private string RootOf(bool isMapEditor) => isMapEditor ? MAP_EDITOR_SAVES_FOLDER_ROOT_PATH : LOCATIONS_SAVES_FOLDER_ROOT_PATH;

    internal string LocationFolder(string? locationID, bool isMapEditor) =>
        FileNames.Inside(RootOf(isMapEditor), locationID, VehiclesFolder, MapEditorFolder);

    /// <summary>Cards show a map's name in capitals, so names that differ only by case are one name, on every disk.</summary>
    private static string? FindFolderInAnyCase(string path) =>
        !Directory.Exists(path) && new DirectoryInfo(path).Parent is { Exists: true } parent
            ? Array.Find(Directory.GetDirectories(parent.FullName), other => IsSameName(other, path))
            : null;

    private static bool IsSameName(string path, string other) =>
        Path.GetFileName(path).Equals(Path.GetFileName(other), StringComparison.OrdinalIgnoreCase);

    /// <summary>A save and its new picture replace their folder together, so that a kill cannot part them.</summary>
    private static void WriteWithPreview(string root, FileInfo save, string text, string previewName, Texture? preview)
    {
        if (preview is null)
        {
            AtomicFile.WriteText(save.FullName, text);
            return;
        }

        using var draft = SavePackage.Write(root, folder =>
        {
            AtomicFile.WriteText(Path.Combine(folder, save.Name), text);
            AtomicFile.WriteBytes(Path.Combine(folder, previewName), preview.EncodePng());
        });
        draft.MoveTo(save.DirectoryName!);
    }
}
