namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>
/// Keeps scenes that have no name. Leaving a location or the window writes its autosave, unless the scene stands as it was last saved or
/// loaded, or is empty. The scene that this replaces goes to one of the earlier places, unless it was carried on.
/// </summary>
/// <param name="countReports">Counts what the player's tools have built or deleted. With none, the scene is all the player's work.</param>
internal sealed class AutosaveSlot(FileManagementService files, StaticDataService staticData, Func<int>? countReports = null)
{
    private const string Autosave = FileManagementService.AUTOSAVE_FILE_PREFIX;

    /// <summary>Metres and degrees by which a thing may settle, or be nudged, and still stand as it did.</summary>
    private const float Tolerance = 0.5f;
    private const float TurnTolerance = 30f;

    private static readonly string[] EarlierPlaces =
        ["Earlier autosave", "Earlier autosave 2", "Earlier autosave 3", "Earlier autosave 4"];

    /// <summary>For what was made of a save that is then loaded again. The second serves when that save is the first.</summary>
    private static readonly string[] GivenUpPlaces = ["Before last load", "Before last load 2"];

    private static readonly EqualityComparer<InteractableObjectSaveData> SamePlace = EqualityComparer<InteractableObjectSaveData>.Create(
        (thing, other) => thing!.ResourceID == other!.ResourceID && Vector3.Distance(thing.Position, other.Position) < Tolerance
            && Maths.Angle(thing.Rotation, other.Rotation) < TurnTolerance);

    private LocationSaveData _lastKnown = new();
    private int? _lastReports = countReports?.Invoke();

    /// <summary>The name of the save that is being carried on.</summary>
    private string? _source;

    /// <summary>The names that the player may give to no save.</summary>
    public static string[] Names { get; } = [Autosave, .. EarlierPlaces, .. GivenUpPlaces];

    /// <summary>The player may have built or deleted something since the scene was last saved or loaded.</summary>
    public bool HasReports => countReports is null || countReports() != _lastReports;

    public bool IsDue(LocationSaveData scene) =>
        !scene.IsEmpty && (HaveOtherPlaces(scene, _lastKnown) || (HasReports && !HaveSameCount(scene, _lastKnown)));

    /// <summary>The scene has just been saved or loaded. What gets a name is no longer needed as an autosave.</summary>
    public void Follow(LocationSaveData scene)
    {
        if (_source == Autosave && scene is { IsAutosave: false, IsEmpty: false })
            files.GetAutosaveFile(scene.LocationResourceID!, isMapEditor: false)?.Clear();
        (_lastKnown, _lastReports, _source) = (scene, countReports?.Invoke(), NameOf(scene));
    }

    /// <summary>Everything has been cleared away, so what comes now carries nothing on.</summary>
    public void StartAfresh() => _source = null;

    /// <param name="next">The save for which the location is left. It stays as it is.</param>
    public void Write(LocationSaveData scene, LocationSaveData? next, bool isMapEditor = false)
    {
        string? nextName = next?.LocationResourceID == scene.LocationResourceID ? NameOf(next!) : null;
        if (nextName is not null && nextName == _source)
        {
            Keep(scene, GivenUpPlaces.First(place => place != nextName));
        }
        else if (nextName == Autosave)
        {
            Keep(scene, FindEarlierPlace());
        }
        else
        {
            // A mere look at a map writes its autosave, too.
            if (_source != Autosave && files.GetAutosaveFile(scene.LocationResourceID!, isMapEditor)?.TryGetLocationSaveData()
                is { IsEmpty: false } replaced && (!isMapEditor || replaced.SaveName == Autosave))
                Keep(replaced, FindEarlierPlace());
            files.CreateLocationSaveFile(scene, preview: null, isMapEditor);
            Follow(scene);
        }

        void Keep(LocationSaveData kept, string place)
        {
            (kept.IsAutosave, kept.SaveName) = (false, place);
            files.CreateLocationSaveFile(kept, preview: null, isMapEditor);
        }

        // That of the scene which was carried on, or a free one, or the oldest.
        string FindEarlierPlace() => EarlierPlaces.Where(place => place != nextName).MinBy(place => place == _source
            ? DateTime.MinValue
            : Directory.GetLastWriteTimeUtc(Path.Combine(files.LocationFolder(scene.LocationResourceID, isMapEditor), place)))!;
    }

    private static string? NameOf(LocationSaveData save) => save.IsAutosave ? Autosave : save.SaveName;

    private static IEnumerable<InteractableObjectSaveData> ThingsIn(LocationSaveData save) =>
        save.InteractableObjectsSaveDatas.Concat(save.VehicleSaveData);

    private static bool HaveSameCount(LocationSaveData save, LocationSaveData other) =>
        ThingsIn(save).Select(thing => thing.ResourceID).Order().SequenceEqual(ThingsIn(other).Select(thing => thing.ResourceID).Order());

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
