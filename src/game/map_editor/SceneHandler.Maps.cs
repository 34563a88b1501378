/*
 * Collects and restores the parts of a save that belong to the map editor: primitives with their
 * paints, the floor and the sky. On loading, LoadPrimitives walks the records and LoadPrimitive
 * checks, builds and paints each one, while LoadTerrainAndSky gives floor and sky to the editor,
 * or else to the play context. Every saved ID is looked up first, and an unknown one costs only
 * its own primitive or material. Work is spread over frames and awaits, so the code asks again
 * whether it may go on, or whether an object still lives, before it changes the scene.
 */
namespace CodeBase.Infrastructure.Services;

using System.Text.Json;
using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;

public sealed partial class SceneHandler
{
    /// <summary>However large a save is, the game goes on drawing while it loads.</summary>
    private const int RestoredPerFrame = 50;

    /// <summary>False for a record that is no save at all, or of whose contents the game knows nothing.</summary>
    public bool CanRestore(LocationSaveData save)
    {
        List<string?> ids =
        [
            .. save.InteractableObjectsSaveDatas.Select(saved => saved.ResourceID),
            .. save.PrimitivesSaveData.Select(saved => saved.ResourceID),
        ];
        // One known ID is enough: a save with nine unknown IDs and one known passes, and a map
        // with no objects passes too, provided that it names its location.
        return !string.IsNullOrEmpty(save.LocationResourceID) && (ids.Count == 0 || ids.Exists(_staticDataService.HasEntity));
    }

    public async Task<List<Material>> GetMaterialsByTag(ResourceTag resourceTag)
    {
        List<Material> materials = [];
        foreach (ResourceEntity descriptor in _staticDataService.GetEntitiesByTag(resourceTag))
        {
            // Materials that load as null are left out, so the list can be shorter than the tag's
            // list of entities.
            if (await LoadMaterial(descriptor, descriptor.ID) is { } material)
                materials.Add(material);
        }

        return materials;
    }

    private static List<PrimitiveSaveData> GetPrimitivesSaveData() =>
        Scene.FindAll<PrimitiveInteractable>().ConvertAll(PrimitivesCreationHelper.ConstructSaveData);

    private static MapEditorSaveData GetMapEditorSaveData()
    {
        // In a scene without an editor both IDs stay null, which LoadMaterial later reads as
        // nothing chosen.
        MapEditorController? editor = Scene.Find<MapEditorController>();
        return new MapEditorSaveData
        {
            FloorMaterial = editor?.GetToolByType<MapEditorFloorTool>()?.CurrentMaterialEntityID,
            SkyboxMaterial = editor?.GetToolByType<MapEditorSkyboxTool>()?.CurrentMaterialEntityID,
        };
    }

    private static PrimitiveParams? TryLoadParams(PrimitiveSaveData saved)
    {
        try
        {
            PrimitiveParams? parameters = PrimitivesCreationHelper.LoadParams(saved);
            // One test covers all three axes, since a NaN or infinite component makes the squared
            // length so too. A finite but huge component, such as 1e20, also overflows when
            // squared and gives a zero offset.
            parameters?.RotationOffset = float.IsFinite(saved.RotationOffset.LengthSquared()) ? saved.RotationOffset : Vector3.Zero;
            return parameters;
        }
        catch (JsonException)
        {
            // Null makes LoadPrimitive skip this one record, where the exception would have ended
            // the whole load.
            return null;
        }
    }

    private async Task LoadPrimitives(List<PrimitiveSaveData> primitives)
    {
        int restored = 0;
        var places = new SavedPlaces();
        var paints = _staticDataService.GetEntitiesByTag(ResourceTag.PrimitiveMaterial).OfType<MaterialEntity>().ToDictionary(paint => paint.ID);
        // The condition is asked before each record, so a load that may no longer go on stops
        // between two primitives.
        foreach (PrimitiveSaveData saved in primitives.TakeWhile(_ => CanGoOnRestoring))
        {
            await LoadPrimitive(saved, places, paints);
            // Skipped records count as well: with 120 records the loop pauses after the 50th and
            // the 100th.
            if (++restored % RestoredPerFrame == 0)
                await Wait.NextFrame;
        }
    }

