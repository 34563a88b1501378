/*
 * Reads a save from a folder, a zip or the game's assets. Each LoadFrom method builds a
 * StickmanSave that knows its source and hands it to TryLoad, which reads the entry, then the
 * face, then checks the id, and turns the exceptions that IsUnreadable accepts into a result
 * without a save. ReadFile hides the difference between folder and archive. A save from Resources
 * has no files and gets its face only through LoadFaceTextureAsync.
 */
using System.IO.Compression;
using System.Text.Json;
using Tarnwick.Engine.Rendering;

public sealed partial class StickmanSave
{
    /// <summary>
    /// Looks for the entry file alone; whether the entry and the face can be read shows only in
    /// TryLoad.
    /// </summary>
    public static bool IsValidSaveDirectory(string path) => File.Exists(Path.Combine(path, EntryFileName));

    public static bool IsValidSaveArchiveFile(string path)
    {
        // The comparison is case-sensitive, so "Bob.ZIP" is refused without being opened.
        if (Path.GetExtension(path) != ArchiveExtensionWithDot)
            return false;

        try
        {
            using ZipArchive archive = OpenArchive(path);
            // An entry's Name leaves out its folder, so "Bob/Entry.json" counts here, as it does
            // in ReadFromArchive.
            return archive.Entries.Any(entry => entry.Name == EntryFileName);
        }
        catch (Exception exception) when (IsUnreadable(exception))
        {
            return false;
        }
    }

    /// <summary>
    /// A path that is neither a valid archive nor a folder gives the default result: no save, no
    /// hard failure and nothing logged here.
    /// </summary>
    public static StickmanSaveLoadResult LoadFromPath(string path) =>
        IsValidSaveArchiveFile(path) ? LoadFromArchive(path) : Directory.Exists(path) ? LoadFromDirectory(path) : default;

    public static StickmanSaveLoadResult LoadFromDirectory(string path)
    {
        Log.Info($"Loading stickman save from path: {path}");
        return new StickmanSave(StickmanSaveSource.Directory) { DirectoryPath = path }
            .TryLoad("Failed to load custom character save from directory.");
    }

    public static StickmanSaveLoadResult LoadFromArchive(string path) =>
        new StickmanSave(StickmanSaveSource.Archive) { DirectoryPath = Path.GetDirectoryName(path)!, FilePath = path }
            .TryLoad("Failed to load custom character save from archive.");

    /// <summary>Reads the entry; the face is loaded when it is first wanted.</summary>
    public static StickmanSaveLoadResult LoadFromResources(AssetReference entry, AssetReference face) => entry.IsSet && face.IsSet
        ? new StickmanSave(StickmanSaveSource.Resources) { EntryAssetReference = entry, FaceTextureAssetReference = face }
            .TryLoad("Failed to load stickman save from Resources.")
        : default;

    /// <summary>
    /// Each successful call replaces Entry, so changes made to the old entry in memory are lost.
    /// </summary>
    public StickmanSaveEntry LoadEntry() => Entry = StickmanSaveEntry.FromJsonText(Source == StickmanSaveSource.Resources
        ? Assets.ByAddress.Load<string>(EntryAssetReference.Address!)
            ?? throw new InvalidDataException($"Failed to load Entry from AssetReference: {EntryAssetReference.Address}")
        : BoundedFile.DecodeJson(ReadFile(EntryFileName), BoundedFile.MostRecordBytes));

    public Texture LoadFaceTexture() => FaceTexture = Source == StickmanSaveSource.Resources
        ? throw new InvalidOperationException(
            "LoadFaceTexture should not be called for Resources source. Use GetOrLoadFaceTextureAsync instead.")
        : TextureUtility.Load(ReadFile(FaceTextureFileName), FaceName)
            ?? throw new InvalidDataException($"{FaceTextureFileName} is not a picture.");

    /// <summary>
    /// Only Resources really waits; a folder or a zip is read before the task is returned. A Memory
    /// save cannot be loaded this way, since ReadFile throws for it.
    /// </summary>
    public async Task<Texture> LoadFaceTextureAsync() =>
        Source == StickmanSaveSource.Resources ? FaceTexture = await FaceTextureAssetReference.LoadAsync<Texture>() : LoadFaceTexture();

    private static ZipArchive OpenArchive(string path) => BoundedFile.OpenArchive(File.OpenRead(path));

    /// <summary>
    /// Separates a bad save from other errors: an exception that is not accepted here passes
    /// through TryLoad and IsValidSaveArchiveFile to the caller.
    /// </summary>
    private static bool IsUnreadable(Exception exception) =>
        exception.IsDiskTrouble() || exception is InvalidDataException or JsonException or NotSupportedException;

    private StickmanSaveLoadResult TryLoad(string failure)
    {
        try
        {
            LoadEntry();
            if (Source != StickmanSaveSource.Resources)
                LoadFaceTexture();
            // Refuses an empty GUID and one without hyphens, so GetId does not throw on a freshly
            // loaded entry.
            if (!Entry.HasUsableId)
                throw new InvalidDataException($"{EntryFileName} has no usable id.");
            return new StickmanSaveLoadResult(this);
        }
        catch (Exception exception) when (IsUnreadable(exception))
        {
            Log.Error($"{failure} Exception: {exception.Message}");
            // Hard only for a folder that lacks a file, which StickmanDatabase then moves aside.
            // Bad JSON, a bad picture or any trouble with a zip is a soft failure.
            bool isMissing = exception is FileNotFoundException or DirectoryNotFoundException;
            return new StickmanSaveLoadResult(null, IsHardFail: isMissing && Source == StickmanSaveSource.Directory);
        }
    }

    private byte[] ReadFile(string name) => Source switch
    {
        StickmanSaveSource.Directory => BoundedFile.ReadBytes(PathOf(name)),
        StickmanSaveSource.Archive => ReadFromArchive(name),
        _ => throw new InvalidOperationException($"A save from {Source} has no files."),
    };

    /// <summary>A file is found by its name alone, in whichever folder of the archive it lies.</summary>
    private byte[] ReadFromArchive(string name)
    {
        using ZipArchive archive = OpenArchive(FilePath);
        // If two folders of the archive hold the name, the first in the archive's order is taken.
        if (archive.Entries.FirstOrDefault(entry => entry.Name == name) is not { } found)
            throw new InvalidDataException($"The archive has no {name}.");

        using Stream stream = found.Open();
        return StreamUtility.ToArray(stream, (int)found.Length);
    }
}
