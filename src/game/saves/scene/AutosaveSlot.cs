namespace CodeBase.Infrastructure.Services;

/// <summary>
/// A location's autosave, as one visit sees it. One that the visit neither wrote nor restored is kept when it is replaced, unless it has
/// the name of another save: then nothing was built since that one was loaded or written.
/// </summary>
internal sealed class AutosaveSlot(FileManagementService files, string locationID, bool isMapEditor)
{
    public const string EarlierName = "Earlier autosave";

    /// <summary>The visit has written the file or restored it, and not cleared the location since.</summary>
    public bool IsOfThisVisit { get; set; }

    public LocationSaveFile? Find() => files.GetAutosaveFile(locationID, isMapEditor);

    /// <param name="next">The save for which the location is left. When that is the autosave itself, it stays as it is.</param>
    public void Write(LocationSaveData save, LocationSaveData? next)
    {
        if (next is { IsAutosave: true } && next.LocationResourceID == locationID)
        {
            KeepAsEarlier(save);
            return;
        }

        if (!IsOfThisVisit)
            KeepAsEarlier(Find()?.TryGetLocationSaveData());
        files.CreateLocationSaveFile(save, preview: null, isMapEditor);
        IsOfThisVisit = true;
    }

    private void KeepAsEarlier(LocationSaveData? save)
    {
        if (save is null or { IsEmpty: true } || FileManagementService.IsValidSaveName(save.SaveName))
            return;

        (save.IsAutosave, save.SaveName, save.LocationResourceID) = (false, EarlierName, locationID);
        files.CreateLocationSaveFile(save, preview: null, isMapEditor);
    }
}