    private async Task LoadPrimitive(PrimitiveSaveData saved, SavedPlaces places, Dictionary<string, MaterialEntity> paints)
    {
        // The tests run from left to right, so a record with an unknown ID never reaches TryTake,
        // while one with unreadable parameters has already been through it.
        if (Find<PrimitiveEntity>(saved.ResourceID) is not { } descriptor || !places.TryTake(saved.Position, saved.Rotation)
            || TryLoadParams(saved) is not { } parameters)
        {
            Log.Warning($"{LogPrefix}SKIP (unreadable primitive): ID='{saved.ResourceID}'");
            return;
        }

        // InstantiatePrimitive adds the spawn offset again. With a saved height of 3 and an offset
        // of 0.5, 2.5 is passed on and the shape stands at 3.
        Vector3 position = saved.Position - descriptor.SpawnOffset;
        PrimitiveInteractable primitive = await _entityFactory.InstantiatePrimitive(
            descriptor, parameters, position, saved.Rotation.Normalized);
        primitive.SceneObject.Tag = LoadedFromSaveTag;
        // Surplus IDs are dropped: of five saved materials, a mesh with two slots uses the first
        // two.
        foreach ((int slot, string id) in saved.Materials.Take(primitive.Renderer.Materials.Length).Index())
        {
            // The primitive may be destroyed during the load, so it is tested after the await and
            // not before.
            if (await LoadMaterial(paints.GetValueOrDefault(id), id) is { } material && primitive.IsAlive())
                primitive.SetMaterial(slot, material, id);
        }
    }

    private async Task LoadTerrainAndSky(MapEditorSaveData? saved)
    {
        MaterialEntity? floor = Find<MaterialEntity>(saved?.FloorMaterial);
        SkyboxMaterialEntity? sky = Find<SkyboxMaterialEntity>(saved?.SkyboxMaterial);
        Material? floorMaterial = await LoadMaterial(floor, saved?.FloorMaterial);
        Material? skyMaterial = await LoadMaterial(sky, saved?.SkyboxMaterial);
        // Both loads are finished by now and nothing has been changed yet, so stopping here leaves
        // the scene as it was.
        if (!CanGoOnRestoring)
            return;

        if (Scene.Find<MapEditorController>() is { } editor)
        {
            // The defaults are laid first, and awaited, so that a missing material leaves the
            // default rather than whatever lay there before, and a saved one is not overwritten by
            // a late default.
            await editor.ResetFloorAndSky();
            // LoadMaterial gives a material only for a descriptor that was found, so floor cannot
            // be null here; the same holds for sky below.
            if (floorMaterial is not null)
                editor.GetToolByType<MapEditorFloorTool>()!.SetMaterial(floorMaterial, floor!.ID);
            if (skyMaterial is not null)
                editor.GetToolByType<MapEditorSkyboxTool>()!.SetSkybox(skyMaterial, sky!.ID, sky.Color, sky.Intensity);
        }
        else if (Scene.Find<MapEditorPlaymodeContext>() is { } context)
        {
            if (floorMaterial is not null)
                context.Floor.Material = floorMaterial;
            if (skyMaterial is not null)
                MapSky.Apply(skyMaterial, context.DirectionalLight, sky!.Color, sky.Intensity);
        }
    }

    /// <summary>None for an id that the game does not know; an empty one only means that nothing was chosen.</summary>
    private async Task<Material?> LoadMaterial(ResourceEntity? descriptor, string? id)
    {
        if (descriptor is not null)
            return await _assetProvider.Load<Material>(descriptor.PrefabReference);

        if (!string.IsNullOrEmpty(id))
            Log.Warning($"{LogPrefix}Unknown material '{id}': the default is kept.");
        return null;
    }

    /// <summary>
    /// Null also for a known ID whose entity is of another type, so a floor's ID saved as a sky is
    /// treated as unknown.
    /// </summary>
    private T? Find<T>(string? id) where T : ResourceEntity =>
        _staticDataService.HasEntity(id) ? _staticDataService.GetEntityById(id) as T : null;
}
