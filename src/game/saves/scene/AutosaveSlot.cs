namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>
/// Keeps scenes that have no name. Leaving a location or the window writes its autosave, unless the scene stands as it was last saved or
/// loaded, or is empty. The scene that this replaces goes to one of the earlier places, unless it was carried on. Whoever loads the save
/// from which the scene came starts over, and finds in a place of its own what that gave up.
/// </summary>
/// <param name="countReports">Counts what the player's tools have built or deleted. With none, the scene is all the player's work.</param>
internal sealed class AutosaveSlot(FileManagementService files, StaticDataService staticData, Func<int>? countReports = null)
{
    /// <summary>For what was made of a save that is then loaded again. Loaded itself, it is a scene like any other.</summary>
    private const string GivenUpPlace = "Before last load";

    /// <summary>Metres and degrees by which a thing may settle, or be nudged, and still stand as it did.</summary>
    private const float Tolerance = 0.5f;
    private const float TurnTolerance = 30f;

    private static readonly string[] EarlierPlaces =
        ["Earlier autosave", "Earlier autosave 2", "Earlier autosave 3", "Earlier autosave 4"];

    private static readonly EqualityComparer<InteractableObjectSaveData> SamePlace = EqualityComparer<InteractableObjectSaveData>.Create(
        (thing, other) => thing!.ResourceID == other!.ResourceID && Vector3.Distance(thing.Position, other.Position) < Tolerance
            && Maths.Angle(thing.Rotation, other.Rotation) < TurnTolerance);

    private LocationSaveData _lastKnown = new();
    private int? _lastReports = countReports?.Invoke();

    /// <summary>The name of the save that the player has loaded or given.</summary>
    private string? _source;

    /// <summary>The autosave holds this scene, and is written over with what becomes of it.</summary>
    private bool _isAutosaved;

    /// <summary>The names that the player may give to no save.</summary>
    public static string[] Names { get; } = [FileManagementService.AUTOSAVE_FILE_PREFIX, .. EarlierPlaces, GivenUpPlace];

    /// <summary>The player may have built or deleted something since the scene was last saved or loaded.</summary>
    public bool HasReports => countReports is null || countReports() != _lastReports;

    /// <param name="next">The save for which the location is left.</param>
    public bool IsDue(LocationSaveData scene, LocationSaveData? next) => !scene.IsEmpty
        && (HaveOtherPlaces(scene, _lastKnown) || (HasReports && !HaveSameCount(scene, _lastKnown)) || (_isAutosaved && IsSource(next)));

    /// <summary>The player has just saved or loaded the scene. What gets a name is no longer needed as an autosave.</summary>
    public void Follow(LocationSaveData scene)
    {
        if (_isAutosaved && scene is { IsAutosave: false, IsEmpty: false })
            ClearAutosave(scene);
        (_lastKnown, _lastReports, _source, _isAutosaved) = (scene, countReports?.Invoke(), scene.SaveName, scene.IsAutosave);
    }

    /// <summary>Everything has been cleared away, so what comes now carries nothing on.</summary>
    public void StartAfresh() => (_source, _isAutosaved) = (null, false);

    /// <param name="next">The save for which the location is left. It stays as it is.</param>
    public void Write(LocationSaveData scene, LocationSaveData? next, bool isMapEditor = false)
    {
        if (next?.LocationResourceID != scene.LocationResourceID)
            next = null;
        if (IsSource(next))
        {
            Keep(scene, GivenUpPlace);
            if (_isAutosaved)
                ClearAutosave(scene);
        }
        else if (next is { IsAutosave: true })
        {
            Keep(scene, _isAutosaved ? GivenUpPlace : FindEarlierPlace());
        }
        else
        {
            // A mere look at a map writes its autosave, too.
            if (!_isAutosaved && files.GetAutosaveFile(scene.LocationResourceID!, isMapEditor)?.TryGetLocationSaveData()
                is { IsEmpty: false } replaced && (!isMapEditor || replaced.SaveName == FileManagementService.AUTOSAVE_FILE_PREFIX))
                Keep(replaced, FindEarlierPlace());
            files.CreateLocationSaveFile(scene, preview: null, isMapEditor);
            (_lastKnown, _lastReports, _isAutosaved) = (scene, countReports?.Invoke(), true);
        }

        void Keep(LocationSaveData kept, string place)
        {
            (kept.IsAutosave, kept.SaveName) = (false, place);
            files.CreateLocationSaveFile(kept, preview: null, isMapEditor);
            if (place == _source)
                _source = null;
        }

        // That of the scene which was carried on, or a free one, or the oldest.
        string FindEarlierPlace() => EarlierPlaces.Where(place => place != next?.SaveName).MinBy(place => place == _source
            ? DateTime.MinValue
            : Directory.GetLastWriteTimeUtc(Path.Combine(files.LocationFolder(scene.LocationResourceID, isMapEditor), place)))!;
    }

    private static IEnumerable<InteractableObjectSaveData> ThingsIn(LocationSaveData save) =>
        save.InteractableObjectsSaveDatas.Concat(save.VehicleSaveData);

    private static bool HaveSameCount(LocationSaveData save, LocationSaveData other) =>
        ThingsIn(save).Select(thing => thing.ResourceID).Order().SequenceEqual(ThingsIn(other).Select(thing => thing.ResourceID).Order());

    /// <summary>Whoever loads the save from which the scene came starts over.</summary>
    private bool IsSource(LocationSaveData? next) => next is { IsAutosave: false, SaveName: not GivenUpPlace }
        && next.SaveName == _source && next.LocationResourceID == _lastKnown.LocationResourceID;

    private void ClearAutosave(LocationSaveData scene) => files.GetAutosaveFile(scene.LocationResourceID!, isMapEditor: false)?.Clear();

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
