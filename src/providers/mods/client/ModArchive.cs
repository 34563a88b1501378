namespace Tarnwick.Providers.Mods;

using System.IO.Compression;

/// <summary>Unpacks a stranger's zip.</summary>
internal static class ModArchive
{
    /// <summary>Nothing is written unless every entry stays inside the folder.</summary>
    /// <exception cref="InvalidDataException">The archive is damaged, too large or unsafe.</exception>
    public static void Unpack(Stream zip, string folder)
    {
        using ZipArchive archive = BoundedFile.OpenArchive(zip);
        var files = archive.Entries.Where(entry => !entry.FullName.EndsWith('/')).Select(entry => (entry, PathOf(entry, folder))).ToList();
        Directory.CreateDirectory(folder);
        foreach ((ZipArchiveEntry entry, string path) in files)
        {
            // Only the bytes are taken: neither permissions nor links.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using Stream packed = entry.Open();
            using FileStream file = File.Create(path);
            packed.CopyTo(file);
        }
    }

    private static string PathOf(ZipArchiveEntry entry, string folder)
    {
        string[] parts = entry.FullName.Split('/', '\\');
        return Array.TrueForAll(parts, part => FileNames.IsValid(part))
            ? Path.Combine([folder, .. parts])
            : throw new InvalidDataException($"The entry \"{entry.FullName}\" does not name a file inside the mod.");
    }
}
