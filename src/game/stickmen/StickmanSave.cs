using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

public enum StickmanSaveSource { None, Memory, Directory, Archive, Resources }

/// <summary>A stickman at rest: an entry and a face, in a folder, in a zip, in the game's own content or in memory.</summary>
public sealed partial class StickmanSave : IResource
{
    public const int LastVersion = 1;
    public const string GuidFormat = "D";
    public const string EntryFileName = "Entry.json";
    public const string FaceTextureFileName = "Face.png";
    public const string ArchiveExtensionWithDot = ".zip";

    private const string FaceName = "Face";

    private StickmanSave(StickmanSaveSource source) => Source = source;

    public StickmanSaveSource Source { get; }

    public StickmanSaveEntry Entry { get; private set; } = new();

    /// <summary>A built-in save has none until it is asked for.</summary>
    public Texture? FaceTexture { get; private set; }

    public Sprite? FaceIcon { get; private set; }

    /// <summary>The save's own folder, or the one that its archive lies in.</summary>
    public string DirectoryPath { get; private set; } = "";

    /// <summary>The archive, for a save that is one.</summary>
    public string FilePath { get; private init; } = "";

    public string EntryFilePath => PathOf(EntryFileName);

    public string FaceTextureFilePath => PathOf(FaceTextureFileName);

    public AssetReference EntryAssetReference { get; private init; }

    public AssetReference FaceTextureAssetReference { get; private init; }

    public bool IsDeleted { get; private set; }

    /// <summary>The installed mod that the save was found in.</summary>
    public Mod? Mod { get; set; }

    public bool IsModioMod => Mod is not null;

    public string Name => Entry.Name;

    public string Description => "Stickman";

    public async Task<Texture> GetOrLoadFaceTextureAsync() => FaceTexture ?? await LoadFaceTextureAsync();

    public async Task<Sprite?> LoadIcon() => FaceIcon ??= Sprite.From(await GetOrLoadFaceTextureAsync());

    /// <summary>Deletes the archive, or the folder with all in it. Other sources have nothing to delete.</summary>
    public void TryDelete()
    {
        if (IsDeleted)
            return;

        if (Source == StickmanSaveSource.Archive)
            File.Delete(FilePath);
        else if (Source == StickmanSaveSource.Directory)
            FileUtility.DeleteDirectoryIfExists(DirectoryPath);
        IsDeleted = true;
    }

    private string PathOf(string fileName) => Source == StickmanSaveSource.Directory ? Path.Combine(DirectoryPath, fileName) : fileName;
}
