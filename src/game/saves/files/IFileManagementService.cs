/*
 * Lets callers create, find, check and delete location saves without building paths themselves.
 * Lookups return LocationSaveFile handles whose records are read on request, so a listed save may
 * still fail to load. Sandbox saves and maps have their own roots.
 */
using Tarnwick.Engine.Rendering;

/// <summary>The save files, as the editors and the older generation reach them.</summary>
[Shared]
public partial interface IFileManagementService
{
    LocationSaveFile CreateLocationSaveFile(LocationSaveData locationSaveData, Texture? preview = null, bool isMapEditor = false);

    /// <summary>
    /// Null when the folder is null, missing or holds no save.
    /// </summary>
    LocationSaveFile? GetLocationSaveFileFromFolder(DirectoryInfo? folder);

    List<LocationSaveFile> GetLocationSaveFiles(string locationID, string? rootDirectory = null);

    List<LocationSaveFile> GetAllSandboxSaveFiles();

    List<LocationSaveFile> GetAllMapEditorSaveFiles(string locationID);

    List<LocationSaveFile> GetAllMapEditorSaveFiles();

    List<LocationSaveFile> GetAllMapEditorInstalledSaveFiles();

    bool IsLocationSaveFileExist(string saveName);

    bool IsMapEditorSaveFileExist(string saveName);

    bool IsLocationHaveSaves(string locationID, bool isMapEditor = false);

    void DeleteLocationSaveFile(LocationSaveFile locationSaveFile);

    void DeleteLocationSaveFiles(string locationID);

    void DeleteAllSaveFiles();
}
