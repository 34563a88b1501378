namespace Tarnwick.Engine.Rendering;

using System.Buffers.Binary;
using System.IO.Compression;

/// <summary>Finds pictures that would cost far more to decode than their size suggests. The decoder itself sets no bounds.</summary>
internal static class PictureCheck
{
    private const int PngSignatureBytes = 8;
    private const int MostBytesAPixel = 8;

    /// <summary>Each of the seven passes of an interlaced picture may round its rows up, and give each a filter byte.</summary>
    private const int MostExtraBytesARow = 14;

    // Each is a pass over the whole picture. A plain JPEG has one for each channel at most, a progressive one about ten light ones.
    private const int MostPlainScans = 4;
    private const int MostProgressiveScans = 16;

    private const byte ProgressiveFrame = 0xC2;
    private const byte StartOfScan = 0xDA;
    private const byte EndOfImage = 0xD9;

    /// <exception cref="InvalidDataException">The file holds more than a picture of that size can use.</exception>
    public static void RefuseIfBloated(byte[] file, int width, int height)
    {
        bool isBloated = file is [0xFF, ..]
            ? HasTooManyScans(file)
            : InflatesBeyond(PngData(file), ((long)width * MostBytesAPixel + MostExtraBytesARow) * height);
        if (isBloated)
            throw new InvalidDataException("too much data");
    }

    private static MemoryStream PngData(ReadOnlySpan<byte> file)
    {
        // A chunk is its length, its kind, its data and a checksum.
        const int Word = 4;
        var data = new MemoryStream();
        for (ReadOnlySpan<byte> rest = file[PngSignatureBytes..]; !rest[Word..].StartsWith("IEND"u8);)
        {
            ReadOnlySpan<byte> chunk = rest.Slice(2 * Word, BinaryPrimitives.ReadInt32BigEndian(rest));
            if (rest[Word..].StartsWith("IDAT"u8))
                data.Write(chunk);
            else if (rest[Word..].StartsWith("CgBI"u8))
                throw new InvalidDataException("not a standard PNG");
            rest = rest[(3 * Word + chunk.Length)..];
        }

        data.Position = 0;
        return data;
    }

    private static bool InflatesBeyond(Stream packed, long mostBytes)
    {
        using var inflated = new ZLibStream(packed, CompressionMode.Decompress);
        byte[] slice = new byte[64 * BoundedFile.Kilobyte];
        while (mostBytes >= 0 && inflated.Read(slice) is > 0 and var count)
            mostBytes -= count;
        return mostBytes < 0;
    }

    private static bool HasTooManyScans(ReadOnlySpan<byte> file)
    {
        (int scans, int mostScans) = (0, MostPlainScans);
        while (file.IndexOf((byte)0xFF) is >= 0 and var at && file[at..] is [_, not EndOfImage and var marker, var high, var low, ..])
        {
            // Padding, escaped data, restarts and the start of the image have no length. Other segments are stepped over.
            bool hasLength = marker is not (0xFF or 0 or (>= 0xD0 and <= 0xD8));
            if (marker == ProgressiveFrame && scans == 0)
                mostScans = MostProgressiveScans;
            scans += marker == StartOfScan ? 1 : 0;
            file = file[Math.Min(file.Length, at + (hasLength ? 2 + (high << 8 | low) : 1))..];
        }

        return scans > mostScans;
    }
}
