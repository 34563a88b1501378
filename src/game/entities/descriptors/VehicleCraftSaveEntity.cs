namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A craft that ships with the game.</summary>
public sealed class VehicleCraftSaveEntity : ShippedSaveEntity
{
    public AssetReference IconTexture { get; init; }

    public string FullBaseDirectoryPath => "Assets/_Tarnwick2/GameAssets/Entities/VehicleCrafts/" + BaseDirectoryPath;
}
