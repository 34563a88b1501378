/*
 * Finds the player's stickmen in the folders under DirectoryPath and the shipped ones in the
 * static data. Each scan lists the folders afresh, but Scan answers from PathToSaveDictionary for
 * a folder that it has loaded before, so code that overwrites a folder must call Forget. A damaged
 * folder is reported through ReportDamage, and one that fails hard is also moved to
 * FailedDirectoryPath. Changed tells listeners about scans that found saves and about deletions.
 */
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Toolkit.UI;
using StaticData = CodeBase.Infrastructure.Services.StaticDataService;

public static partial class StickmanDatabase
{
    /// <summary>A folder is read only the first time that a scan meets it.</summary>
    private static readonly Dictionary<string, StickmanSave> PathToSaveDictionary = [];

    /// <summary>Scans come every few seconds, and the player is told of a damaged folder only once.</summary>
    private static readonly HashSet<string> ReportedFolders = [];

    public static string DirectoryPath => Path.Combine(Host.DataFolder, "Stickmans");

    /// <summary>Where saves that lack a file are put aside.</summary>
    public static string FailedDirectoryPath => Path.Combine(DirectoryPath, "Failed");

    /// <summary>Where a stickman is staged for an upload.</summary>
    public static string TempDirectoryPath => Path.Combine(Host.DataFolder, "Temp", "Stickman");

    /// <summary>
    /// The Failed folder is in this list too once it exists; callers sift it out with
    /// IsValidSaveDirectory.
    /// </summary>
    public static List<string> GetAllStickmansSavesDirectoriesPaths() =>
        Directory.Exists(DirectoryPath) ? [.. Directory.GetDirectories(DirectoryPath).Order()] : [];

    /// <summary>In order of name.</summary>
    public static List<StickmanSave> LoadSavesFromLocalDirectory()
    {
        if (!Directory.Exists(DirectoryPath))
            return [];

        Log.Info($"Scanning local stickman save directory {DirectoryPath}.");
        List<StickmanSave> saves =
        [
            .. GetAllStickmansSavesDirectoriesPaths().Select(Scan).OfType<StickmanSave>()
                .OrderBy(save => save.Name, StringComparer.OrdinalIgnoreCase),
        ];
        // Raised even when all the saves came from the dictionary, so a handler that calls this
        // method again would recurse.
        if (saves.Count > 0)
            Changed?.Invoke();
        return saves;
    }

    /// <param name="all">Also those that are yet to be downloaded.</param>
    public static List<StickmanSave> LoadUnlockedSavesFromStaticData(bool all)
    {
        if (StaticData.Instance is not { } staticData)
        {
            Log.Warning("StaticDataService.Instance is null.");
            return [];
        }

        List<StickmanSaveEntity> entities = all ? staticData.GetAllStickmanEntities() : staticData.GetUnlockedStickmanEntities();
        Log.Info($"Loading stickman saves from StaticDataService. Entities count: {entities.Count}");
        return [.. entities.Select(SaveOf).OfType<StickmanSave>()];
    }

    /// <summary>
    /// The query is lazy: folders are loaded one by one until the first success. It goes past
    /// PathToSaveDictionary, so the save is a new object and not the one that a scan gave out.
    /// </summary>
    public static bool TryGetAnyValidStickmanSave(out StickmanSave? save) => (save = GetAllStickmansSavesDirectoriesPaths()
        .Where(StickmanSave.IsValidSaveDirectory)
        .Select(folder => StickmanSave.LoadFromDirectory(folder).Save)
        .FirstOrDefault(loaded => loaded is not null)) is not null;

    public static void Delete(StickmanSave save)
    {
        // A folder save takes the path that also clears its dictionary entry and raises Changed.
        if (save.Source == StickmanSaveSource.Directory)
            DeleteByDirectoryPath(save.DirectoryPath);
        else
            save.TryDelete();
    }

    public static void DeleteByDirectoryPath(string folder)
    {
        // The single | runs both sides. With || a successful deletion would skip Remove, and the
        // deleted save would stay in the dictionary.
        if (FileUtility.DeleteDirectoryIfExists(folder) | PathToSaveDictionary.Remove(folder))
            Changed?.Invoke();
    }

    public static bool TryDeleteStickmanSaveDirectory() => FileUtility.DeleteDirectoryIfExists(DirectoryPath);

    /// <summary>Has the next scan read a folder again, after it has been written over.</summary>
    public static void Forget(string folder) => PathToSaveDictionary.Remove(folder);

    public static void MoveToFailedDirectory(string folder)
    {
        Log.Info($"Moving stickman save at {folder} to failed saves directory.");
        if (!Directory.Exists(folder))
            return;

        // A folder "Bob" ends up as "Failed/Bob"; the Failed folder is made on first use.
        string destination = Path.Combine(Directory.CreateDirectory(FailedDirectoryPath).FullName, Path.GetFileName(folder));
        // Directory.Move throws when the target exists, so an earlier failed save of the same name
        // is replaced.
        FileUtility.DeleteDirectoryIfExists(destination);
        Directory.Move(folder, destination);
    }

    private static StickmanSave? Scan(string folder)
    {
        Log.Info($"Scanning stickman save directory {folder}.");
        // Tested before the dictionary, so a folder that has lost its entry file drops out even if
        // its save was loaded earlier.
        if (!StickmanSave.IsValidSaveDirectory(folder))
        {
            Log.Info("Invalid stickman save directory.");
            ReportDamage(folder);
            return null;
        }

        if (PathToSaveDictionary.TryGetValue(folder, out StickmanSave? known))
            return known;

        StickmanSaveLoadResult result = StickmanSave.LoadFromDirectory(folder);
        Log.Info($"{(result.Success ? "Successfully loaded" : "Failed to load")} new stickman save from {folder}.");
        // Only successes are remembered; a folder that failed and was left in place is read again
        // by the next scan.
        if (result.Save is not null)
            return PathToSaveDictionary[folder] = result.Save;

        ReportDamage(folder);
        // Reading again cannot help when a file is gone, so the folder leaves the scanned
        // directory. After other failures it stays where it is.
        if (result.IsHardFail)
            MoveToFailedDirectory(folder);
        return null;
    }

    private static void ReportDamage(string folder)
    {
        // The Failed folder lies inside DirectoryPath and has no entry file of its own, so each
        // scan would take it for a damaged save. Add returns false for a folder that was reported
        // before, which keeps the toast to one per folder.
        if (folder != FailedDirectoryPath && ReportedFolders.Add(folder))
            Toast.Refuse($"The stickman \"{Path.GetFileName(folder)}\" is damaged, and is left out");
    }

    /// <summary>
    /// The caller drops null results, so one entity that fails to load does not cost the others.
    /// </summary>
    private static StickmanSave? SaveOf(StickmanSaveEntity entity)
    {
        StickmanSave? save = entity.GetOrLoadSave();
        if (save is null)
            Log.Warning($"Failed to load stickman save from entity '{entity.Name}'.");
        else
            Log.Info($"Successfully loaded stickman save '{save.Name}' from entity '{entity.Name}'.");
        return save;
    }
}
