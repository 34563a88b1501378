/*
 * Registers the older game's loading window and sandbox locations, and assembles the objects that
 * its scenes share. Registration stores a location's data with a deferred call to BuildSandbox,
 * which runs when the scene is built. The shared parts are layered: Installers makes the base
 * object, AddFactories adds the roots and factories, and AddGameplay adds the player on top. A
 * scene takes the layer it needs and gets the installers' object back to extend.
 */
namespace Tarnwick.Data.Older;

using CodeBase.Infrastructure.Installers;
using Tarnwick.Data.App;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The sandbox locations of the older game, and what all its scenes have in common.</summary>
internal static class OlderScenes
{
    /// <summary>
    /// Shared with the playground, whose portal to the town is given this id. The registration and
    /// the portal must go on using one constant.
    /// </summary>
    public const string TownId = "6d2b98e7c1054f3aa7c4e08b5d1f9362";

    /// <summary>
    /// Loads and filters afresh whenever it is enumerated, so keep the result if it is needed more
    /// than once.
    /// </summary>
    public static IEnumerable<LocationEntity> Sandboxes =>
        Assets.ByPath.LoadAll<LocationEntity>("StaticData/Locations").Where(location => location.LocationType == LocationType.Sandbox);

    public static void Register()
    {
        OlderCatalogue.RegisterWindow<Game.Older.UILoadingWindow>(
            static () => LoadingWindows.Cover(out _).With(new Game.Older.UILoadingWindow()));
        Register("older-plane", "a41f6c0e92d34b7785e1c3a9f0b26d58", Scenery.Plane, "Open ground with ramps and stairs.",
            TaskID.SomehowEmpty);
        Register("older-town", TownId, Scenery.Town, "Streets, rooftops and a stunt park.", TaskID.GoToWork);
        Register("older-airfield", "f07c35d1a8e94b26b9d05e7a4c68213f", Scenery.Airfield, "A runway and a helipad.", TaskID.WhySoBright);
        // The list is made when this factory runs, not at registration. Numbers follow the
        // filtered order from 0, so the third sandbox gets number 2 even if other kinds of
        // location stand between.
        Assets.ByPath.Register(LocationDesctiptorsContainer.Path, () => new LocationDesctiptorsContainer([.. Sandboxes.Select(Listed)]));

        static GameplayScene Listed(LocationEntity location, int number) =>
            new(number, location.SceneAssetReference, location.SceneName, IsTemplate: false, location.Icon);
    }

    /// <summary>The object that holds an older scene's installers, with both window services already on it.</summary>
    public static SceneObject Installers()
    {
        var installers = new SceneObject("Installers");
        installers.Add(new UIInstaller { _windowsRoot = SceneParts.WindowsRoot() });
        return installers;
    }

    /// <summary>Everything of a location or a mission but the place itself. Gives the installers' object.</summary>
    public static SceneObject AddGameplay(Pose startPose)
    {
        SceneObject installers = AddFactories(startPose);
        // Require finds the provider that AddFactories has just put on this object, so the player
        // starts at the transform made from startPose. AddFactories must therefore come first.
        installers.Add(new PlayerInstaller { _spawnPoint = installers.Require<SceneRootsProvider>().PlayerSpawnPoint });
        return installers;
    }

    /// <summary>What it takes to make entities, in a scene that has no player. Gives the installers' object.</summary>
    public static SceneObject AddFactories(Pose startPose)
    {
        SceneObject installers = Installers();
        Transform start = installers.AddChild("Spawn point", startPose.Position, startPose.Rotation).Transform;
        var roots = new SceneRootsProvider { PlayerSpawnPoint = start, EntitiesRoot = new SceneObject("Entities").Transform };
        // The inner Add puts the provider on the object and gives it back, so the installer refers
        // to the same instance that AddGameplay looks up.
        installers.Add(new SceneRootsInstaller { _sceneRootsProvider = installers.Add(roots) });
        installers.Add<EntityFactoryInstaller>();
        installers.Add<FactoriesInstaller>();
        installers.Add<EffectsFactoryInstaller>();
        installers.Add<LocationDataInstaller>();
        return installers;
    }

    /// <summary>
    /// Furnish adds what the scenery's model does not hold, and visit names the task that an
    /// entrance counts towards. Null leaves either out: the playground passes no task but does
    /// furnish.
    /// </summary>
    public static void Register(string name, string id, Scenery scenery, string description, TaskID? visit, Action? furnish = null) =>
        OlderCatalogue.RegisterLocation(
            name,
            new LocationEntity { ID = id, LocationType = LocationType.Sandbox, SceneName = scenery.Name, Desctiption = description },
            () => BuildSandbox(scenery, visit, furnish),
            scenery);

    private static void BuildSandbox(Scenery scenery, TaskID? visit, Action? furnish)
    {
        // The installers go in first, then the location's own components, then the place, and the
        // furnishing last, so that furnish can rely on all of them being there.
        AddGameplay(scenery.Start);
        var location = new SceneObject("Location");
        location.Add<UISandboxBootstraper>();
        location.Add<Game.Older.LocationLoader>();
        location.Add<GameplayTimeTaskCounter>();
        location.Add<SandboxAds>();
        if (visit is { } task)
            GameplayTasks.CountEntrance(task);

        scenery.Build();
        furnish?.Invoke();
    }
}
