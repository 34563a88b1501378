namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A stickman that ships with the game.</summary>
public sealed class StickmanSaveEntity : ShippedSaveEntity
{
    public AssetReference FaceTexture { get; init; }

    public string FullBaseDirectoryPath => "Assets/_Tarnwick2/GameAssets/Entities/Stickmans/" + BaseDirectoryPath;
}
