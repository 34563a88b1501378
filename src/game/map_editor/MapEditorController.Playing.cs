namespace CodeBase.Gameplay.MapEditor;

using CodeBase.Gameplay.Entities.Building;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

public sealed partial class MapEditorController
{
    private const float PlayPitch = 12f;

    private Newcomers? _madeInPlay;

    /// <summary>The map is being tried, and so is not as the player built it.</summary>
    public bool IsInPlaymode { get; private set; }

    /// <summary>Puts a character at the spawn point and launches the spawners. After a failure the map is being edited again.</summary>
    public async Task InitPlayer()
    {
        IsInPlaymode = true;
        _madeInPlay = new Newcomers();
        try
        {
            InteractableObject? character = await _entityFactory.CreateEntity(
                PlayerManagerInstaller.DefaultEntityID, StandingRoom.Near(PlayerSpawnPoint.Position), PlayerSpawnPoint.Rotation);

            // A character's camera carries on from the view, which the editor may have left looking anywhere.
            Camera.Main?.Transform.Rotation = PlayerSpawnPoint.Rotation * Quaternion.FromAngles(PlayPitch, 0f, 0f);
            if (!_player.TryBindInteractable(character))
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
        RemoveSpawnedEntities();
        if (SpawnerTool.CurrentResourceEntity is { } item)
            SpawnerTool.InjectEntity(item);

        PlayerSpawnerIcon.SetActive(true);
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

    private void RemoveSpawnedEntities()
    {
        Scene.FindAll<MapEditorSpawner>().ForEach(spawner => spawner.Recall());
        _madeInPlay?.RemoveAll();
        _madeInPlay = null;

        // Pooled effects may be older than this play.
        EffectPool.ClearParticles();
        EffectPool.ClearDecals();
        Scene.FindAll<BuildingPart>().ForEach(part => part.Restore());
    }
}
