namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A craft that ships with the game.</summary>
public sealed class VehicleCraftSaveEntity : ShippedSaveEntity
{
    private VehicleCraftSaveFile? _save;

    public AssetReference IconTexture { get; init; }

    public string FullBaseDirectoryPath => "Assets/_Tarnwick2/GameAssets/Entities/VehicleCrafts/" + BaseDirectoryPath;

    /// <summary>The craft as the catalogue and the factory take it, or none after a logged error.</summary>
    public VehicleCraftSaveFile? GetOrLoadSave()
    {
        if (!Entry.IsSet || !IconTexture.IsSet)
            Log.Error($"VehicleCraftSaveEntity '{AssetName}' has no asset references assigned!");
        else if ((_save ??= VehicleCraftSaveFile.LoadFromResources(Entry, IconTexture)) is null)
            Log.Error($"Failed to load VehicleCraftSaveFile from asset references for entity '{AssetName}'!");

        return _save;
    }
}
