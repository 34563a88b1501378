/*
 * Turns a texture into a complete PNG held in memory. Encode picks three or four bytes a pixel,
 * then writes the signature and the header, data and end chunks in the order the format demands.
 * CompressedRows supplies the data chunk, filtering and deflating the rows, and WriteChunk frames
 * each chunk with its length and checksum. The only shared state is a checksum table, filled once
 * and then only read.
 */
namespace Tarnwick.Engine.Rendering;

using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>Writes PNG files with the runtime's own compressor, which is quick enough for a save's preview to be made in a frame.</summary>
internal static class PngWriter
{
    private const byte BitsPerChannel = 8;
    private const byte ColorAlone = 2;
    private const byte ColorWithAlpha = 6;
    private const byte DifferenceFromAbove = 2;
    private const int CompressionLevel = 3;
    private const uint CrcPolynomial = 0xEDB88320;

    private static readonly uint[] CrcOfByte = [.. Enumerable.Range(0, 256).Select(value => CrcOf((byte)value))];

    public static byte[] Encode(Texture texture, bool withAlpha)
    {
        byte colorType = withAlpha ? ColorWithAlpha : ColorAlone;
        // The cast exposes the pixels' own memory, so the fields of Pixel must stay in the order
        // R, G, B, A.
        ReadOnlySpan<byte> pixels = withAlpha ? MemoryMarshal.AsBytes(texture.Pixels.AsSpan()) : WithoutAlpha(texture.Pixels);

        using var file = new MemoryStream();
        file.Write([0x89, .. "PNG\r\n\x1A\n"u8]);
        // The three zeros select deflate, the standard filter set and no interlacing.
        WriteChunk(file, "IHDR"u8, [.. BigEndian(texture.Width), .. BigEndian(texture.Height), BitsPerChannel, colorType, 0, 0, 0]);
        WriteChunk(file, "IDAT"u8, CompressedRows(pixels, texture.Height));
        WriteChunk(file, "IEND"u8, []);
        return file.ToArray();
    }

    private static byte[] WithoutAlpha(Pixel[] pixels) => [.. pixels.SelectMany(pixel => new[] { pixel.R, pixel.G, pixel.B })];

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static byte[] CompressedRows(ReadOnlySpan<byte> pixels, int height)
    {
        // Gives 4 or 3 bytes times the width, so a 2 x 2 picture with alpha has 16 / 2 = 8.
        int rowLength = pixels.Length / height;
        using var compressed = new MemoryStream();
        using (var zip = new ZLibStream(compressed, new ZLibCompressionOptions { CompressionLevel = CompressionLevel }))
        {
            byte[] line = new byte[1 + rowLength];
            line[0] = DifferenceFromAbove;
            // The format takes the row above the first as zeros.
            ReadOnlySpan<byte> above = new byte[rowLength];
            // Textures start at the bottom row and PNG at the top, so this runs backwards.
            for (int y = height - 1; y >= 0; y--)
            {
                ReadOnlySpan<byte> row = pixels.Slice(y * rowLength, rowLength);
                for (int i = 0; i < row.Length; i++)
                    line[i + 1] = (byte)(row[i] - above[i]);

                zip.Write(line);
                above = row;
            }
        }

        // Read only after the compressor is disposed, which writes its last block and checksum.
        return compressed.ToArray();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void WriteChunk(Stream file, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        // The checksum covers kind and data, but not the length.
        byte[] chunk = [.. kind, .. data];
        uint crc = uint.MaxValue;
        foreach (byte value in chunk)
            crc = CrcOfByte[(byte)(crc ^ value)] ^ (crc >> 8);

        file.Write(BigEndian(data.Length));
        file.Write(chunk);
        file.Write(BigEndian((int)~crc));
    }

    private static uint CrcOf(byte value)
    {
        uint crc = value;
        for (int bit = 0; bit < 8; bit++)
            crc = (crc & 1) == 0 ? crc >> 1 : CrcPolynomial ^ (crc >> 1);

        return crc;
    }

    private static byte[] BigEndian(int value)
    {
        byte[] bytes = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(bytes, value);
        return bytes;
    }
}
