/*
 * Rebuilds a location from the pending save, if that save belongs to the location now running.
 * WhenStarted shows a rewarded ad, whose success callback starts the restore; without a pending
 * save it shows an interstitial instead. Props and then vehicles are checked and created one by
 * one, through the older factory if it knows the id and through the current one otherwise. Loss of
 * focus, pausing and a scene change each lead to Autosave, independently of the restore.
 * LocationSaver reads IsRestoring and writes nothing while it is true.
 */
namespace Game.Older;

using CodeBase.Infrastructure.Factories;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.UI;
using Services = CodeBase.Infrastructure.Services;

/// <summary>
/// Restores the save with which an older location was entered. Autosaves when the window loses focus or closes, and when the
/// current game takes over, as it does for a mod from the workshop.
/// </summary>
public sealed class LocationLoader : Component
{
    private LocationSaver _saver = null!;
    private EntityFactory _entityFactory = null!;
    private EntitiesFactory _entitiesFactory = null!;
    private LocationsService _locationsService = null!;
    private RuntimeLocationData _runtimeLocationData = null!;
    private IAdvertisingService _advertisingService = null!;
    private IUIService _uiService = null!;
    private IAnalyticsService _analyticsService = null!;
    private IStaticDataService _staticDataService = null!;
    private Services.GameScenesService _currentScenes = null!;
    /// <summary>
    /// Turns true after the last object has been tried. If the ad fails it stays false, so nothing
    /// is written over the pending save while this location runs.
    /// </summary>
    private bool _hasRestored;

    /// <summary>
    /// Holds props of both generations, but no vehicles, whose physics are therefore left alone
    /// during the restore.
    /// </summary>
    public List<LocationObject> RestoredInteractableObjects { get; } = [];

    /// <summary>The scene does not show yet what its save holds.</summary>
    public bool IsRestoring => PendingSave is not null && !_hasRestored;

    /// <summary>The service keeps a save until the menu is reached, so it may belong to a location left through a portal.</summary>
    private LocationSaveData? PendingSave =>
        _locationsService.LoadFromSave is { } save && save.LocationResourceID == _locationsService.CurrentLocation?.ID ? save : null;

    public void Construct(
        LocationSaver saver,
        EntityFactory entityFactory,
        EntitiesFactory entitiesFactory,
        LocationsService locationsService,
        RuntimeLocationData runtimeLocationData,
        IAdvertisingService advertisingService,
        IUIService uiService,
        IAnalyticsService analyticsService,
        IStaticDataService staticDataService,
        Services.GameScenesService currentScenes)
    {
        (_saver, _currentScenes) = (saver, currentScenes);
        (_locationsService, _runtimeLocationData) = (locationsService, runtimeLocationData);
        (_entityFactory, _entitiesFactory, _staticDataService) = (entityFactory, entitiesFactory, staticDataService);
        (_advertisingService, _uiService, _analyticsService) = (advertisingService, uiService, analyticsService);
    }

    /// <summary>
    /// Subscribing here and unsubscribing in WhenDisabled keeps a disabled loader from being
    /// called, or kept alive, by the scenes service.
    /// </summary>
    protected override void WhenEnabled() => _currentScenes.SceneChangingStarted += Autosave;

    protected override void WhenDisabled() => _currentScenes.SceneChangingStarted -= Autosave;

    protected override void WhenFocusChanged(bool hasFocus) => AutosaveOnLosingFocus(hasFocus);

    /// <summary>
    /// The flag is inverted: being paused counts as having lost the focus.
    /// </summary>
    protected override void WhenPauseChanged(bool isPaused) => AutosaveOnLosingFocus(!isPaused);

    protected override void WhenStarted()
    {
        if (PendingSave is not null)
            _advertisingService.ShowRewardAds(StartRestore, FailRestore);
        else
            _locationsService.ShowInterstitial();
    }

    private static void DisableCollisions(LocationObject restored) => SetPhysical(restored, usesGravity: false, collides: false);

    /// <summary>
    /// A prop that someone has picked up in the meantime gets its gravity back but keeps its
    /// collisions off.
    /// </summary>
    private static void EnableCollisions(LocationObject restored) => SetPhysical(restored, usesGravity: true, collides: !restored.IsHeld);

    private static void SetPhysical(LocationObject restored, bool usesGravity, bool collides)
    {
        // A body may have been destroyed while later objects were still loading, so dead ones are
        // passed over. Clearing both velocities keeps a prop from starting off with motion it
        // gained while waiting.
        foreach (Body body in restored.Bodies.Where(body => body.IsAlive()))
        {
            (body.UsesGravity, body.DetectsCollisions) = (usesGravity, collides);
            (body.Velocity, body.AngularVelocity) = (Vector3.Zero, Vector3.Zero);
        }
    }

    private void StartRestore()
    {
        RestoreLocationFromSaveData().Unawaited();
        // Sent once the restore has been started, without waiting for its end.
        _analyticsService.RewardWatched("SaveLoaded");
    }

    private void FailRestore() => _uiService.OpenWindow(typeof(UIFailedToLoadAdsWindow)).Unawaited();

