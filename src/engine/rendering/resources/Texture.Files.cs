namespace Tarnwick.Engine.Rendering;

using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Reading = StbImageSharp;
using Writing = StbImageWriteSharp;

public sealed partial class Texture
{
    /// <summary>
    /// Nothing for a file that is missing, unreadable, too large or not a picture. One that may come straight from a camera takes a longest
    /// side that it is shrunk to, and up to seconds, so read it in the <see cref="Background"/>.
    /// </summary>
    public static Texture? TryRead(string path, int? photoSide = null)
    {
        try
        {
            return TryDecode(BoundedFile.ReadBytes(path), out Texture? texture, out _, photoSide) ? texture : null;
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Reads a PNG or JPEG file. On failure <paramref name="problem"/> says what is wrong.</summary>
    public static bool TryDecode(
        byte[] file,
        [NotNullWhen(true)] out Texture? texture,
        [NotNullWhen(false)] out string? problem,
        int? photoSide = null)
    {
        texture = null;
        if (file is not ([0x89, (byte)'P', (byte)'N', (byte)'G', ..] or [0xFF, 0xD8, ..]))
        {
            problem = "The file is not a PNG or JPEG image.";
            return false;
        }

        try
        {
            Reading.ImageInfo info = Reading.ImageInfo.FromStream(new BoundedStream(file)) ?? throw new InvalidDataException("bad header");
            PictureCheck.RefuseIfBloated(file, info.Width, info.Height, isPhoto: photoSide is not null);
            var image = Reading.ImageResult.FromStream(new BoundedStream(file), Reading.ColorComponents.RedGreenBlueAlpha);
            ReadOnlySpan<Pixel> decoded = MemoryMarshal.Cast<byte, Pixel>(image.Data);
            (int width, int height) = SizeWithin(photoSide ?? int.MaxValue, image.Width, image.Height);
            if (width != image.Width)
            {
                // At once, as a second copy of a photo in full size would take as much memory again.
                var small = new Texture(width, height);
                small.Average(decoded, image.Width, image.Height);
                decoded = small.Pixels;
            }

            texture = new Texture(width, height) { Repeats = false };
            texture.CopyRowsFlipped(decoded, texture.Pixels);
            texture = JpegOrientation.Of(file).Apply(texture);
            problem = null;
            return true;
        }
        catch (Exception error)
        {
            // The decoder has no exception type of its own.
            texture = null;
            problem = $"The image is damaged ({error.Message}).";
            return false;
        }
    }

    public byte[] EncodePng() => PngWriter.Encode(this, withAlpha: true);

    public byte[] EncodeOpaquePng() => PngWriter.Encode(this, withAlpha: false);

    public byte[] EncodeJpeg(int quality = 85)
    {
        using var file = new MemoryStream();
        new Writing.ImageWriter().WriteJpg(BytesFromTheTop(), Width, Height, Writing.ColorComponents.RedGreenBlueAlpha, file, quality);
        return file.ToArray();
    }

    private byte[] BytesFromTheTop()
    {
        byte[] bytes = new byte[MemoryMarshal.AsBytes(Pixels.AsSpan()).Length];
        CopyRowsFlipped(Pixels, MemoryMarshal.Cast<byte, Pixel>(bytes.AsSpan()));
        return bytes;
    }

    private void CopyRowsFlipped(ReadOnlySpan<Pixel> from, Span<Pixel> to)
    {
        for (int y = 0; y < Height; y++)
            from.Slice(y * Width, Width).CopyTo(to[((Height - 1 - y) * Width)..]);
    }

    /// <summary>Never seeks past its end. From there the decoder would look for the end for ever.</summary>
    private sealed class BoundedStream(byte[] file) : MemoryStream(file)
    {
        public override long Seek(long offset, SeekOrigin origin) => Position = Math.Min(base.Seek(offset, origin), Length);
    }
}
