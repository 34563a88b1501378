namespace Tarnwick.Engine.Tests;

using System.Buffers.Binary;
using Tarnwick.Engine.Rendering;

public sealed class TextureTests
{
    private static readonly Texture RedOverBlue = Texture.Generate(16, 16, uv => uv.Y > 0.5f ? Color.Red : Color.Blue.WithAlpha(0.4f));

    [Fact]
    public void FilesStoreTheTopRowFirstAndComeBackTheSameWayUp()
    {
        var png = RedOverBlue.EncodePng();
        Assert.Equal(255, StbImageSharp.ImageResult.FromMemory(png).Data[0]);

        Assert.True(Texture.TryDecode(png, out var exact, out _));
        Assert.Equal(RedOverBlue.Pixels, exact.Pixels);
        Assert.True(Texture.TryDecode(RedOverBlue.EncodeJpeg(), out var rough, out _));
        Assert.True(rough[8, 15].R > 0.9f && rough[8, 0].B > 0.9f);
    }

    [Fact]
    public void BadFilesAreRefusedWithAReason()
    {
        var png = RedOverBlue.EncodePng();
        var huge = png.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(16), 12_000);
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(20), 12_000);

        (byte[] File, string Reason)[] cases = [([], "not a PNG"), ([1, 2, 3], "not a PNG"), (png[..50], "damaged"), (huge, "too large")];
        foreach (var (file, reason) in cases)
        {
            Assert.False(Texture.TryDecode(file, out _, out var problem));
            Assert.Contains(reason, problem);
        }
    }

    [Fact]
    public void ShrinkingAveragesWithoutTheColourOfClearPixels()
    {
        var stripes = Texture.Generate(2, 2, uv => uv.X < 0.5f ? Color.Red : Color.Green.WithAlpha(0f));

        Assert.Equal(new Pixel(255, 0, 0, 128), stripes.Resized(1, 1).Pixels[0]);
    }

    [Fact]
    public void APictureCutOffAnywhereInItsHeaderIsRefused()
    {
        Texture picture = Texture.Generate(64, 64, uv => new Color(uv.X, uv.Y, 0f));
        foreach (byte[] file in (byte[][])[picture.EncodeJpeg(), picture.EncodePng()])
            Assert.All(Enumerable.Range(0, 150), length => Assert.False(Texture.TryDecode(file[..length], out _, out _)));
    }
}
