namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>
/// A location's autosave. Leaving the location or the window writes it, unless the scene stands as it was last saved or loaded. The one
/// that this replaces becomes "Earlier autosave", unless the visit carried it on, or a named save has the same things. An emptied scene
/// replaces none.
/// </summary>
/// <param name="countReports">Counts what the player's tools have built or deleted. With none, the scene is all the player's work.</param>
internal sealed class AutosaveSlot(FileManagementService files, StaticDataService staticData, Func<int>? countReports = null)
{
    public const string EarlierName = "Earlier autosave";

    /// <summary>Metres by which a thing may settle, or be nudged, and still stand where it did.</summary>
    private const float Tolerance = 0.5f;

    private LocationSaveData _lastKnown = new();
    private int? _lastReports = countReports?.Invoke();
    private bool _isCarriedOn;

    /// <summary>The player may have built or deleted something since the scene was last saved or loaded.</summary>
    public bool HasReports => countReports is null || countReports() != _lastReports;

    public bool IsDue(LocationSaveData scene) =>
        !scene.IsEmpty && (HaveOtherPlaces(scene, _lastKnown) || (HasReports && !HaveSameCount(scene, _lastKnown)));

    /// <summary>The scene has just been saved or loaded. What gets a name is no longer needed as an autosave.</summary>
    public void Follow(LocationSaveData scene)
    {
        if (_isCarriedOn && scene is { IsAutosave: false, IsEmpty: false })
            files.GetAutosaveFile(scene.LocationResourceID!, isMapEditor: false)?.Clear();
        (_lastKnown, _lastReports, _isCarriedOn) = (scene, countReports?.Invoke(), scene.IsAutosave);
    }

    /// <param name="next">The save for which the location is left. It stays as it is.</param>
    public void Write(LocationSaveData scene, LocationSaveData? next, bool isMapEditor = false)
    {
        if (next?.LocationResourceID != scene.LocationResourceID)
            next = null;
        if (next is { IsAutosave: true })
        {
            KeepAsEarlier(scene);
            return;
        }

        if (!_isCarriedOn && next?.SaveName != EarlierName && FindReplaced(scene.LocationResourceID!) is { } replaced)
            KeepAsEarlier(replaced);
        files.CreateLocationSaveFile(scene, preview: null, isMapEditor);
        Follow(scene);
    }

    private static IEnumerable<InteractableObjectSaveData> ThingsIn(LocationSaveData save) =>
        save.InteractableObjectsSaveDatas.Concat(save.VehicleSaveData);

    private static bool HaveSameCount(LocationSaveData save, LocationSaveData other) =>
        ThingsIn(save).Select(thing => thing.ResourceID).Order().SequenceEqual(ThingsIn(other).Select(thing => thing.ResourceID).Order());

    /// <summary>The autosave, if no named save has the same things.</summary>
    private LocationSaveData? FindReplaced(string location)
    {
        List<LocationSaveData> saves =
            [.. files.GetLocationSaveFiles(location).Select(save => save.TryGetLocationSaveData()).OfType<LocationSaveData>()];
        return saves.Find(save => save is { IsAutosave: true, IsEmpty: false }) is { } autosave
            && !saves.Exists(save => !save.IsAutosave && HaveSameCount(save, autosave) && !HaveOtherPlaces(save, autosave))
                ? autosave : null;
    }

    private void KeepAsEarlier(LocationSaveData scene)
    {
        (scene.IsAutosave, scene.SaveName) = (false, EarlierName);
        files.CreateLocationSaveFile(scene);
    }

    private bool HaveOtherPlaces(LocationSaveData save, LocationSaveData other) => HasMissing(save, other) || HasMissing(other, save);

    /// <summary>Whether the one has something in a place where the other has nothing like it.</summary>
    private bool HasMissing(LocationSaveData save, LocationSaveData other)
    {
        // People and creatures walk about, and carry weapons with them.
        ResourceTag[] tags = [ResourceTag.Creature, ResourceTag.Weapon];
        HashSet<string?> restless = [.. tags.SelectMany(staticData.GetEntitiesByTag).Select(kind => kind.ID)];
        ILookup<string?, Vector3> places = ThingsIn(other).ToLookup(thing => thing.ResourceID, thing => thing.Position);
        return ThingsIn(save).Any(thing => !restless.Contains(thing.ResourceID)
            && !places[thing.ResourceID].Any(place => Vector3.Distance(place, thing.Position) < Tolerance));
    }
}
