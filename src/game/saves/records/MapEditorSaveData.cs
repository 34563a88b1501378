using Tarnwick.Engine.Rendering;

/// <summary>The floor and sky of a custom map.</summary>
public sealed class MapEditorSaveData
{
    public string? FloorMaterial;
    public string? SkyboxMaterial;
    public List<MapEditorSpawnerSaveData> MapEditorSpawnersSaveData = [];
    [NotStored] public Texture? PreviewTexture;
}
