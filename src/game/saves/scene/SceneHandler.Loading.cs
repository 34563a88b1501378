namespace CodeBase.Infrastructure.Services;

using CodeBase.Infrastructure.Factories;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.UI;

public sealed partial class SceneHandler
{
    /// <summary>People, vehicles and spawners weigh twenty times what a prop does, and ten thousand would use up the memory.</summary>
    private const int MostHeavyObjects = 1000;

    /// <summary>The save with which this scene was entered, until a restore has run to its end.</summary>
    private LocationSaveData? _entrySave;
    private int _runningRestores;
    private bool _isLeaving;

    /// <summary>A save is being put into the scene, or is waiting to be.</summary>
    public bool IsRestoring => _runningRestores > 0 || (_entrySave is not null && _entrySave == _gameScenesService.LocationSaveData);

    private bool CanGoOnRestoring => !_isLeaving && this.IsAlive();

    /// <summary>Clears the location and restores its autosave, if it has one.</summary>
    public void LoadAutosave()
    {
        if (_gameScenesService.ActiveScene is null || Autosave.Find() is not { } file)
            return;

        if (file.TryGetLocationSaveData() is not { } autosave || !CanRestore(autosave))
        {
            Toast.Refuse("Your autosave cannot be read just now. It will be kept");
            return;
        }

        ClearLocation();
        Resume(autosave).Unawaited();
    }

    /// <summary>Restores the save that the visit begins with. Only once that is whole may the visit replace the autosave.</summary>
    public async Task Resume(LocationSaveData save)
    {
        if (await LoadSave(save))
            Autosave.Claim(save);
    }

    /// <summary>Adds the save's objects to the running scene, one after the other. Those that the game does not know are skipped.</summary>
    /// <returns>Whether it got to the end, and there was room for everything.</returns>
    public async Task<bool> LoadSave(LocationSaveData locationSaveData)
    {
        List<InteractableObjectSaveData> objects = locationSaveData.InteractableObjectsSaveDatas;
        Log.Info($"{LogPrefix}LoadSave started. Save='{locationSaveData.SaveName}', InteractableCount={objects.Count}");
        _runningRestores++;
        try
        {
            int withoutRoom = await LoadInteractableObjects(objects);
            Log.Info($"{LogPrefix}LoadSave finished spawning interactables.");
            if (_itsCustomMap)
            {
                withoutRoom += await LoadPrimitives(locationSaveData.PrimitivesSaveData);
                await LoadTerrainAndSky(locationSaveData.MapEditorSaveData);
            }

            FreePlayer();
            if (withoutRoom > 0)
                Toast.Refuse($"There was no room for {withoutRoom} of the things in this save");

            _entrySave = null;
            return withoutRoom == 0 && CanGoOnRestoring;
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

    /// <returns>How many there was no room for.</returns>
    private async Task<int> LoadInteractableObjects(List<InteractableObjectSaveData> objects)
    {
        (int spawned, int heavy, int withoutRoom) = (0, 0, 0);
        var crowding = new Crowding();
        foreach (InteractableObjectSaveData saved in objects.TakeWhile(_ => CanGoOnRestoring))
        {
            if (FindRestorable(saved) is not { } descriptor)
                continue;

            if (!crowding.TryAdd(saved.Position)
                || (descriptor is CharacterEntity or VehicleEntity or SpawnerEntity && ++heavy > MostHeavyObjects))
            {
                Log.Warning($"{LogPrefix}SKIP (no room): ID='{saved.ResourceID}'");
                withoutRoom++;
                continue;
            }

            // The factory adds the spawn offset, which the saved position already holds.
            Vector3 position = saved.Position - descriptor.SpawnOffset;
            InteractableObject? entity = await _entityFactory.CreateEntity(descriptor, position, saved.Rotation.Normalized, null);
            if (_itsCustomMap && entity.IsAlive())
                entity.SceneObject.Tag = LoadedFromSaveTag;
            if (entity.IsAlive())
                ClearFurnitureFrom(entity);
            if (entity is MapEditorSpawner spawner)
                await spawner.LoadEntityFromSave(saved.AdditionalData);
            if (++spawned % RestoredPerFrame == 0)
                await Wait.NextFrame;
        }

        Log.Info($"{LogPrefix}LoadInteractableObjects: {spawned}/{objects.Count} spawned.");
        return withoutRoom;
    }

    private ResourceEntity? FindRestorable(InteractableObjectSaveData saved)
    {
        ResourceEntity? descriptor = Find<ResourceEntity>(saved.ResourceID);
        if (descriptor is null || !EntityFactory.CanCreate(descriptor))
            Log.Warning($"{LogPrefix}SKIP (null entity): ID='{saved.ResourceID}'");
        else if (descriptor.Excluded)
            Log.Warning($"{LogPrefix}SKIP (excluded): ID='{saved.ResourceID}', Name='{descriptor.AssetName}'");
        else if (!IsPossible(saved.Position, saved.Rotation))
            Log.Warning($"{LogPrefix}SKIP (impossible pose): ID='{saved.ResourceID}'");
        else
            return descriptor;

        return null;
    }
}
