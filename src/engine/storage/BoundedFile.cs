namespace Tarnwick.Engine;

using System.Buffers.Binary;
using System.IO.Compression;

/// <summary>
/// Reads files that may come from a stranger. One that is larger than its kind has any need to be is refused with an
/// <see cref="InvalidDataException"/>, before it has cost time or memory.
/// </summary>
public static class BoundedFile
{
    public const int Kilobyte = 1024;
    public const int Megabyte = 1024 * Kilobyte;

    /// <summary>Packed or unpacked: room for the largest save and its picture.</summary>
    public const int MostArchiveBytes = 32 * Megabyte;

    public static byte[] ReadBytes(string path, int mostBytes)
    {
        // Pipes and devices have no length, and reading them might never end.
        var file = new FileInfo(path);
        long length = (file.ResolveLinkTarget(returnFinalTarget: true) as FileInfo ?? file).Length;
        return length > mostBytes ? throw TooLarge("file") : length == 0 ? [] : File.ReadAllBytes(path);
    }

    public static string ReadText(string path, int mostBytes)
    {
        using var reader = new StreamReader(new MemoryStream(ReadBytes(path, mostBytes)));
        return reader.ReadToEnd();
    }

    /// <summary>Also bounds the number of values, since three bytes of text can make a parser build a whole record.</summary>
    public static string ReadJson(string path, int mostBytes, int mostValues)
    {
        string text = ReadText(path, mostBytes);

        // Every value but the outermost follows a comma or an opening bracket.
        return text.AsSpan().CountAny(',', '[', '{') > mostValues ? throw TooLarge("file") : text;
    }

    /// <summary>Takes the stream over. An entry yields no more bytes than it declares.</summary>
    public static ZipArchive OpenArchive(Stream zip, int mostEntries)
    {
        try
        {
            // A kilobyte is plenty for an entry's name and notes.
            ZipArchive archive = zip.Length > MostArchiveBytes || DirectoryBytes(zip) > mostEntries * Kilobyte
                ? throw TooLarge("archive")
                : new ZipArchive(zip);
            return archive.Entries.Count > mostEntries || archive.Entries.Sum(BytesOf) > MostArchiveBytes
                ? throw TooLarge("archive")
                : archive;
        }
        catch
        {
            zip.Dispose();
            throw;
        }
    }

    /// <summary>From the list of entries to the end. A parser reads all of it before it can tell how many there are.</summary>
    private static long DirectoryBytes(Stream zip)
    {
        const int TrailerBytes = 22, StartInTrailer = 16;

        // A comment may follow the trailer.
        byte[] tail = new byte[Math.Min(zip.Length, TrailerBytes + ushort.MaxValue)];
        zip.Seek(-tail.Length, SeekOrigin.End);
        zip.ReadExactly(tail);
        zip.Position = 0;
        int trailer = tail.AsSpan().LastIndexOf("PK\x05\x06"u8);
        if (trailer < 0 || trailer + TrailerBytes > tail.Length)
            return 0;

        uint start = BinaryPrimitives.ReadUInt32LittleEndian(tail.AsSpan(trailer + StartInTrailer));
        return start < zip.Length ? zip.Length - start : zip.Length;
    }

    private static double BytesOf(ZipArchiveEntry entry) => Math.Max((ulong)entry.Length, (ulong)entry.CompressedLength);

    private static InvalidDataException TooLarge(string what) => new($"The {what} is too large.");
}
