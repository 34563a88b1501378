namespace Tarnwick.Providers.Mods;

using Tarnwick.Engine.Rendering;

/// <summary>What a workshop folder offers before anybody has uploaded to it.</summary>
public sealed class ModSeeds : Asset
{
    public const string Path = "Workshop/Seeds";

    public List<TagCategory> Tags { get; init; } = [];

    public List<ModSeed> Mods { get; init; } = [];
}

/// <summary>A mod that comes with the game. Its pictures and its files are made when they are first asked for.</summary>
/// <param name="WriteFiles">Fills an empty folder.</param>
public sealed record ModSeed(ModListing Listing, SeedPicture Picture, Action<string> WriteFiles);

/// <summary>Makes the picture of that number, or nothing past the last.</summary>
public delegate Texture? SeedPicture(int index, PictureSize size);
