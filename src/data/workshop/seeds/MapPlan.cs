/*
 * Collects primitives and spawners for a custom map, then gives them out in two forms. SeedMaps
 * supplies the plans, and SeedCatalogue uses both forms: ToRecord for the save file that is
 * installed, and BuildModel for a scene to photograph from Views. Both read the same list of
 * primitives, so finish adding before calling either.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

/// <summary>A custom map put together in code, of the same primitives that a player has in the map editor.</summary>
internal sealed class MapPlan(string name, MaterialEntity floor, SkyboxMaterialEntity sky, params Pose[] views)
{
    /// <summary>
    /// Used for pictures only. The saved map stores just the floor's material.
    /// </summary>
    private const float PicturedFloorWidth = 1600f;

    /// <summary>
    /// Kept in the order of adding, which is also their order in the save and in the model. Kind
    /// matters only to the save; the model is made from the measures alone.
    /// </summary>
    private readonly List<(PrimitiveEntity Kind, PrimitiveParams Measures, MaterialEntity Paint, Pose Pose)> _primitives = [];

    public string Name => name;

    /// <summary>Where its pictures are taken from.</summary>
    public IReadOnlyList<Pose> Views => views;

    /// <summary>
    /// Written to the save, but left out of BuildModel, so what they spawn is not in the pictures.
    /// </summary>
    public List<InteractableObjectSaveData> Spawners { get; } = [];

    /// <param name="foot">The middle of the primitive's underside.</param>
    public void Add(PrimitiveEntity kind, PrimitiveParams measures, MaterialEntity paint, Vector3 foot, float yaw = 0f) =>
        _primitives.Add((kind, measures, paint, new Pose(foot, Quaternion.FromAngles(0f, yaw, 0f))));

    /// <summary>
    /// Size is width, height and depth along X, Y and Z. The foot is under the middle, so a box 4
    /// high with its foot at height 0 reaches from 0 to 4.
    /// </summary>
    public void Box(Vector3 size, MaterialEntity paint, Vector3 foot, float yaw = 0f) =>
        Add(MapShapes.Box, new BoxParams { Width = size.X, Height = size.Y, Depth = size.Z }, paint, foot, yaw);

    public void Cylinder(float radius, float height, MaterialEntity paint, Vector3 foot) =>
        Add(MapShapes.Cylinder, new CylinderParams { Radius = radius, Height = height }, paint, foot);

    public void Cone(float radius, float height, MaterialEntity paint, Vector3 foot) =>
        Add(MapShapes.Cone, new ConeParams { Radius = radius, Height = height }, paint, foot);

    /// <summary>
    /// A save needs one material ID for each submesh. The mesh is therefore built here just to
    /// count them, and the single paint is repeated: three submeshes give the same ID three times.
    /// Scale stays at one because the size is in the measures. The record holds the Spawners list
    /// itself, not a copy, so later changes to it show in the record.
    /// </summary>
    public LocationSaveData ToRecord() => new()
    {
        LocationResourceID = MapScenes.Editor.ID,
        SaveName = name,
        MapEditorSaveData = new MapEditorSaveData { FloorMaterial = floor.ID, SkyboxMaterial = sky.ID },
        InteractableObjectsSaveDatas = Spawners,
        PrimitivesSaveData = _primitives.ConvertAll(primitive => new PrimitiveSaveData
        {
            ResourceID = primitive.Kind.ID,
            Position = primitive.Pose.Position,
            Rotation = primitive.Pose.Rotation,
            Scale = Vector3.One,
            ParamsType = primitive.Measures.Type,
            ParamsJson = FlatJson.Write(primitive.Measures),
            Materials = [.. PrimitivesCreationHelper.CreatePrimitiveMesh(primitive.Measures)!.Submeshes.Select(_ => primitive.Paint.ID)],
        }),
    };

    /// <summary>The map as it looks, to take a picture of.</summary>
    public SceneObject BuildModel()
    {
        var root = new SceneObject(name);
        // The floor casts no shadows, as nothing lies beneath it to receive them.
        Shapes.Sheet(PicturedFloorWidth, PicturedFloorWidth).Paint(Color.White, MapMaterials.Of(floor))
            .AddAsChild(root, "Floor").CastsShadows = false;
        // Uses the same helper class as the save does for its meshes, so the picture matches what
        // the measures describe.
        foreach ((_, PrimitiveParams measures, MaterialEntity paint, Pose pose) in _primitives)
            PrimitivesCreationHelper.CreatePrimitive(measures, MapMaterials.Of(paint), pose).Transform.SetParent(root.Transform);

        // The sun takes its colour and strength from the sky, but its angles are fixed for all
        // maps.
        root.AddChild("Sun", localRotation: Quaternion.FromAngles(42f, -52f, 0f))
            .Add(new Light { Kind = LightKind.Sun, Color = sky.Color, Intensity = sky.Intensity });
        // The sky's address must lead to a SkyMaterial; another kind of material fails at the
        // cast.
        root.Add(new Atmosphere { Sky = (SkyMaterial)Assets.ByAddress.Load<Material>(sky.PrefabReference.Address!)! });
        return root;
    }
}
