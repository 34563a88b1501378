/*
 * Gives a craft on disk and a craft shipped as an asset the same members for name, content and
 * icon. A file craft is built from its path and its content stays unread until GetSaveData,
 * whereas LoadFromResources parses the text at once and keeps the result for GetSaveData to
 * return. Icons are built in steps, from preview or asset to texture to sprite, and the instance
 * holds on to the last two.
 */
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;

public enum VehicleCraftSaveSource { None, File, Resources }

/// <summary>One craft that can be listed, pictured, spawned or shared: a file on disk, or one that ships with the game.</summary>
public sealed class VehicleCraftSaveFile : IResource
{
    public const string PreviewFileName = "Preview.png";
    public const string DefaultIconPath = "StaticData/VehicleBuilding/DefaultVehicleCraftIcon";

    private VehicleCraftSaveData? _cachedSaveData;

    /// <summary>
    /// Leaves Source at None with no path and no cached data, so GetSaveData throws an IOException
    /// on such an instance. LoadFromResources starts from here and fills the rest in its
    /// initialiser.
    /// </summary>
    public VehicleCraftSaveFile()
    {
    }

    public VehicleCraftSaveFile(FileInfo saveFile, string saveName)
    {
        (Source, SaveFile, SaveName) = (VehicleCraftSaveSource.File, saveFile, saveName);
        // Existence is tested once, here. A preview written afterwards is picked up only by a new
        // instance for the same file.
        PreviewFile = new FileInfo(Path.Combine(saveFile.DirectoryName!, PreviewFileName)) is { Exists: true } preview ? preview : null;
    }

    public VehicleCraftSaveSource Source { get; private init; }

    public FileInfo? SaveFile { get; }

    public FileInfo? PreviewFile { get; }

    public string SaveName { get; set; } = "";

    public string? SaveFilePath => SaveFile?.FullName;

    public DirectoryInfo? Directory => SaveFile?.Directory;

    public AssetReference EntryAssetReference { get; private init; }

    public AssetReference IconTextureAssetReference { get; private init; }

    public Texture? IconTexture { get; private set; }

    public Sprite? Icon { get; private set; }

    /// <summary>The installed mod that the craft was found in.</summary>
    public Mod? Mod { get; set; }

    public bool IsModioMod => Mod is not null;

    public string Name => SaveName;

    public string Description => "Vehicle Craft Save File";

    public static VehicleCraftSaveFile? LoadFromResources(AssetReference entryAssetReference, AssetReference iconTextureAssetReference)
    {
        if (!entryAssetReference.IsSet || !iconTextureAssetReference.IsSet)
        {
            Log.Error("VehicleCraftSaveFile.LoadFromResources: AssetReferences are null!");
            return null;
        }

        try
        {
            if (Assets.ByAddress.Load<string>(entryAssetReference.Address!) is not { } text)
            {
                Log.Error($"Failed to load Entry from AssetReference: {entryAssetReference.Address}");
                return null;
            }

            // Parsing stays inside the try, so damaged text ends as a logged error and a null
            // result, not as an exception for the caller.
            VehicleCraftSaveData craft = CraftJson.Read(text);
            return new VehicleCraftSaveFile
            {
                Source = VehicleCraftSaveSource.Resources,
                EntryAssetReference = entryAssetReference,
                IconTextureAssetReference = iconTextureAssetReference,
                SaveName = craft.SaveName ?? "",
                _cachedSaveData = craft,
            };
        }
        catch (Exception exception)
        {
            Log.Error($"Failed to load VehicleCraftSaveFile from Resources. Exception: {exception}");
            return null;
        }
    }

    /// <summary>Reads a file afresh each time, and throws when it is gone or damaged.</summary>
    public VehicleCraftSaveData GetSaveData() =>
        _cachedSaveData ?? CraftJson.ReadFile(SaveFilePath ?? throw new IOException("The craft has no file."));

    /// <summary>
    /// Loads again on each call and replaces IconTexture, but does not rebuild an Icon that was
    /// already made. A file craft whose preview is absent or yields no texture gets the default
    /// icon.
    /// </summary>
    public async Task<Texture?> LoadIconTextureAsync()
    {
        IconTexture = Source == VehicleCraftSaveSource.Resources
            ? await IconTextureAssetReference.LoadAsync<Texture>()
            : ReadPreview() ?? Assets.ByPath.Load<Texture>(DefaultIconPath);
        IconTexture?.AssetName = "Icon";
        return IconTexture;
    }

    public async Task<Texture?> GetOrLoadIconTextureAsync() => IconTexture ?? await LoadIconTextureAsync();

    /// <summary>
    /// A null texture leaves Icon null, so the next call tries again instead of remembering the
    /// failure.
    /// </summary>
    public async Task<Sprite?> LoadIcon() => Icon ??= await GetOrLoadIconTextureAsync() is { } texture ? Sprite.From(texture) : null;

    /// <summary>A file that is listed anew is the same craft.</summary>
    public override bool Equals(object? other) =>
        ReferenceEquals(this, other) || (SaveFilePath is { } path && path == (other as VehicleCraftSaveFile)?.SaveFilePath);

    /// <summary>
    /// Hashes the path ordinally to agree with Equals. Crafts without a path fall back to identity,
    /// so two loads of one shipped craft count as different.
    /// </summary>
    public override int GetHashCode() => SaveFilePath?.GetHashCode(StringComparison.Ordinal) ?? base.GetHashCode();

    /// <summary>Deletes the craft's folder.</summary>
    public void Clear()
    {
        // For a file craft the whole folder goes, preview included. With Source None there is no
        // Directory, and nothing happens.
        if (Source == VehicleCraftSaveSource.Resources)
            Log.Warning("Cannot clear a VehicleCraftSaveFile loaded from Resources!");
        else
            Directory?.Delete(recursive: true);
    }

    private Texture? ReadPreview() => PreviewFile is null ? null : Texture.TryRead(PreviewFile.FullName);
}
