/*
 * Brings a stickman, craft or monster mod into the Plane scene, in front of the player. Each Play
 * method first finds its content and gives up with a message if there is none, before any scene is
 * loaded. It then hands a spawn function to LoadPlaneSceneAndSpawn, which loads the scene and lets
 * SpawnInNewScene call it when the player is ready. The spawn functions resolve their services
 * only when they run, so after the scene change.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Physics;
using Tarnwick.Providers.Mods;

// Stickmen, crafts and monsters are put in front of the player, in the sandbox.
public sealed partial class ModPlayRoad
{
    public const string PlaneSceneName = "Plane";

    private const float SpawnDistance = 5f;

    /// <summary>To the edge of a craft.</summary>
    private static readonly Vector3 BesideTheWay = new(-2f, 1f, 0f);

    /// <summary>
    /// Added to the player's own rotation, it makes a newcomer face the player.
    /// </summary>
    private static readonly Quaternion HalfTurn = Quaternion.FromAngles(0f, 180f, 0f);

    private Task PlayStickmanMod()
    {
        // Needs an entry for this mod with at least one save; the first save is taken and the rest
        // are ignored.
        if (StickmanDatabase.LoadSavesFromModioLocalDirectory().Find(found => found.InstalledMod.Id == mod.Id)
            is not { Saves: [var save, ..] })
            return GiveUp($"No stickman save found for mod: {mod.Name}");

        return LoadPlaneSceneAndSpawn(place =>
            Resolve<EntityFactory>().CreateStickman(save, place.Position, place.Rotation * HalfTurn, aiIsEnabled: false));
    }

    private Task PlayCraftMod()
    {
        const string Ending = FileManagementService.VEHICLES_SAVES_FILE_EXTENTION;
        string folder = ModioUtility.GetPath(mod);
        // Looks only in the folder itself, not below it, and takes the first file whose name
        // contains the ending.
        if (new DirectoryInfo(folder).EnumerateFiles().FirstOrDefault(file => file.Name.Contains(Ending)) is not { } file)
            return GiveUp($"No vehicle craft save found in mod directory: {folder}");

        // The ending is cut out of the file name to give the craft its name.
        var craft = new VehicleCraftSaveFile(file, file.Name.Replace(Ending, "")) { Mod = mod };
        // The spawner tool expects a ray hit, so one is made up. The offset follows the world's
        // axes, not the player's: a place at (10, 0, 5) gives the point (8, 1, 5).
        return LoadPlaneSceneAndSpawn(place => Resolve<SandboxGameplayController>().GetSandboxToolByType<SandboxSpawnerTool>()!
            .CreateCraft(craft, new RayHit { Point = place.Position + BesideTheWay, Normal = Vector3.Left }, place.Rotation));
    }

    private Task PlayMonsterMod()
    {
        // The entity keeps its mod's id as text, so the number is formatted before comparing.
        if (_staticData.GetEntitiesByTag(ResourceTag.Monster)
            .FirstOrDefault(entity => entity.IsFromModIo && entity.ModId == $"{mod.Id}") is not { } monster)
            return GiveUp($"No monster entity found for mod: {mod.Name} (ModId: {mod.Id})");

        return LoadPlaneSceneAndSpawn(place =>
            Resolve<EntityFactory>().CreateHumanoid(monster.ID, place.Position, place.Rotation * HalfTurn));
    }

    private async Task LoadPlaneSceneAndSpawn(Func<Pose, Task> spawn)
    {
        // Looked up before the loading window opens, so giving up here leaves no window behind.
        if (_staticData.GetAllSandboxScenesData().Find(scene => scene.Name == PlaneSceneName) is not { } plane)
        {
            await GiveUp("Could not find Plane scene.");
            return;
        }

        await _uiService.OpenWindow<UILoadingWindow>();
        // Spawning has to wait for this callback, as the player and the place to stand belong to
        // the new scene.
        _scenes.LoadSceneByID(plane.ID, () => Guarded(() => SpawnInNewScene(spawn)).Unawaited(), skipsAd: true);
    }

    private async Task SpawnInNewScene(Func<Pose, Task> spawn)
    {
        await Wait.NextFrame;

        // A newcomer can defend themselves only once the tutorial is over.
        PersistentDataService progress = Resolve<PersistentDataService>();
        // The loading window stays up until the player has a body and the tutorial's spawning
        // phase is done.
        await Wait.Until(() => PlayerPresence.OwnBody is not null && progress.LoadTutorialState(TutorialPhase.Spawning));
        Transform player = Resolve<PlayerManager>().Root;
        // Tested after the waits, so the answer is current. If it is no, nothing is spawned, but
        // the loading window is still closed. A player at the origin who looks along z gets a
        // place near (0, 0, 5).
        if (CanBePlayed)
            await spawn(new Pose(StandingRoom.Near(player.Position + player.Forward * SpawnDistance), player.Rotation));

        // Monsters do not wait until the player sees them.
        Resolve<UIService>().CloseWindow<UILoadingWindow>();
    }
}
