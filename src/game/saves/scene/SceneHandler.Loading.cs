namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Factories;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

public sealed partial class SceneHandler
{
    /// <summary>The save with which this scene was entered, until a restore has run to its end.</summary>
    private LocationSaveData? _unrestoredSave;
    private int _runningRestores;

    /// <summary>A save is being put into the scene, or is waiting to be.</summary>
    public bool IsRestoring =>
        _runningRestores > 0 || (_unrestoredSave is not null && _unrestoredSave == _gameScenesService.LocationSaveData);

    private bool CanGoOnRestoring => !_isLeaving && this.IsAlive();

    /// <summary>Clears the location and restores its autosave, if it has one.</summary>
    public void LoadAutosave()
    {
        if (FindAutosave() is not { } autosave)
            return;

        ClearLocation();
        LoadSave(autosave).Unawaited();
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

            _unrestoredSave = null;
        }
        finally
        {
            _runningRestores--;
        }
    }

    private static LocationSaveData? TryRead(LocationSaveFile file)
    {
        try
        {
            return file.GetLocationSaveData();
        }
        catch (Exception exception) when (FileManagementService.IsFileProblem(exception))
        {
            Log.Warning($"{LogPrefix}Cannot read the save '{file.SaveName}': {exception.Message}");
            return null;
        }
    }

    private LocationSaveData? FindAutosave()
    {
        if (_gameScenesService.ActiveScene is not { } scene)
            return null;

        string? root = IsMapEditor ? _fileManagementService.MAP_EDITOR_SAVES_FOLDER_ROOT_PATH : null;
        return _fileManagementService.GetLocationSaveFiles(scene.ID, root)
            .Select(TryRead)
            .FirstOrDefault(save => save is { IsAutosave: true } && (!IsMapEditor || save.MapEditorSaveData is not null));
    }

    private async Task LoadInteractableObjects(List<InteractableObjectSaveData> objects)
    {
        int spawned = 0;
        var crowding = new Crowding();
        foreach (InteractableObjectSaveData saved in objects)
        {
            if (!CanGoOnRestoring)
                return;

            if (FindRestorable(saved, crowding) is not { } descriptor)
                continue;

            // The factory adds the spawn offset, which the saved position already holds.
            Vector3 position = saved.Position - descriptor.SpawnOffset;
            InteractableObject? entity = await _entityFactory.CreateEntity(descriptor, position, saved.Rotation.Normalized, null);
            spawned++;
            if (_itsCustomMap && entity.IsAlive())
                entity.SceneObject.Tag = LoadedFromSaveTag;
            if (entity is MapEditorSpawner spawner)
                await spawner.LoadEntityFromSave(saved.AdditionalData);
        }

        Log.Info($"{LogPrefix}LoadInteractableObjects: {spawned}/{objects.Count} spawned.");
    }

    private ResourceEntity? FindRestorable(InteractableObjectSaveData saved, Crowding crowding)
    {
        ResourceEntity? descriptor = Find<ResourceEntity>(saved.ResourceID);
        if (descriptor is null || !EntityFactory.CanCreate(descriptor))
            Log.Warning($"{LogPrefix}SKIP (null entity): ID='{saved.ResourceID}'");
        else if (descriptor.Excluded)
            Log.Warning($"{LogPrefix}SKIP (excluded): ID='{saved.ResourceID}', Name='{descriptor.AssetName}'");
        else if (!IsPossible(saved.Position, saved.Rotation))
            Log.Warning($"{LogPrefix}SKIP (impossible pose): ID='{saved.ResourceID}'");
        else if (!crowding.TryAdd(saved.Position))
            Log.Warning($"{LogPrefix}SKIP (no room): ID='{saved.ResourceID}'");
        else
            return descriptor;

        return null;
    }
}
