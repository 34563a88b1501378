namespace CodeBase.Infrastructure.Services;

/// <summary>
/// A location's autosave, as one visit sees it: what the player has built and not saved under a name. One that the visit neither wrote nor
/// restored is kept when it is replaced.
/// </summary>
/// <param name="countChanges">Changes with whatever the player adds or removes.</param>
internal sealed class AutosaveSlot(FileManagementService files, Func<int> countChanges)
{
    public const string EarlierName = "Earlier autosave";

    private int _savedChanges = countChanges();
    private bool _isOfThisVisit;

    /// <summary>The location holds what no save does.</summary>
    public bool HasNews => countChanges() != _savedChanges;

    /// <summary>The location has just been saved there, or restored from there. One with a name makes the visit's autosave needless.</summary>
    public void Follow(LocationSaveData save)
    {
        if (_isOfThisVisit && !save.IsAutosave)
            files.GetAutosaveFile(save.LocationResourceID!, isMapEditor: false)?.Clear();
        (_savedChanges, _isOfThisVisit) = (countChanges(), save.IsAutosave);
    }

    /// <summary>Whether to write. A visit that has changed nothing only brings its own autosave up to date, so a look costs no other.</summary>
    public bool IsDue(LocationSaveData? next) => HasNews || (_isOfThisVisit && next is not { IsAutosave: true });

    /// <param name="next">The save for which the location is left. It stays as it is.</param>
    public void Write(LocationSaveData save, LocationSaveData? next, bool isMapEditor = false)
    {
        string location = save.LocationResourceID!;
        if (next?.LocationResourceID != location)
            next = null;
        if (next is { IsAutosave: true })
        {
            KeepAsEarlier(save);
            return;
        }

        if (!_isOfThisVisit && next?.SaveName != EarlierName)
            KeepAsEarlier(files.GetAutosaveFile(location, isMapEditor)?.TryGetLocationSaveData());
        files.CreateLocationSaveFile(save, preview: null, isMapEditor);
        Follow(save);

        void KeepAsEarlier(LocationSaveData? scene)
        {
            if (scene is null or { IsEmpty: true })
                return;

            (scene.IsAutosave, scene.SaveName, scene.LocationResourceID) = (false, EarlierName, location);
            files.CreateLocationSaveFile(scene, preview: null, isMapEditor);
        }
    }
}
