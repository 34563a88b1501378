using System.IO.Compression;

/// <summary>Questions about files and folders.</summary>
public static class FileUtility
{
    /// <summary>Looks only at the files directly in the folder.</summary>
    public static bool DirectoryContainsAnyFilesWithExtensions(string folder, params string[] extensions)
    {
        if (Directory.Exists(folder))
            return Directory.EnumerateFiles(folder)
                .Any(file => extensions.Any(ending => file.EndsWith(ending, StringComparison.OrdinalIgnoreCase)));

        Log.Warning($"Directory does not exist {folder}.");
        return false;
    }

    public static bool DirectoryContainsAnyTextures(string folder) =>
        DirectoryContainsAnyFilesWithExtensions(folder, ".png", ".jpg", ".jpeg", ".tga", ".psd", ".tiff", ".bmp", ".gif", ".exr");

    public static bool DirectoryContainsAnyMaterials(string folder) => DirectoryContainsAnyFilesWithExtensions(folder, ".mat");

    /// <returns>Whether the folder was there before.</returns>
    public static bool EnsureDirectoryExists(string folder)
    {
        bool existed = Directory.Exists(folder);
        Directory.CreateDirectory(folder);
        return existed;
    }

    public static bool EnsureDirectoryForFileExists(string filePath) =>
        EnsureDirectoryExists(Path.GetDirectoryName(Path.GetFullPath(filePath))!);

    /// <returns>Whether there was such a folder.</returns>
    public static bool DeleteDirectoryIfExists(string folder)
    {
        bool existed = Directory.Exists(folder);
        if (existed)
            Directory.Delete(folder, recursive: true);
        return existed;
    }

    /// <summary>Deletes a folder of files. One that also holds folders is no save's, and is refused untouched.</summary>
    public static void DeleteFlatDirectory(DirectoryInfo folder)
    {
        if (folder.EnumerateDirectories().Any())
            throw new IOException($"{folder.FullName} holds other folders.");

        folder.Delete(recursive: true);
    }

    public static long MakeDirectoryByteCount(string folder) => MakeDirectoryByteCount(new DirectoryInfo(folder));

    public static long MakeDirectoryByteCount(DirectoryInfo folder) =>
        folder.EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length);

    public static long MakeFileByteCount(string filePath) => new FileInfo(filePath).Length;

    public static long MakeZipFileUnpackedByteCount(string zipPath)
    {
        using ZipArchive archive = ZipFile.OpenRead(zipPath);
        return archive.Entries.Sum(entry => entry.Length);
    }

    /// <summary>The path itself when it is free, else the first free one of "name (1).ext", "name (2).ext" and so on.</summary>
    public static string GetNextFilePath(string filePath)
    {
        string stem = Path.ChangeExtension(filePath, null), candidate = filePath;
        for (int number = 1; File.Exists(candidate); number++)
            candidate = $"{stem} ({number}){Path.GetExtension(filePath)}";
        return candidate;
    }
}
