/*
 * Checks how textures are written to and read from PNG and JPEG bytes, and how they are shrunk.
 * Pictures are generated from a function of position, encoded in memory and decoded again, so no
 * files on disk are needed. Some tests then damage or extend the encoded bytes to reach refusals
 * and orientation handling. Rows count upwards from the bottom in a texture, but downwards from
 * the top in a file.
 */
namespace Tarnwick.Engine.Tests;

using System.Buffers.Binary;
using Tarnwick.Engine.Rendering;

public sealed class TextureTests
{
    private static readonly Texture RedOverBlue = Texture.Generate(16, 16, uv => uv.Y > 0.5f ? Color.Red : Color.Blue.WithAlpha(0.4f));

    [Fact]
    public void FilesStoreTheTopRowFirstAndComeBackTheSameWayUp()
    {
        byte[] png = RedOverBlue.EncodePng();
        // The first byte of the decoded file is the red of its top-left pixel, so 255 proves that
        // the red half was written first.
        Assert.Equal(255, StbImageSharp.ImageResult.FromMemory(png).Data[0]);

        Assert.True(Texture.TryDecode(png, out Texture? exact, out _));
        Assert.Equal(RedOverBlue.Pixels, exact.Pixels);
        // JPEG is lossy and has no alpha, so only the dominant colour of the top and bottom rows
        // is compared.
        Assert.True(Texture.TryDecode(RedOverBlue.EncodeJpeg(), out Texture? rough, out _));
        Assert.True(rough[8, 15].R > 0.9f && rough[8, 0].B > 0.9f);
    }

    [Theory]
    [InlineData(1, "AB/CD")]
    [InlineData(2, "BA/DC")]
    [InlineData(3, "DC/BA")]
    [InlineData(4, "CD/AB")]
    [InlineData(5, "AC/BD")]
    [InlineData(6, "CA/DB")]
    [InlineData(7, "DB/CA")]
    [InlineData(8, "BD/AC")]
    [InlineData(99, "AB/CD")]
    public void AJpegIsTurnedAsItsOrientationTagSays(byte orientation, string quartersFromTheTop)
    {
        // The quarters are four reds, from A at the top left to D.
        byte[] jpeg = Texture.Generate(32, 16, at => new Color(((at.X < 0.5f ? 0 : 1) + (at.Y < 0.5f ? 2 : 0)) / 3f, 0f, 0f)).EncodeJpeg();
        // Both arrays hold the same 22-byte TIFF block with one entry, tag 0x0112, in either byte
        // order.
        byte[] bigEndian = [.. "MM"u8, 0, 42, 0, 0, 0, 8, 0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, orientation, 0, 0];
        byte[] littleEndian = [.. "II"u8, 42, 0, 8, 0, 0, 0, 1, 0, 0x12, 0x01, 3, 0, 1, 0, 0, 0, orientation, 0, 0, 0];
        foreach (byte[] exif in (byte[][])[bigEndian, littleEndian])
        {
            // The EXIF segment goes right after the start marker, whose copy in the JPEG is
            // skipped by jpeg[2..]. Its length of 30 counts itself: 2 + 6 + 22.
            Assert.True(Texture.TryDecode([0xFF, 0xD8, 0xFF, 0xE1, 0, 30, .. "Exif\0\0"u8, .. exif, .. jpeg[2..]],
                out Texture? shown, out _));
            // Red was stored as index / 3, so times 3 and rounded it gives the letter back despite
            // JPEG loss.
            char Quarter(int x, int y) => (char)('A' + Maths.RoundToInt(shown[shown.Width * x / 4, shown.Height * y / 4].R * 3f));
            Assert.Equal(quartersFromTheTop, $"{Quarter(1, 3)}{Quarter(3, 3)}/{Quarter(1, 1)}{Quarter(3, 1)}");
            Assert.Equal(orientation is >= 5 and <= 8 ? 16 : 32, shown.Width);
        }
    }

    [Fact]
    public void BadFilesAreRefusedWithAReason()
    {
        byte[] png = RedOverBlue.EncodePng();
        byte[] huge = png.ToArray();
        // A PNG keeps its width at byte 16 and its height at byte 20, both big-endian.
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(16), 12_000);
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(20), 12_000);

        (byte[] File, string Reason)[] cases = [([], "not a PNG"), ([1, 2, 3], "not a PNG"), (png[..50], "damaged"), (huge, "too large")];
        foreach ((byte[] file, string reason) in cases)
        {
            Assert.False(Texture.TryDecode(file, out _, out string? problem));
            Assert.Contains(reason, problem);
        }
    }

    [Fact]
    public void ShrinkingAveragesWithoutTheColourOfClearPixels()
    {
        var stripes = Texture.Generate(2, 2, uv => uv.X < 0.5f ? Color.Red : Color.Green.WithAlpha(0f));

        // Alpha averages to 127.5, rounded to 128. Colour is weighted by alpha, so the clear green
        // adds nothing and red stays at 255.
        Assert.Equal(new Pixel(255, 0, 0, 128), stripes.Resized(1, 1).Pixels[0]);
    }

    [Fact]
    public void APictureCutOffAnywhereInItsHeaderIsRefused()
    {
        var picture = Texture.Generate(64, 64, uv => new Color(uv.X, uv.Y, 0f));
        // Each prefix of 0 to 149 bytes must be refused without an exception.
        foreach (byte[] file in (byte[][])[picture.EncodeJpeg(), picture.EncodePng()])
            Assert.All(Enumerable.Range(0, 150), length => Assert.False(Texture.TryDecode(file[..length], out _, out _)));
    }
}
