namespace CodeBase.Gameplay.MapEditor;

using Tarnwick.Engine.Rendering;
using CodeBase.Gameplay.Entities.Props;
using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Building;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Installers;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Impacts;

public sealed partial class MapEditorController
{
    private const float PlayPitch = 12f;
    private const string FragmentName = "Cell";

    private static readonly string[] SplashNames = ["BloodSplash", "Splash"];

    private InteractableObject? _currentPlayerInteractable;
    private HashSet<InteractableObject> _entitiesBeforePlay = [];

    /// <summary>The map is being tried, and so is not as the player built it.</summary>
    public bool IsInPlaymode { get; private set; }

    /// <summary>Puts a character at the spawn point and launches the spawners. After a failure the map is being edited again.</summary>
    public async Task InitPlayer()
    {
        IsInPlaymode = true;
        _entitiesBeforePlay = [.. Scene.FindAll<InteractableObject>()];
        try
        {
            _currentPlayerInteractable = await _entityFactory.CreateEntity(
                PlayerManagerInstaller.DefaultEntityID, PlayerSpawnPoint.Position, PlayerSpawnPoint.Rotation);

            // A character's camera carries on from the view, which the editor may have left looking anywhere.
            Camera.Main?.Transform.Rotation = PlayerSpawnPoint.Rotation * Quaternion.FromAngles(PlayPitch, 0f, 0f);
            if (!_player.TryBindInteractable(_currentPlayerInteractable))
                throw new InvalidOperationException("The player's character could not be created.");
        }
        catch when (this.IsAlive())
        {
            ReleaseCurrentPlayer();
            throw;
        }

        _buildInteractable.Camera.SceneObject.SetActive(false);
        PlayerSpawnerIcon.SetActive(false);
        LaunchSpawners();
    }

    /// <summary>Stops play, and puts the map back as it was built.</summary>
    public void ReleaseCurrentPlayer()
    {
        IsInPlaymode = false;
        _player.ReleaseInteractable();
        if (_currentPlayerInteractable.IsAlive())
            EntityRemoval.Remove(_currentPlayerInteractable);

        if (SpawnerTool.CurrentResourceEntity is { } item)
            SpawnerTool.InjectEntity(item);

        PlayerSpawnerIcon.SetActive(true);
        RemoveSpawnedEntities();
        RemoveTraces();
        TakeToTheAir();
    }

    private static void LaunchSpawners()
    {
        foreach (MapEditorSpawner spawner in Scene.FindAll<MapEditorSpawner>())
        {
            spawner.EnableVisual(false);
            spawner.Spawn().Unawaited();
        }
    }

    private static void RemoveTraces()
    {
        EffectPool.ClearParticles();
        EffectPool.ClearDecals();
        foreach (Transform candidate in Scene.Roots.SelectMany(root => root.GetAllInChildren<Transform>()).ToList())
        {
            string name = candidate.SceneObject.Name;
            if (name == FragmentName
                || (candidate.Parent is null && SplashNames.Any(splash => name.StartsWith(splash, StringComparison.Ordinal))))
                candidate.SceneObject.Destroy();
        }
    }

    private void RemoveSpawnedEntities()
    {
        Scene.FindAll<PhysicalConnection>().ForEach(connection => connection.DestroySelf());
        Scene.FindAll<BuildingPart>().ForEach(part => part.Restore());

        // Whatever else play brought along, such as the output of a spawn gun, would be saved as a part of the map.
        foreach (InteractableObject entity in Scene.FindAll<InteractableObject>())
        {
            if (entity is Vehicle or DestructibleObject || !_entitiesBeforePlay.Contains(entity))
                EntityRemoval.Remove(entity);
        }

        // Carried things are inactive while they are put away.
        Scene.FindAll<Cloth>(includeInactive: true).ForEach(cloth => cloth.DestroySelf(0f));
        Scene.FindAll<RangeWeapon>(includeInactive: true).ForEach(weapon => weapon.DestroySelf(0f));

        Scene.FindAll<MapEditorSpawner>().ForEach(spawner => spawner.Recall());
        _entitiesBeforePlay = [];
    }
}
