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

    /// <summary>When the file was written that the player has seen, and loaded another save instead.</summary>
    private DateTime? _passedOver;

    /// <summary>
    /// What the player gave up by loading a save or clearing the location. Only the latest are kept, or they would fill the list. The
    /// player cannot give these names.
    /// </summary>
    public static string[] SetAsideNames { get; } = [.. Enumerable.Range(1, 5).Select(number => $"Set aside {number}")];

    private DateTime? Written => Find()?.SaveFile.LastWriteTimeUtc;

    public LocationSaveFile? Find() => files.GetAutosaveFile(locationID, isMapEditor);

    /// <summary>The player has got back the whole of that save, with which the visit began.</summary>
    public void Claim(LocationSaveData restored) =>
        (_claimed, _passedOver) = restored.IsAutosave ? (Written, null) : ((DateTime?)null, Written);

    /// <summary>What the file holds now is about to leave the scene.</summary>
    public void Release() => _claimed = null;

    /// <summary>Keeps what the player gives up for the autosave itself.</summary>
    public void SetAsideForAutosave(LocationSaveData save)
    {
        if (Find()?.TryGetLocationSaveData()?.HoldsSameAs(save) != true)
            SetAside(save);
    }

    public void SetAside(LocationSaveData save)
    {
        if (!save.IsEmpty && !IsSavedByName(save))
            Rename(save, OldestSetAside());
    }

    public void Write(LocationSaveData save)
    {
        LocationSaveFile? earlier = Find() is { } file && file.SaveFile.LastWriteTimeUtc != _claimed ? file : null;

        // With nothing to put in its place, the earlier one may as well stay the autosave.
        if (earlier is not null && save.IsEmpty)
            return;

        if (earlier is not null && Keep(earlier) is { } keptAs)
            Toast.Confirm($"Your last autosave is kept as \"{keptAs}\"");
        files.CreateLocationSaveFile(save, preview: null, isMapEditor);
        _claimed = Written;
    }

    private string? Keep(LocationSaveFile earlier)
    {
        string name = earlier.SaveFile.LastWriteTimeUtc == _passedOver
            ? OldestSetAside()
            : FileNames.FirstFree(KeptName, candidate => Path.Exists(FolderOf(candidate)));
        switch (earlier.TryGetLocationSaveData())
        {
            case { IsEmpty: true }:
                return null;
            case { } record when IsSavedByName(record):
                return null;
            case { } record:
                Rename(record, name);
                return name;
            default:
                // What cannot be read now may be read later, or mended by hand.
                string folder = Directory.CreateDirectory(FolderOf(name)).FullName;
                string file = Path.Combine(folder, name + FileManagementService.LOCATION_SAVES_FILE_EXTENTION);
                File.Move(earlier.SaveFile.FullName, file, overwrite: true);
                return name;
        }
    }

    private void Rename(LocationSaveData save, string name)
    {
        (save.IsAutosave, save.SaveName, save.LocationResourceID) = (false, name, locationID);
        files.CreateLocationSaveFile(save, preview: null, isMapEditor);
    }

    /// <summary>One that does not exist counts as the oldest.</summary>
    private string OldestSetAside() => SetAsideNames.MinBy(name => Directory.GetLastWriteTimeUtc(FolderOf(name)))!;

    private string FolderOf(string name) => Path.Combine(files.LocationFolder(locationID, isMapEditor), name);

    private bool IsSavedByName(LocationSaveData record) =>
        (isMapEditor
            ? [.. files.GetAllMapEditorSaveFiles(locationID), .. files.GetAllMapEditorInstalledSaveFiles()]
            : files.GetLocationSaveFiles(locationID))
        .Exists(save => !save.HasAutosaveName && save.TryGetLocationSaveData()?.HoldsSameAs(record) == true);
}
