/*
 * Declares the scene for editing maps and the one for playing them, and builds each on request.
 * Register gives the catalogue a builder for each, and both builders call BuildGround for the
 * floor, the sun and the atmosphere. They then pass that floor and sun on, the editor to its
 * installer and the play scene to a context component, so that a map's own ground and sky can be
 * applied to them.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The scene in which maps are made and the one in which they are played. Both start as the same bare floor.</summary>
public static class MapScenes
{
    private const float FloorWidth = 1600f;
    private const float FloorDepth = 8f;

    public static SceneEntity Editor { get; } =
        new() { ID = "8c1e9a2295df439ba718e9004791e718", Name = "Map editor", SceneTag = SceneTag.MapEditor };

    public static SceneEntity Playmode { get; } =
        new() { ID = "6283152cb46949d4ada5db4cf7ddffb1", Name = "Custom map", SceneTag = SceneTag.MapEditorPlaymode };

    internal static void Register()
    {
        Catalogue.RegisterScene(Editor, BuildEditor);
        Catalogue.RegisterScene(Playmode, BuildPlaymode);
    }

    /// <summary>
    /// Sets up the editing scene. The spawn point is made before the installers because three of
    /// the components added here keep its transform.
    /// </summary>
    private static void BuildEditor()
    {
        SceneObject map = BuildGround(out MeshVisual floor, out Light sun);
        SceneObject start = map.AddChild("Spawn point");

        SceneObject installers = SceneParts.Installers();
        installers.Add<EntityFactoryInstaller>();
        installers.Add<EntitiesControllersFactoryInstaller>();
        // Supplies the spawn point but skips creating a player entity, as the editor flies a free
        // camera instead.
        installers.Add(new PlayerManagerInstaller { _spawnPoint = start.Transform, _skipPlayerEntityCreation = true });
        installers.Add(new SceneHandlerInstaller
        {
            _sceneHandler = map.Add(new SceneHandler { _spawnPoint = start.Transform, _itsCustomMap = true }),
        });
        installers.Add(new MapEditorInstaller
        {
            _playerSpawnPoint = start.Transform,
            _playerSpawnerIcon = MapSpawners.AddStartMarker(start),
            _floor = floor,
            _directionalLight = sun,
        });
        SceneParts.MainCamera(new Pose(new Vector3(0f, 5f, -1f), Quaternion.Identity));
    }

    /// <summary>
    /// Adds the usual sandbox gameplay, marked as a custom map, and then the bare ground. The
    /// context component sits on the map's root and holds the floor and sun to be changed.
    /// </summary>
    private static void BuildPlaymode()
    {
        SandboxScenes.AddGameplay(Playmode.Name, Pose.Identity, isCustomMap: true);
        BuildGround(out MeshVisual floor, out Light sun).Add(new MapEditorPlaymodeContext { Floor = floor, DirectionalLight = sun });
    }

    /// <summary>
    /// Returns the map's root and hands out the floor and sun separately, so callers need not
    /// search for them. It draws the grid floor's material if that has not been done yet.
    /// </summary>
    private static SceneObject BuildGround(out MeshVisual floor, out Light sun)
    {
        var map = new SceneObject("Map");
        floor = Shapes.Sheet(FloorWidth, FloorWidth).Paint(Color.White, MapMaterials.Of(MapMaterials.GridFloor)).AddAsChild(map, "Floor");
        floor.CastsShadows = false;
        floor.SceneObject.Layer = Layers.Floor;
        floor.SceneObject.Add<LocationGround>();
        // The sheet has no thickness, so a box 8 metres deep carries what stands on it. Its centre
        // lies 4 metres down, which puts its top at height 0, level with the sheet. Change the
        // depth and the centre follows.
        floor.SceneObject.Add(
            new BoxCollider { Center = Vector3.Down * FloorDepth / 2f, Size = new Vector3(FloorWidth, FloorDepth, FloorWidth) });

        sun = map.AddChild("Sun", localRotation: Quaternion.FromAngles(42f, -52f, 0f)).Add(new Light { Kind = LightKind.Sun });
        map.Add<Atmosphere>();
        return map;
    }
}
