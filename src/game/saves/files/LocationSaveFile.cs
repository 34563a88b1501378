using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;

/// <summary>One location save on disk.</summary>
[Shared]
public sealed partial class LocationSaveFile(FileInfo saveFile, FileInfo? previewPicture, string saveName)
{
    public FileInfo SaveFile { get; } = saveFile;

    public FileInfo? PreviewPicture { get; } = previewPicture;

    public string SaveName { get; } = saveName;

    /// <summary>The installed mod in which the save was found.</summary>
    public Mod? Mod { get; set; }

    public bool IsModioMod => Mod is not null;

    public DirectoryInfo Directory => SaveFile.Directory!;

    public bool HasAutosaveName => SaveName == FileManagementService.AUTOSAVE_FILE_PREFIX;

    /// <summary>When the file cannot be read, fails with one of <see cref="FileManagementService.IsFileProblem"/>.</summary>
    public LocationSaveData GetLocationSaveData() => LocationSaveData.FromFile(SaveFile.FullName);

    /// <summary>Nothing, and a warning, when the file cannot be read.</summary>
    public LocationSaveData? TryGetLocationSaveData()
    {
        try
        {
            return GetLocationSaveData();
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Log.Warning($"{FileManagementService.DEBUG_PREFIX}Cannot read save '{SaveName}': {exception.Message}");
            return null;
        }
    }

    /// <summary>Nothing when the save has no picture, or one that cannot be decoded.</summary>
    public Texture? GetLocationPreviewTexture() => PreviewPicture is null ? null : Texture.TryRead(PreviewPicture.FullName);

    /// <summary>Deletes the save's files and then its folder.</summary>
    public void Clear() => FileUtility.DeleteFlatDirectory(Directory);
}
