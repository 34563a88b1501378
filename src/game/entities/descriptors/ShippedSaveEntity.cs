namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A creation that ships with the game in the form of a player's save, with the figures on its workshop card.</summary>
public abstract class ShippedSaveEntity : ResourceEntity
{
    public string BaseDirectoryPath { get; init; } = "";

    /// <summary>The text of the save.</summary>
    public AssetReference Entry { get; init; }

    public int Stars { get; init; } = 5;

    public int Likes { get; init; } = 1000;

    public int Downloads { get; init; } = 5000;
}
