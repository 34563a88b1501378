/*
 * Supplies the intact saves, maps, crafts, stickmen and pictures that the routes spoil or put
 * beside a spoilt file. Saves and maps are built as objects for the routes to write as JSON, while
 * crafts and stickmen come as finished text. They share one name, by which the routes find their
 * entry in the game's lists and a map finds its craft.
 */
namespace Tarnwick.Scenarios.Reliability;

using System.Text;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Maps;
using Tarnwick.Data.Props;
using Tarnwick.Data.Stickmen;
using Tarnwick.Data.Weapons;
using Tarnwick.Engine.Rendering;

/// <summary>One good file of each format, to spoil.</summary>
internal static class SoundFiles
{
    public const string Name = "Sample";
    public const string SaveName = Name + FileManagementService.LOCATION_SAVES_FILE_EXTENTION;
    public const string CraftName = Name + FileManagementService.VEHICLES_SAVES_FILE_EXTENTION;
    public const string PreviewName = FileManagementService.SAVE_PREVIEW_IMAGE_PREFIX + ".png";

    /// <summary>
    /// Encoded on first use and then shared, so whoever changes the bytes must work on a copy.
    /// </summary>
    public static byte[] Png => field ??= Picture(1).EncodePng();

    public static byte[] Jpeg => field ??= Picture(1).EncodeJpeg();

    /// <summary>
    /// The variant sets only the blue part, in steps of 0.005, and repeats after 200: 1 and 201
    /// give the same picture.
    /// </summary>
    public static Texture Picture(int variant) => Texture.Generate(48, 32, uv => new Color(uv.X, uv.Y, variant % 200 / 200f));

    public static byte[] Utf8(string text) => Encoding.UTF8.GetBytes(text);

    public static SceneEntity Plane(PlayedGame game) =>
        game.Service<StaticDataService>().GetAllSandboxScenesData().Single(scene => scene.Name == "Plane");

    /// <summary>
    /// Carries the Plane's own id, so that an unspoilt save can be loaded there without a change of
    /// scene.
    /// </summary>
    public static LocationSaveData Location(PlayedGame game) => new()
    {
        SaveName = Name,
        LocationResourceID = Plane(game).ID,
        InteractableObjectsSaveDatas =
            [Placed(Breakables.Crate, 3f), Placed(Firearms.Pistol, 5f), Placed(CharactersContent.Chef, 7f), Placed(Blocks.BrickWall, 12f)],
    };

    public static LocationSaveData Map(params PrimitiveEntity[] shapes)
    {
        LocationSaveData map = PlayedGame.MapOf(
            Name, shapes.Select((shape, index) => PlayedGame.ShapeOf(shape, new Vector3(index * 3f, 0f, 6f), paint: MapMaterials.Brick)));
        map.MapEditorSaveData = new MapEditorSaveData { FloorMaterial = MapMaterials.Planks.ID, SkyboxMaterial = MapSkies.Night.ID };
        // The last spawner names its craft by Name, so the craft must be saved under that name for
        // the spawner to find it.
        map.InteractableObjectsSaveDatas =
            [Placed(Blocks.BrickWall, 12f), Placed(MapSpawners.Prop, 4f, Breakables.Crate.ID), Placed(MapSpawners.Craft, -8f, Name)];
        return map;
    }

    public static string Craft(Mutator mutator)
    {
        // The list holds functions, and only the one drawn is called. The draw comes from the
        // mutator, so the seed settles it too.
        CraftPlan plan = mutator.Any([BuiltInCrafts.Buggy, BuiltInCrafts.Hovercraft, BuiltInCrafts.Lumberjack, BuiltInCrafts.Skyhopper])();
        return CraftJson.Write(plan.ToRecord() with { SaveName = Name });
    }

    /// <summary>
    /// The id is the number plus one in 32 hexadecimal digits, so each file has its own: 0 ends in
    /// 01 and 15 in 10.
    /// </summary>
    public static string Stickman(int number) => StickmenContent.EntryText($"{number + 1:x32}", Name);

    private static InteractableObjectSaveData Placed(ResourceEntity kind, float x, string? content = null) => new()
    {
        ResourceID = kind.ID,
        Position = new Vector3(x, 0.2f, -20f),
        Rotation = Quaternion.Identity,
        Scale = Vector3.One,
        AdditionalData = content,
    };
}
