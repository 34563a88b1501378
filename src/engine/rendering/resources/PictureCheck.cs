namespace Tarnwick.Engine.Rendering;

using System.Buffers.Binary;
using System.IO.Compression;

/// <summary>Finds pictures that would use up the memory or take minutes to decode, however small the file is.</summary>
internal static class PictureCheck
{
    // Decoding goes through the memory several times over, and stored pictures are read while the game waits.
    private const int MostStoredPixels = 2048 * 2048;
    private const int MostPhotoPixels = 8192 * 8192;

    private const int MostBytesAPixel = 8;

    /// <summary>Each of the seven passes of an interlaced PNG may round its rows up, and give each a filter byte.</summary>
    private const int MostExtraBytesARow = 14;

    /// <summary>Each is a pass over the whole picture. Encoders make up to ten, and phones put small pictures beside the large one.</summary>
    private const int MostScans = 24;

    /// <exception cref="InvalidDataException">The picture is too large, or the file holds more than one of that size can use.</exception>
    public static void RefuseIfBloated(byte[] file, int width, int height, bool isPhoto)
    {
        if ((long)width * height > (isPhoto ? MostPhotoPixels : MostStoredPixels))
            throw new InvalidDataException($"too large, {width} x {height}");

        bool isBloated = file is [0xFF, ..]
            ? file.AsSpan().Count<byte>([0xFF, 0xDA, 0]) > MostScans
            : InflatesBeyond(PngData(file), ((long)width * MostBytesAPixel + MostExtraBytesARow) * height);
        if (isBloated)
            throw new InvalidDataException("too much data");
    }

    private static MemoryStream PngData(ReadOnlySpan<byte> file)
    {
        // After the signature come chunks, each of its length, its kind, its data and a checksum.
        const int Word = 4;
        var data = new MemoryStream();
        for (ReadOnlySpan<byte> rest = file[(2 * Word)..]; !rest[Word..].StartsWith("IEND"u8);)
        {
            ReadOnlySpan<byte> chunk = rest.Slice(2 * Word, BinaryPrimitives.ReadInt32BigEndian(rest));
            if (rest[Word..].StartsWith("IDAT"u8))
                data.Write(chunk);
            rest = rest[(3 * Word + chunk.Length)..];
        }

        data.Position = 0;
        return data;
    }

    private static bool InflatesBeyond(Stream packed, long mostBytes)
    {
        using var inflated = new ZLibStream(packed, CompressionMode.Decompress);
        byte[] slice = new byte[BoundedFile.Megabyte];
        while (mostBytes >= 0 && inflated.Read(slice) is > 0 and var count)
            mostBytes -= count;
        return mostBytes < 0;
    }
}
