namespace CodeBase.Infrastructure.Services;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.UI;

public sealed partial class SceneHandler
{
    private int _runningRestores;
    private bool _isLeaving;

    /// <summary>The save with which the scene was entered, until it has been restored or given up.</summary>
    public LocationSaveData? PendingSave { get; set; }

    /// <summary>A save is being put into the scene, or is waiting to be.</summary>
    public bool IsRestoring => _runningRestores > 0 || PendingSave is not null;

    private bool CanGoOnRestoring => !_isLeaving && this.IsAlive();

    /// <summary>Clears the location and restores its autosave, if it has one.</summary>
    public async Task LoadAutosave()
    {
        if (_gameScenesService.ActiveScene is not { } scene || _fileManagementService.GetAutosaveFile(scene.ID, IsMapEditor) is not { } file)
            return;

        if (file.TryGetLocationSaveData() is not { } autosave || !CanRestore(autosave))
        {
            Toast.Refuse("Your autosave cannot be read");
            return;
        }

        ClearLocation();
        await LoadSave(autosave);
    }

    /// <summary>Ends with no save pending, even if it fails.</summary>
    public async Task RestorePendingSave()
    {
        if (PendingSave is not { } save)
            return;

        try
        {
            await LoadSave(save);
        }
        finally
        {
            PendingSave = null;
        }
    }

    /// <summary>Adds the save's objects to the running scene, one after the other. Those that the game does not know are skipped.</summary>
    public async Task LoadSave(LocationSaveData locationSaveData)
    {
        List<InteractableObjectSaveData> objects = locationSaveData.InteractableObjectsSaveDatas;
        Log.Info($"{LogPrefix}LoadSave started. Save='{locationSaveData.SaveName}', InteractableCount={objects.Count}");
        _runningRestores++;
        try
        {
            await LoadInteractableObjects(objects);
            Log.Info($"{LogPrefix}LoadSave finished spawning interactables.");
            if (_itsCustomMap)
            {
                await LoadPrimitives(locationSaveData.PrimitivesSaveData);
                await LoadTerrainAndSky(locationSaveData.MapEditorSaveData);
            }

            FreePlayer();
            if (!CanGoOnRestoring)
                return;

            _gameScenesService.UnsavedWork.Settle();
            if (locationSaveData.SaveName == OnlyInAutosave)
                _gameScenesService.UnsavedWork.NoteChange();
            if (locationSaveData.IsAutosave || !IsMapEditor)
                _autosave.Follow(locationSaveData);
        }
        finally
        {
            _runningRestores--;
        }
    }

    /// <summary>The save may hold something just where the player already stands.</summary>
    private static void FreePlayer()
    {
        if (PlayerPresence.OwnBody is Humanoid { IsDriving: false } player)
            player.StepAside(StandingRoom.Near(player.Animator.Transform.Position, player.Transform));
    }

    private async Task LoadInteractableObjects(List<InteractableObjectSaveData> objects)
    {
        int spawned = 0;
        var places = new SavedPlaces();
        List<InteractableObject> own = [.. FindLocationsOwn().OfType<InteractableObject>().Where(StaysPut)];
        foreach (InteractableObjectSaveData saved in objects.TakeWhile(_ => CanGoOnRestoring))
        {
            if (FindRestorable(saved, places) is not { } descriptor)
                continue;

            // The factory adds the spawn offset, which the saved position already holds.
            Vector3 position = saved.Position - descriptor.SpawnOffset;
            InteractableObject? entity = await _entityFactory.CreateEntity(descriptor, position, saved.Rotation.Normalized, null);
            if (_itsCustomMap && entity.IsAlive())
                entity.SceneObject.Tag = LoadedFromSaveTag;
            if (entity.IsAlive() && StaysPut(entity))
                MakeWay(entity, own);
            if (entity is MapEditorSpawner spawner)
                await spawner.LoadEntityFromSave(saved.AdditionalData);
            if (++spawned % RestoredPerFrame == 0)
                await Wait.NextFrame;
        }

        Log.Info($"{LogPrefix}LoadInteractableObjects: {spawned}/{objects.Count} spawned.");
    }

    /// <summary>It is neither a person nor a creature.</summary>
    private bool StaysPut(InteractableObject entity) =>
        Find<ResourceEntity>(entity.ResourceID)?.ResourceTags.Contains(ResourceTag.Creature) != true;

    private ResourceEntity? FindRestorable(InteractableObjectSaveData saved, SavedPlaces places)
    {
        ResourceEntity? descriptor = Find<ResourceEntity>(saved.ResourceID);
        if (descriptor is null || !EntityFactory.CanCreate(descriptor))
            Log.Warning($"{LogPrefix}SKIP (null entity): ID='{saved.ResourceID}'");
        else if (descriptor.Excluded)
            Log.Warning($"{LogPrefix}SKIP (excluded): ID='{saved.ResourceID}', Name='{descriptor.AssetName}'");
        else if (!places.TryTake(saved.Position, saved.Rotation))
            Log.Warning($"{LogPrefix}SKIP (impossible pose): ID='{saved.ResourceID}'");
        else
            return descriptor;

        return null;
    }
}
