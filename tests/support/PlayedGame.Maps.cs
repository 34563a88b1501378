namespace Tarnwick.Testing;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Maps;

public sealed partial class PlayedGame
{
    /// <summary>The record of a map as the editor writes it, for a test that starts from a finished one.</summary>
    public static LocationSaveData MapOf(string name, params IEnumerable<PrimitiveSaveData> shapes) =>
        new() { SaveName = name, LocationResourceID = MapScenes.Editor.ID, PrimitivesSaveData = [.. shapes] };

    /// <summary>One shape of such a map, with its default measures unless others are given.</summary>
    public static PrimitiveSaveData ShapeOf(
        PrimitiveEntity kind, Vector3 position, PrimitiveParams? measures = null, MaterialEntity? paint = null)
    {
        const int MostSides = 6;

        measures ??= PrimitivesCreationHelper.CreateParams(kind.PrimitiveName)!;
        return new PrimitiveSaveData
        {
            ResourceID = kind.ID,
            Position = position,
            Rotation = Quaternion.Identity,
            Scale = Vector3.One,
            ParamsType = measures.Type,
            ParamsJson = FlatJson.Write(measures),
            Materials = [.. Enumerable.Repeat(paint?.ID ?? "", MostSides)],
        };
    }

    /// <summary>Puts the map among the player's own.</summary>
    public LocationSaveFile Keep(LocationSaveData map) => Service<FileManagementService>().CreateLocationSaveFile(map, isMapEditor: true);

    /// <summary>Starts the map as its card in the menu does, and waits until it stands.</summary>
    public void PlayMap(LocationSaveData map)
    {
        Enter(MapScenes.Playmode, map);
        RunUntil(() => !Service<SceneHandler>().IsRestoring, seconds: 60f);
    }
}
