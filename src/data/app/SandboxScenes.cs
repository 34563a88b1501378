/*
 * Registers the built-in sandbox locations and assembles their scenes. Registering stores a
 * function with the descriptor, and that function later adds the gameplay objects, the scenery and
 * the furnishings, in that order. AddGameplay knows nothing of the scenery, so a custom map can
 * use it with a name and a start pose alone.
 */
namespace Tarnwick.Data.App;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.Utilities;
using CodeBase.UI;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Sandbox;

/// <summary>The locations in which the sandbox is played.</summary>
internal static class SandboxScenes
{
    public static void Register()
    {
        Register("0b7a3c1e5d9f4a2c8b6e0d4f1a3c5e71", Scenery.Plane, "Open ground with ramps, stairs and room for anything.");
        Register("3e9d5b1a7c2f4e6a9b0d8c4e2f6a1b83", Scenery.Town, "Streets, rooftops and a stunt park.");
        Register("8c2e6a0d4b1f4c7e9a3d5f7b1c9e2a45", Scenery.Airfield, "A runway and a helipad among the hills.");
    }

    /// <summary>Everything of a sandbox scene but the place itself.</summary>
    public static void AddGameplay(string name, Pose startPose, bool isCustomMap = false)
    {
        SceneObject installers = SceneParts.Installers();
        installers.Add<EntityFactoryInstaller>();
        // One transform serves the player installer, the scene handler and the camera, so that
        // they agree on where play starts.
        Transform start = installers.AddChild("Spawn point", startPose.Position, startPose.Rotation).Transform;
        installers.Add<EntitiesControllersFactoryInstaller>();
        PlayerManagerInstaller player = installers.Add(new PlayerManagerInstaller { _spawnPoint = start });
        installers.Add<SandboxGameplayInstaller>();

        // The handler lives on the location but is handed over by an installer, so it must exist
        // before SceneHandlerInstaller is added. That installer therefore comes after the others.
        var location = new SceneObject("Location");
        SceneHandler handler = location.Add(new SceneHandler { _spawnPoint = start, _itsCustomMap = isCustomMap });
        installers.Add(new SceneHandlerInstaller { _sceneHandler = handler });
        location.Add(new SandboxUnfade { _playerManagerInstaller = player });
        location.Add<LocationLoader>();
        location.Add<InterstitialTrigger>();
        location.Add(new SendSceneStartEvent { _sceneName = name });

        // The offset is composed with the start pose, so it turns with the spawn point: 2 up and 4
        // along its own negative z axis, whichever way it faces.
        SceneParts.MainCamera(start.Pose * new Pose(new Vector3(0f, 2f, -4f), Quaternion.Identity));
    }

    public static void Register(SceneEntity descriptor, Scenery scenery) =>
        Catalogue.RegisterScene(descriptor, () => Build(scenery), scenery);

    private static void Register(string id, Scenery scenery, string description) => Register(
        new SceneEntity
        {
            ID = id,
            Name = scenery.Name,
            Description = description,
            SceneTag = SceneTag.Sandbox,
            ResourceTags = [ResourceTag.Scene]
        },
        scenery);

    private static void Build(Scenery scenery)
    {
        AddGameplay(scenery.Name, scenery.Start);
        scenery.Build();
        Furnishings.Build(scenery);
    }
}
