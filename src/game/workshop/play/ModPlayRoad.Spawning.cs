namespace CodeBase.UI;

using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Providers.Mods;

// Stickmen, crafts and monsters are put in front of the player, in the sandbox.
public sealed partial class ModPlayRoad
{
    public const string PlaneSceneName = "Plane";

    private const float SettleSeconds = 0.5f;
    private const float CharacterDelay = 0.4f;
    private const float SpawnDistance = 5f;
    private const float SpawnHeight = 1f;
    private const float CraftClearance = 2f;

    private static readonly Quaternion HalfTurn = Quaternion.FromAngles(0f, 180f, 0f);

    private delegate Task SpawnAction(EntityFactory factory, Vector3 position, Quaternion rotation);

    private static Pose SpawnPose()
    {
        Pose root = Scene.Find<PlayerManager>()?.Root.Pose ?? new Pose(Vector3.Zero, Quaternion.Identity);
        return new Pose((root.Position + root.Rotation * Vector3.Forward * SpawnDistance) with { Y = SpawnHeight }, root.Rotation);
    }

    private Task PlayStickmanMod()
    {
        if (StickmanDatabase.LoadSavesFromModioLocalDirectory().Find(found => found.InstalledMod.Id == mod.Id)
            is not { Saves: [var save, ..] })
            return GiveUp($"No stickman save found for mod: {mod.Name}");

        return LoadPlaneSceneAndSpawn(async (factory, position, rotation) =>
        {
            await Wait.Seconds(CharacterDelay);
            await factory.CreateStickman(save, position, rotation * HalfTurn, aiIsEnabled: false);
        });
    }

    private Task PlayCraftMod()
    {
        const string Ending = FileManagementService.VEHICLES_SAVES_FILE_EXTENTION;
        string folder = ModioUtility.GetPath(mod);
        if (new DirectoryInfo(folder).EnumerateFiles().FirstOrDefault(file => file.Name.Contains(Ending)) is not { } file)
            return GiveUp($"No vehicle craft save found in mod directory: {folder}");

        var craft = new VehicleCraftSaveFile(file, file.Name.Replace(Ending, "")) { Mod = mod };
        return LoadPlaneSceneAndSpawn(async (factory, position, rotation) =>
        {
            Transform root = (await factory.CreateVehicleCraft(craft, position with { Y = 0f }, rotation)).Transform.Parent!;
            Bounds drawn = BoundsUtility.CalculateWithRenderers(root.SceneObject);
            float halfWidth = BoundsUtility.Union([drawn, new Bounds(root.Position, Vector3.Zero)]).Size.X / 2f;
            root.Position = new Vector3(position.X - (halfWidth + CraftClearance), 0f, position.Z);
        });
    }

    private Task PlayMonsterMod()
    {
        if (_staticData.GetEntitiesByTag(ResourceTag.Monster)
            .FirstOrDefault(entity => entity.IsFromModIo && entity.ModId == $"{mod.Id}") is not { } monster)
            return GiveUp($"No monster entity found for mod: {mod.Name} (ModId: {mod.Id})");

        return LoadPlaneSceneAndSpawn(async (factory, position, rotation) =>
        {
            await Wait.Seconds(CharacterDelay);
            await factory.CreateHumanoid(monster.ID, position, rotation * HalfTurn);
        });
    }

    private async Task LoadPlaneSceneAndSpawn(SpawnAction spawn)
    {
        if (_staticData.GetAllSandboxScenesData().Find(scene => scene.Name == PlaneSceneName) is not { } plane)
        {
            await GiveUp("Could not find Plane scene.");
            return;
        }

        await _uiService.OpenWindow<UILoadingWindow>();
        _scenes.LoadSceneByID(plane.ID, () => Guarded(() => SpawnInNewScene(spawn)).Unawaited(), skipsAd: true);
    }

    private async Task SpawnInNewScene(SpawnAction spawn)
    {
        // The first loading window went with the old scene.
        UIService windows = Resolve<UIService>();
        try
        {
            await windows.OpenWindow<UILoadingWindow>();
            await Wait.NextFrame;
            await Wait.Seconds(SettleSeconds);
            Pose pose = SpawnPose();
            if (CanBePlayed)
                await spawn(Resolve<EntityFactory>(), pose.Position, pose.Rotation);

            // Uncovered any sooner, the player could freeze the game before they have a body, and would not get one.
            await Wait.Until(() => PlayerPresence.OwnBody is not null);
        }
        finally
        {
            windows.CloseWindow<UILoadingWindow>();
        }
    }
}
