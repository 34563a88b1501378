namespace CodeBase.Infrastructure.Services;

using Tarnwick.Toolkit.UI;

/// <summary>
/// A location's autosave, as one visit sees it. The visit replaces only a file that it has claimed or written itself. Any other
/// holds work that the player has not got back, and is first kept as a named save.
/// </summary>
internal sealed class AutosaveSlot(FileManagementService files, string locationID, bool isMapEditor)
{
    private const string KeptName = "Earlier autosave";

    /// <summary>When the file that may be replaced was written.</summary>
    private DateTime? _claimed;

    public LocationSaveFile? Find() => files.GetAutosaveFile(locationID, isMapEditor);

    /// <summary>The player has got back what the file holds now, or has chosen something else over it.</summary>
    public void Claim() => _claimed = Find()?.SaveFile.LastWriteTimeUtc;

    /// <summary>What the file holds now is about to leave the scene.</summary>
    public void Release() => _claimed = null;

    public void Write(LocationSaveData save)
    {
        LocationSaveFile? earlier = Find() is { } file && file.SaveFile.LastWriteTimeUtc != _claimed ? file : null;

        // With nothing to put in its place, the earlier one may as well stay the autosave.
        if (earlier is not null && save.IsEmpty)
            return;

        if (earlier is not null && Keep(earlier) is { } keptAs)
            Toast.Confirm($"Your last autosave is kept as \"{keptAs}\"");
        files.CreateLocationSaveFile(save, preview: null, isMapEditor);
        Claim();
    }

    private string? Keep(LocationSaveFile earlier)
    {
        string location = earlier.Directory.Parent!.FullName;
        string name = FileNames.FirstFree(KeptName, candidate => Path.Exists(Path.Combine(location, candidate)));
        switch (earlier.TryGetLocationSaveData())
        {
            case { IsEmpty: true }:
                return null;
            case { } record when IsSavedByName(record):
                return null;
            case { } record:
                (record.IsAutosave, record.SaveName, record.LocationResourceID) = (false, name, locationID);
                files.CreateLocationSaveFile(record, preview: null, isMapEditor);
                return name;
            default:
                // What cannot be read now may be read later, or mended by hand.
                string folder = Directory.CreateDirectory(Path.Combine(location, name)).FullName;
                File.Move(earlier.SaveFile.FullName, Path.Combine(folder, name + FileManagementService.LOCATION_SAVES_FILE_EXTENTION));
                return name;
        }
    }

    private bool IsSavedByName(LocationSaveData record) =>
        (isMapEditor
            ? [.. files.GetAllMapEditorSaveFiles(locationID), .. files.GetAllMapEditorInstalledSaveFiles()]
            : files.GetLocationSaveFiles(locationID))
        .Exists(save => !save.HasAutosaveName && save.TryGetLocationSaveData()?.HoldsSameAs(record) == true);
}
