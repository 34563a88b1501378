namespace CodeBase.Infrastructure.Services;

using System.IO.Compression;

/// <summary>
/// A zip of one save folder, unpacked aside so that it can be checked before it replaces anything. Disposing removes whatever
/// was not moved into place.
/// </summary>
public sealed class SavePackage : IDisposable
{
    private const string WorkplacePrefix = "Import ";
    private const string ReplacedFolder = "Replaced";
    private const string DestinationNote = "Destination.txt";

    private readonly string _root;
    private readonly DirectoryInfo _workplace;

    private SavePackage(string root)
    {
        (_root, _workplace) = (root, new DirectoryInfo(Path.Combine(root, $"{WorkplacePrefix}{Guid.NewGuid():N}")));
        Folder = _workplace.CreateSubdirectory("Unpacked");
    }

    /// <summary>Where the package's files are until <see cref="MoveTo"/>.</summary>
    public DirectoryInfo Folder { get; }

    /// <summary>Puts back any folder below the root that a crash caught half-way through <see cref="MoveTo"/>, and clears up.</summary>
    public static void RecoverFromCrash(string root)
    {
        foreach (string workplace in Directory.Exists(root) ? Directory.GetDirectories(root).Where(IsWorkplace) : [])
        {
            string replaced = Path.Combine(workplace, ReplacedFolder), note = Path.Combine(workplace, DestinationNote);
            string? path = File.Exists(note) ? Path.Combine(root, File.ReadAllText(note)) : null;
            if (PathUtility.TryGetFullPath(path, out path) && FileNames.IsWithin(root, path)
                && Directory.Exists(replaced) && !Path.Exists(path))
                Directory.Move(replaced, path);

            Directory.Delete(workplace, recursive: true);
        }
    }

    /// <summary>Writes the folder's files at the root of a new archive, replacing any file at that path.</summary>
    public static void Pack(DirectoryInfo folder, string zipPath) => AtomicFile.Write(zipPath, stream =>
    {
        using var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true);
        foreach (FileInfo file in folder.GetFiles().Where(file => !AtomicFile.IsDraft(file.Name)))
            archive.CreateEntryFromFile(file.FullName, file.Name);
    });

    /// <param name="zipFile">Of any origin.</param>
    /// <param name="root">See <see cref="Write"/>.</param>
    /// <exception cref="InvalidDataException">The file is not a zip, is too large, or has an entry that points out of it.</exception>
    public static SavePackage Unpack(FileInfo zipFile, string root)
    {
        using ZipArchive archive = BoundedFile.OpenArchive(zipFile.OpenRead());
        Check(archive);

        // A save folder is flat. What lies deeper, such as an archiver's own notes, is no part of it.
        string prefix = RootOf(archive);
        return Write(root, folder =>
        {
            foreach (ZipArchiveEntry entry in archive.Entries.Where(entry => entry.FullName == prefix + entry.Name))
            {
                if (FileNames.IsValid(entry.Name))
                    Extract(entry, Path.Combine(folder, entry.Name));
            }
        });
    }

    /// <summary>A package whose files the caller writes into the given folder.</summary>
    /// <param name="root">Above its destination. It may be a link to another disk, to which no folder could be moved.</param>
    /// <param name="writeFiles">Gets the folder's path.</param>
    public static SavePackage Write(string root, Action<string> writeFiles)
    {
        var package = new SavePackage(root);
        try
        {
            writeFiles(package.Folder.FullName);
            return package;
        }
        catch
        {
            package.Dispose();
            throw;
        }
    }

    /// <summary>Makes the files the folder at that path. A folder that is there already is given up only once they are.</summary>
    public DirectoryInfo MoveTo(string path)
    {
        string replaced = Path.Combine(_workplace.FullName, ReplacedFolder);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (Directory.Exists(path))
        {
            // Two folders cannot change places in one step, and in between there is none at the path.
            AtomicFile.WriteText(Path.Combine(_workplace.FullName, DestinationNote), Path.GetRelativePath(_root, path));
            Directory.Move(path, replaced);
        }

        try
        {
            Directory.Move(Folder.FullName, path);
        }
        catch when (Directory.Exists(replaced))
        {
            Directory.Move(replaced, path);
            throw;
        }

        return new DirectoryInfo(path);
    }

    public void Dispose()
    {
        if (Directory.Exists(_workplace.FullName))
            _workplace.Delete(recursive: true);
    }

    /// <summary>Empty, or the one folder that a file manager puts in front when the player packs the save's folder itself.</summary>
    private static string RootOf(ZipArchive archive) =>
        archive.Entries is [{ FullName: var first }, ..] && archive.Entries.All(entry => entry.FullName.Contains('/'))
            ? first[..(first.IndexOf('/') + 1)]
            : "";

    /// <summary>By its whole name, as a player's own "Import truck" may lie beside it.</summary>
    private static bool IsWorkplace(string folder) =>
        Path.GetFileName(folder).Split(WorkplacePrefix) is ["", var id] && Guid.TryParse(id, out _);

    private static void Check(ZipArchive archive)
    {
        if (archive.Entries.FirstOrDefault(entry => LeavesFolder(entry.FullName)) is { } stray)
            throw new InvalidDataException($"The package has an entry that points outside it: \"{stray.FullName}\".");
    }

    private static bool LeavesFolder(string name) =>
        name.StartsWith('/') || name.StartsWith('\\') || name.Contains(':') || name.Split('/', '\\').Contains("..");

    /// <summary>Only the bytes are taken: the permissions in a stranger's archive could make the save unreadable.</summary>
    private static void Extract(ZipArchiveEntry entry, string path)
    {
        using Stream packed = entry.Open();
        AtomicFile.Write(path, packed.CopyTo);
    }
}
