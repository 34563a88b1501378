/*
 * Keeps uploads under mods, one folder named by id with the listing, the zip and perhaps a logo,
 * and player records under players, one JSON file each. Add fills a staging folder and then moves
 * it to its final name, and UploadIds passes over names that are not upload numbers, so ReadMods
 * does not meet a half-made mod. Sizes and ids are settled on the way in, by Pack and NewId.
 */
namespace Tarnwick.Providers.Mods;

using System.IO.Compression;
using Tarnwick.Engine.Rendering;

/// <summary>
/// One game's catalogue on disk: a folder for each mod, and a file for each player. Several games may use it at once, since each
/// writes only its own player's file and a mod's folder appears whole.
/// </summary>
internal sealed class WorkshopFolder(string root)
{
    private const long FirstUploadId = 100_001;
    private const long LastUploadId = 1_000_000_000;
    private const string ListingFile = "mod.json";
    private const string LogoFile = "logo.png";
    private const string ArchiveFile = "files.zip";

    private readonly string _mods = Path.Combine(root, "mods");
    private readonly string _players = Path.Combine(root, "players");

    /// <summary>Zips the folder, and tells the listing the sizes.</summary>
    public static ModListing Pack(ModListing listing, string folder, Stream archive)
    {
        // The call finishes the zip and leaves the stream open, so Length on the next line covers
        // the whole archive.
        ZipFile.CreateFromDirectory(folder, archive);
        return listing with { ArchiveBytes = archive.Length, InstalledBytes = BytesIn(folder) };
    }

    public static long BytesIn(string folder) =>
        new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);

    public List<ModListing> ReadMods() => [.. UploadIds().Select(ReadMod).OfType<ModListing>()];

    /// <summary>
    /// The folder's name decides the id, whatever the file says, and null tags are dropped.
    /// </summary>
    public ModListing? ReadMod(long id) => ModJson.ReadShared<ModListing>(FileOf(id, ListingFile)) is { } listing
        ? listing with { Id = id, Tags = [.. listing.Tags.OfType<string>()] }
        : null;

    public Texture? ReadLogo(long id) => Texture.TryRead(FileOf(id, LogoFile));

    public byte[]? ReadArchive(long id) =>
        File.Exists(FileOf(id, ArchiveFile)) ? BoundedFile.ReadBytes(FileOf(id, ArchiveFile)) : null;

    public List<PlayerRecord> ReadPlayers() =>
        Directory.Exists(_players)
            ? [.. Directory.GetFiles(_players, "*.json").Select(ModJson.ReadShared<PlayerRecord>).OfType<PlayerRecord>()]
            : [];

    public PlayerRecord ReadPlayer(long id) => ModJson.ReadShared<PlayerRecord>(PlayerFile(id)) ?? new PlayerRecord();

    public void WritePlayer(long id, PlayerRecord player)
    {
        Directory.CreateDirectory(_players);
        ModJson.Write(PlayerFile(id), player);
    }

    /// <summary>Gives the mod a new id.</summary>
    public ModListing Add(ModListing listing, ModDraft draft)
    {
        // Staging has to lie on the same volume as its target, since Directory.Move cannot cross
        // volumes.
        string staging = Directory.CreateDirectory(Path.Combine(_mods, $"incoming-{Guid.NewGuid():N}")).FullName;
        try
        {
            // With uploads 100001 and 100004 and a player who once rated 100007, the new id is
            // 100008; with none at all it is 100001.
            listing = listing with { Id = NewId() };
            // The block closes the zip before the move, which Windows refuses while a file inside
            // is open.
            using (FileStream archive = File.Create(Path.Combine(staging, ArchiveFile)))
                listing = Pack(listing, draft.Folder, archive);

            if (draft.LogoPng is { } logo)
                AtomicFile.WriteBytes(Path.Combine(staging, LogoFile), logo);

            ModJson.Write(Path.Combine(staging, ListingFile), listing);
            // Throws if the folder already exists, so when two games pick the same id the later
            // one fails and overwrites nothing.
            Directory.Move(staging, Path.Combine(_mods, $"{listing.Id}"));
            return listing;
        }
        finally
        {
            if (Directory.Exists(staging))
                Directory.Delete(staging, recursive: true);
        }
    }

    private static bool IsUpload(long id) => id is >= FirstUploadId and <= LastUploadId;

    /// <summary>
    /// A name that is no number, such as a staging folder's, becomes 0, which IsUpload rejects.
    /// </summary>
    private IEnumerable<long> UploadIds() => (Directory.Exists(_mods) ? Directory.GetDirectories(_mods) : [])
        .Select(folder => long.TryParse(Path.GetFileName(folder), out long id) ? id : 0L)
        .Where(IsUpload);

    /// <summary>One by which no player knows another mod, not even one that is no longer here.</summary>
    private long NewId() => ReadPlayers()
        .SelectMany(player => player.Downloaded.Concat(player.Subscriptions).Concat(player.Ratings.Keys).Concat(player.Reports.Keys))
        .Where(IsUpload).Concat(UploadIds()).DefaultIfEmpty(FirstUploadId - 1).Max() + 1;

    private string FileOf(long id, string name) => Path.Combine(_mods, $"{id}", name);

    private string PlayerFile(long id) => Path.Combine(_players, $"{id}.json");
}
