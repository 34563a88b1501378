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

    private static readonly EqualityComparer<InteractableObjectSaveData> SamePlace = EqualityComparer<InteractableObjectSaveData>.Create(
        (thing, other) => thing!.ResourceID == other!.ResourceID && Vector3.Distance(thing.Position, other.Position) < Tolerance);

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

        if (!_isCarriedOn && next?.SaveName != EarlierName
            && files.GetAutosaveFile(scene.LocationResourceID!, isMapEditor)?.TryGetLocationSaveData() is { IsEmpty: false } replaced
            && !HasName(replaced))
            KeepAsEarlier(replaced);
        files.CreateLocationSaveFile(scene, preview: null, isMapEditor);
        Follow(scene);

        void KeepAsEarlier(LocationSaveData earlier)
        {
            (earlier.IsAutosave, earlier.SaveName) = (false, EarlierName);
            files.CreateLocationSaveFile(earlier, preview: null, isMapEditor);
        }
    }

    private static IEnumerable<InteractableObjectSaveData> ThingsIn(LocationSaveData save) =>
        save.InteractableObjectsSaveDatas.Concat(save.VehicleSaveData);

    private static bool HaveSameCount(LocationSaveData save, LocationSaveData other) =>
        ThingsIn(save).Select(thing => thing.ResourceID).Order().SequenceEqual(ThingsIn(other).Select(thing => thing.ResourceID).Order());

    /// <summary>Whether a named save has the same things. Those of maps are not looked at, as maps also differ in paint and sky.</summary>
    private bool HasName(LocationSaveData autosave) => files.GetLocationSaveFiles(autosave.LocationResourceID!).Exists(file =>
        file.TryGetLocationSaveData() is { IsAutosave: false } save && HaveSameCount(save, autosave) && !HaveOtherPlaces(save, autosave));

    /// <summary>Whether anything has come, gone or moved. Saves list things in the order in which they came.</summary>
    private bool HaveOtherPlaces(LocationSaveData save, LocationSaveData other)
    {
        // People and creatures walk about, and carry weapons with them.
        ResourceTag[] tags = [ResourceTag.Creature, ResourceTag.Weapon];
        HashSet<string?> restless = [.. tags.SelectMany(staticData.GetEntitiesByTag).Select(kind => kind.ID)];
        return !Settled(save).SequenceEqual(Settled(other), SamePlace);

        IEnumerable<InteractableObjectSaveData> Settled(LocationSaveData scene) =>
            ThingsIn(scene).Where(thing => !restless.Contains(thing.ResourceID));
    }
}
