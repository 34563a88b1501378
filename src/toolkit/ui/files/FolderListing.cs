namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>What the file picker needs to know of the disk.</summary>
internal static class FolderListing
{
    private const int ThumbnailSide = 256;
    private const float BytesPerKilobyte = 1024f;

    public static string Home =>
        Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) is { Length: > 0 } home ? home : Environment.CurrentDirectory;

    /// <summary>The usual folders, as far as this computer has them.</summary>
    public static IEnumerable<(string Name, Sprite Icon, string Path)> Places()
    {
        (string Name, Sprite Icon, string Path)[] places =
        [
            ("Home", Icons.Home, Home),
            ("Desktop", Icons.Monitor, Environment.GetFolderPath(Environment.SpecialFolder.DesktopDirectory)),
            ("Documents", Icons.Document, Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments)),
            ("Pictures", Icons.Picture, Environment.GetFolderPath(Environment.SpecialFolder.MyPictures)),
            ("Downloads", Icons.Download, Path.Combine(Home, "Downloads")),
            ("Game files", Icons.Gamepad, Host.DataFolder),
            ("Computer", Icons.Layers, Path.GetPathRoot(Home) ?? ""),
        ];
        return places.Where(place => Directory.Exists(place.Path)).DistinctBy(place => place.Path);
    }

    /// <summary>Folders first, by name, and then the files that the request accepts, the newest first. Hidden ones are left out.</summary>
    public static List<FileSystemInfo> Read(string folder, FileRequest request) =>
    [
        .. new DirectoryInfo(folder).EnumerateFileSystemInfos("*", new EnumerationOptions { IgnoreInaccessible = false })
            .Where(entry => entry is DirectoryInfo || request.Accepts(entry.Name))
            .OrderBy(entry => entry is FileInfo)
            .ThenByDescending(entry => entry is FileInfo ? entry.LastWriteTimeUtc : default)
            .ThenBy(entry => entry.Name, StringComparer.OrdinalIgnoreCase),
    ];

    public static bool IsPicture(string path) => Path.GetExtension(path).ToLowerInvariant() is ".png" or ".jpg" or ".jpeg";

    public static Sprite IconOf(FileSystemInfo entry) => entry switch
    {
        DirectoryInfo => Icons.Folder,
        _ when IsPicture(entry.Name) => Icons.Picture,
        _ => entry.Extension.Equals(".zip", StringComparison.OrdinalIgnoreCase) ? Icons.Archive : Icons.File,
    };

    public static string Describe(FileSystemInfo entry) => entry is not FileInfo { Exists: true } file ? "Folder"
        : file.Length / BytesPerKilobyte is var kilobytes && kilobytes < BytesPerKilobyte ? $"{MathF.Ceiling(kilobytes)} kB"
        : $"{kilobytes / BytesPerKilobyte:0.0} MB";

    /// <summary>None for a file that is too large, unreadable or not really a picture.</summary>
    public static Task<Texture?> Thumbnail(string path) => Background.Run(() => Texture.TryRead(path, ThumbnailSide));
}
