/*
 * Builds the markers that stand on a map where something will spawn. Each static property passes a
 * spawner component type, its texts, a colour and an emblem to Entry, which makes the descriptor
 * and gives the catalogue a function that calls Build. Build assembles the scene objects: a root
 * with the spawner, a marker child with collider, model and picture, and a spawn point. Pad and
 * the emblem methods only compose shapes, modelled with the ground at height 0 and the front
 * towards positive Z. The start marker reuses the pad but gets no spawner and no collider.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sandbox;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The markers of a map: a pad that points the way its entity will face, an emblem of its kind, and a picture above.</summary>
public static class MapSpawners
{
    private const float PadHeight = 0.12f;
    private const float PictureHeight = 1.65f;
    private const float PictureScale = 1.5f;

    public static SpawnerEntity Character { get; } = Entry<MapEditorCharactersSpawner>(
        "a271b1aa4cce4a99b72856b1cf737e5b", SpawnerType.Character, "Characters", "Someone who appears here when the map is played.", Orange,
            Figure);

    public static SpawnerEntity Vehicle { get; } = Entry<MapEditorVehicleSpawner>(
        "74b4b8ffc7af4d2c81c78b0cddf6f78c", SpawnerType.Vehicle, "Vehicles", "A ride that waits here when the map is played.", Blue, Car);

    public static SpawnerEntity Weapon { get; } = Entry<MapEditorWeaponsSpawner>(
        "8b501b7f2c284496b2f9b8bb34ca5745", SpawnerType.Weapon, "Weapons", "A weapon that lies here when the map is played.", Red, Pistol);

    public static SpawnerEntity Prop { get; } = Entry<MapEditorPropSpawner>(
        "5b95c36acea849869d62f171edab9b64", SpawnerType.Prop, "Loose props", "Something to throw or blow up, whole again at every play.",
            Green, Crate);

    public static SpawnerEntity Stickman { get; } = Entry<MapEditorStickmanSpawner>(
        "370565c5fefa4840863f3c5e72f618c8", SpawnerType.Stickman, "Stickmen", "A stickman who appears here.", Purple, Figure);

    public static SpawnerEntity Craft { get; } = Entry<MapEditorVehicleCraftSpawner>(
        "3e0c8cde9c8041378f4aa5acc82f864c", SpawnerType.VehicleCraft, "Crafts", "A craft that waits here when the map is played.", Teal,
            Car);

    public static IReadOnlyList<SpawnerEntity> All => [Character, Vehicle, Weapon, Prop, Stickman, Craft];

    /// <summary>Where the player will start. It is only drawn.</summary>
    internal static SceneObject AddStartMarker(SceneObject parent)
    {
        // The pole runs from the ground to 1.7. The cloth is 0.03 thick, so its face lies at Z
        // -0.015, and the letters at -0.02 stand just clear of it instead of sinking in.
        Shape flag = Cylinder(0.025f, 1.7f).At(0f, 0.85f, 0f).Metal(Silver) + Box(0.8f, 0.34f, 0.03f).At(0.42f, 1.5f, 0f).Matte(Yellow)
                     + Lettering.Upright("START", 0.16f).At(0.42f, 1.5f, -0.02f).Matte(Charcoal);
        // The flag is moved off the centre, yet its foot stays on the pad: it is about 0.47 from
        // the middle, and the pad's radius is 0.6.
        return (Pad(Yellow) + flag.At(0.42f, 0f, -0.2f)).AddAsChild(parent, "Start marker").SceneObject;
    }

    internal static PictureBoard AddPicture(SceneObject parent)
    {
        // The picture is a child of the given parent and so moves with it. Its height and scale
        // are relative to that parent.
        MeshVisual board = ToolLooks.AddIcon(parent);
        (board.Transform.LocalPosition, board.Transform.LocalScale) = (Vector3.Up * PictureHeight, new Vector3(PictureScale));
        return board.SceneObject.Add(new PictureBoard { _board = board });
    }

    /// <summary>
    /// The component type and the SpawnerType are given separately, and the compiler does not
    /// compare them, so a new marker must name a matching pair.
    /// </summary>
    private static SpawnerEntity Entry<T>(string id, SpawnerType type, string name, string description, Color color, Func<Shape> emblem)
        where T : MapEditorSpawner, new()
    {
        var descriptor = new SpawnerEntity
        {
            ID = id,
            Name = name,
            Description = description,
            SpawnerType = type,
            ResourceTags = [ResourceTag.Spawners],

            // These two come with a saved stickman or craft, which is picked among the characters or the vehicles.
            ResourceState = type is SpawnerType.Stickman or SpawnerType.VehicleCraft ? ResourceState.Hidden : ResourceState.Unlocked,
        };
        bool isVehicle = type is SpawnerType.Vehicle or SpawnerType.VehicleCraft;
        // Everything is created inside the function, so each build gets its own spawner component
        // and shape. The emblem is lifted by PadHeight to rest on top of the pad rather than
        // inside it.
        return Catalogue.Entry(descriptor, () => Build(
            new T(), name,
            (isVehicle ? Pad(color, width: 2.2f, length: 4.8f) : Pad(color)) + emblem().At(0f, PadHeight, 0f).Gloss(color.Lighter())));
    }

    private static SceneObject Build(MapEditorSpawner spawner, string name, Shape shape)
    {
        var root = new SceneObject($"{name} spawner");
        SceneObject marker = spawner._visualContainer = root.AddChild("Marker");
        marker.Layer = Layers.PhysicalObject;
        // The box encloses pad, arrow and emblem together. The picture is added later and is no
        // part of these bounds.
        marker.Add(new BoxCollider { Center = shape.Bounds.Center, Size = shape.Bounds.Size });
        root.Add<MeshRenderersContainer>().Add(shape.AddAsChild(marker, "Model"));
        spawner._icon = AddPicture(marker);
        spawner._spawnPoint = root.AddChild("Spawn point").Transform;
        // The spawner joins the root last, when its marker, icon and spawn point are set and the
        // renderers container is in place. FindContainers follows at once, so keep additions to
        // the tree above this line.
        root.Add(spawner).FindContainers();
        return root;
    }

    /// <summary>As large as what will stand there, with an arrow in front.</summary>
    private static Shape Pad(Color color, float width = 1.2f, float length = 1.2f)
    {
        // The cylinder is centred on its position, so half of PadHeight sets its underside on the
        // ground. The glowing ring lies at the height of its top.
        Shape disc = Cylinder(0.5f, PadHeight).At(0f, PadHeight / 2f, 0f).Gloss(Charcoal)
            + Torus(0.43f, 0.03f, sides: 32).At(0f, PadHeight, 0f).Glow(color);
        Shape arrow = ExtrudeY([(0f, 0.4f), (0.26f, 0.04f), (0f, 0.12f), (-0.26f, 0.04f)], 0.05f, bevel: 0f).Glow(color);
        // Only the disc is stretched; its diameter is 1, so width and length become its real size.
        // The arrow keeps its proportions and moves to the front rim: with a length of 4.8 it
        // starts from Z 2.4 and its tip reaches 2.8.
        return disc.Scale(width, 1f, length) + arrow.At(0f, 0.04f, length / 2f);
    }

    private static Shape Figure() =>
        Sphere(0.12f).At(0f, 0.82f, 0f) + Capsule(0.13f, 0.42f).At(0f, 0.5f, 0f) + Capsule(0.06f, 0.4f).At(0.08f, 0.2f, 0f).MirrorX()
        + Capsule(0.045f, 0.34f).Rotate(0f, 0f, 18f).At(0.19f, 0.48f, 0f).MirrorX();

    /// <summary>
    /// MirrorX and MirrorZ act on the wheel alone and turn one into four, while Scale covers the
    /// whole bracket. The body thus becomes 1.05 wide and 2 long, which fits the larger vehicle
    /// pad.
    /// </summary>
    private static Shape Car() =>
        (Box(0.42f, 0.16f, 0.8f).At(0f, 0.17f, 0f) + Box(0.38f, 0.16f, 0.42f).Taper(0.85f, 0.7f).At(0f, 0.32f, -0.05f)
            + Cylinder(0.1f, 0.08f).AlongX().At(0.21f, 0.1f, 0.25f).MirrorX().MirrorZ()).Scale(2.5f);

    /// <summary>
    /// The barrel lies along Z, so the pistol points the same way as the pad's arrow.
    /// </summary>
    private static Shape Pistol() =>
        Box(0.12f, 0.16f, 0.66f).At(0f, 0.5f, 0.04f) + Box(0.11f, 0.4f, 0.17f).Rotate(15f, 0f, 0f).At(0f, 0.26f, -0.2f)
        + Torus(0.08f, 0.018f).AlongX().At(0f, 0.38f, -0.03f);

    /// <summary>
    /// Row sets two slabs 0.43 apart, as base and lid. They are 0.52 wide around a box of 0.46, and
    /// the mirrored corner posts end flush with them at 0.26.
    /// </summary>
    private static Shape Crate() =>
        Box(0.46f, 0.46f, 0.46f).At(0f, 0.25f, 0f) + Box(0.52f, 0.07f, 0.52f).At(0f, 0.04f, 0f).Row(2, 0f, 0.43f, 0f)
        + Box(0.07f, 0.46f, 0.07f).At(0.225f, 0.25f, 0.225f).MirrorX().MirrorZ();
}
