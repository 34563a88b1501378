namespace Tarnwick.Engine;

using System.IO.Compression;

/// <summary>
/// Reads files that may be damaged or come from a stranger. One that would use up the memory or hold the game up is refused with an
/// <see cref="InvalidDataException"/>. What the game writes never meets these limits.
/// </summary>
public static class BoundedFile
{
    public const int Megabyte = 1024 * 1024;

    /// <summary>For a small record, of which whole folders are read at a time.</summary>
    public const int MostRecordBytes = 64 * 1024;

    /// <summary>Packed or unpacked.</summary>
    private const int MostBytes = 64 * Megabyte;

    private const int MostEntries = 1000;

    // What 10,000 objects and as many shapes come to. Three letters can make a parser build a whole record.
    private const int MostJsonBytes = 16 * Megabyte;
    private const int MostValues = 700_000;

    public static byte[] ReadBytes(string path)
    {
        // Pipes and devices have no length, and reading them might never end.
        var file = new FileInfo(path);
        long length = (file.ResolveLinkTarget(returnFinalTarget: true) as FileInfo ?? file).Length;
        return length > MostBytes ? throw TooLarge("file") : length == 0 ? [] : File.ReadAllBytes(path);
    }

    public static string ReadJson(string path, int mostBytes = MostJsonBytes) => DecodeJson(ReadBytes(path), mostBytes);

    public static string DecodeJson(byte[] file, int mostBytes)
    {
        if (file.Length > mostBytes)
            throw TooLarge("file");

        using var reader = new StreamReader(new MemoryStream(file));
        string text = reader.ReadToEnd();

        // Every value but the outermost follows a comma or an opening bracket.
        return text.AsSpan().CountAny(',', '[', '{') > MostValues ? throw TooLarge("file") : text;
    }

    /// <summary>Takes the stream over. An entry yields no more bytes than it declares.</summary>
    public static ZipArchive OpenArchive(Stream zip)
    {
        try
        {
            var archive = new ZipArchive(zip);
            return zip.Length > MostBytes || archive.Entries.Count > MostEntries || archive.Entries.Sum(BytesOf) > MostBytes
                ? throw TooLarge("archive")
                : archive;
        }
        catch
        {
            zip.Dispose();
            throw;
        }
    }

    private static double BytesOf(ZipArchiveEntry entry) => Math.Max((ulong)entry.Length, (ulong)entry.CompressedLength);

    private static InvalidDataException TooLarge(string what) => new($"The {what} is too large.");
}
