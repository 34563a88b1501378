namespace Tarnwick.Scenarios.Reliability;

using CodeBase.Gameplay.Sandbox;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using Tarnwick.Engine.Input;

/// <summary>A file that the sandbox's catalogue lists and its spawner spawns.</summary>
internal abstract class SpawningRoute : FileRoute
{
    protected override void Prepare()
    {
        EnterPlane();
        Game.FlyTo(new Vector3(0f, 4f, -26f), new Vector3(0f, 0f, -20f));
    }

    /// <summary>Spawns the category's only saved entry, if it is listed. It must appear, or the player be told why not.</summary>
    protected bool Spawn(ResourceTag category, Func<bool> hasAppeared)
    {
        UIEntitiesGrid grid = Scene.Find<UIEntitiesGrid>(includeInactive: true)!;
        Game.Press(Key.C);
        Game.Finish(grid.UpdateDynamicEntities(category));
        Game.RunFrames(2);
        Game.Press(Key.C);
        if (Listed(category) is not { } save)
            return false;

        Game.Tool<SandboxSpawnerTool>().InjectEntity(save);
        Game.RunFrames(3);
        Game.Press(Key.F);
        Simulate();
        bool wasSpawned = hasAppeared();
        Assert.NotEqual(wasSpawned, WasTold());
        Game.Service<SceneHandler>().ClearLocation();
        Game.RunFrames(2);
        return wasSpawned;
    }

    private IResource? Listed(ResourceTag category) => category == ResourceTag.LocalStickman
        ? StickmanDatabase.LoadSavesFromLocalDirectory().SingleOrDefault()
        : Files.GetAllVehicleSaveFiles().Single();
}