    private async Task RestoreLocationFromSaveData()
    {
        // Looked up again because the ad took time, in which the pending save or the location may
        // have changed.
        if (PendingSave is not { } save)
        {
            Log.Info("NO SAVE DATA!");
            return;
        }

        _uiService.CloseWindow<UIUnfadeWindow>();
        // Awaited, so that no object is spawned before the window has opened.
        await _uiService.OpenWindow<UIUnfadeWindow>();
        Log.Info($"SAVE DATA FOUND! {save.LocationResourceID}");

        // Props hang in the air until all are there, so that a stack does not fall apart while it is being rebuilt.
        var places = new Services.SavedPlaces();
        // One object is awaited before the next begins, and both loops share the same places, so a
        // vehicle is also checked against those taken by props.
        foreach (InteractableObjectSaveData prop in save.InteractableObjectsSaveDatas)
            await TryRestore(prop, places, RestoreInteractableObjectFromSavedData);
        foreach (VehicleSaveData vehicle in save.VehicleSaveData)
            await TryRestore(vehicle, places, RestoreVehiclesFromSavedData);

        // Ends IsRestoring, from which point the saver may write this scene.
        _hasRestored = true;
        RestoredInteractableObjects.ForEach(EnableCollisions);
        // Ties the autosave slot to the save just restored, as a save from the pause menu does
        // with its own.
        _saver.Autosave.Follow(save);
    }

    /// <summary>What cannot be restored is skipped.</summary>
    private async Task TryRestore<T>(T saved, Services.SavedPlaces places, Func<T, Task> restore) where T : InteractableObjectSaveData
    {
        // The scene can be left during any of the awaits; the loops then run to their end without
        // spawning anything.
        if (!this.IsAlive() || !IsSound(saved, places))
            return;

        try
        {
            await restore(saved);
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            // One broken object costs a warning and not the rest of the save. A cancellation is
            // let through and ends the whole restore.
            Log.Warning($"The saved object '{saved.ResourceID}' cannot be restored: {exception.Message}");
        }
    }

    private bool IsSound(InteractableObjectSaveData saved, Services.SavedPlaces places)
    {
        Services.StaticDataService current = Services.StaticDataService.Instance;
        // An older descriptor will do unless it is a person, a skin or a toilet. An id without one
        // passes if the current data has it and the current factory can create it.
        bool isKnown = OlderDescriptorOf(saved) is not (null or CharacterEntity or CharacterSkin or { Subgroup: Subgroup.Toilets })
            || (current.HasEntity(saved.ResourceID) && EntityFactory.CanCreate(current.GetEntityById(saved.ResourceID!)!));
        // The place is claimed after the id has passed, so an unknown object does not use one up.
        // A refused place means the object is skipped.
        if (isKnown && places.TryTake(saved.Position, saved.Rotation))
            return true;

        Log.Warning($"The saved object '{saved.ResourceID}' cannot be restored.");
        return false;
    }

    private ResourceEntity? OlderDescriptorOf(InteractableObjectSaveData saved) => _staticDataService.GetEntityData(saved.ResourceID ?? "");

    private async Task RestoreInteractableObjectFromSavedData(InteractableObjectSaveData saved)
    {
        // The older factory announces what it creates and RuntimeLocationData listens, so this
        // branch needs no registration. The rotation is normalized because a stored quaternion may
        // have drifted from unit length.
        LocationObject? restored = OlderDescriptorOf(saved) is { } older
            ? LocationObject.Of(await _entitiesFactory.CreateProp(older.ID, saved.Position, saved.Rotation.Normalized))
            : await CreateCurrent(saved, _runtimeLocationData.OnEntityCreated);
        if (restored is null)
            return;

        // Done before the next object is awaited, so the prop does not fall or push others in the
        // meantime.
        DisableCollisions(restored);
        if (saved.Freezed)
            restored.Freeze();
        RestoredInteractableObjects.Add(restored);
    }

    /// <summary>A vehicle comes back empty.</summary>
    private Task RestoreVehiclesFromSavedData(VehicleSaveData saved) => OlderDescriptorOf(saved) is { } older
        ? _entitiesFactory.CreateVehicle(older.ID, saved.Position, saved.Rotation.Normalized, driverID: "")
        : CreateCurrent(saved, _runtimeLocationData.VehicleCreated);

    /// <summary>The current factory reports to nobody, so what it makes is registered here.</summary>
    private async Task<LocationObject?> CreateCurrent(InteractableObjectSaveData saved, Action<string, LocationObject> register)
    {
        if (await _entityFactory.CreateEntity(saved.ResourceID!, saved.Position, saved.Rotation.Normalized) is not { } entity)
            return null;

        var created = LocationObject.Of(entity);
        // Without this the object would be missing from the next save, which describes registered
        // entities and nothing else.
        register(saved.ResourceID!, created);
        return created;
    }

    private void AutosaveOnLosingFocus(bool hasFocus)
    {
        if (hasFocus)
            return;

        Autosave();
        Log.Info($"Application focus {hasFocus}");
    }

    private void Autosave()
    {
        // Having nothing to save counts as success, so the toast appears just for a failed write.
        if (_saver.MakeAutosave().Problem is { } problem)
            Toast.Refuse(problem);
    }
}
