namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A stickman that ships with the game.</summary>
public sealed class StickmanSaveEntity : ShippedSaveEntity
{
    private StickmanSave? _save;

    public AssetReference FaceTexture { get; init; }

    public string FullBaseDirectoryPath => "Assets/_Tarnwick2/GameAssets/Entities/Stickmans/" + BaseDirectoryPath;

    /// <summary>The stickman as the catalogue and the factory take it, or none after a logged error.</summary>
    public StickmanSave? GetOrLoadSave()
    {
        if (!Entry.IsSet || !FaceTexture.IsSet)
            Log.Error($"StickmanEntity '{AssetName}' has no asset references assigned!");
        else if ((_save ??= StickmanSave.LoadFromResources(Entry, FaceTexture).Save) is null)
            Log.Error($"Failed to load StickmanSave from asset references for entity '{AssetName}'!");

        return _save;
    }
}
