namespace Tarnwick.Engine.Rendering;

using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Reading = StbImageSharp;
using Writing = StbImageWriteSharp;

public sealed partial class Texture
{
    // A file of a few bytes can claim any size, and decoding would allocate all of it.
    public const int MostStoredPixels = 2048 * 2048;

    public const int MostFileBytes = 16 * BoundedFile.Megabyte;

    private const int MostPhotoPixels = 8192 * 8192;
    private const int MostPhotoBytes = 64 * BoundedFile.Megabyte;

    // Graphics cards take no longer side, however narrow the picture is.
    private const int LongestDecodedSide = 16_384;

    /// <summary>Nothing for a file that is missing, unreadable, too large or not a picture.</summary>
    public static Texture? TryRead(string path) => TryRead(path, MostFileBytes, MostStoredPixels, longestSide: int.MaxValue);

    /// <summary>
    /// The same for a picture that the player picks, which may come straight from a camera. It takes up to seconds, so do it in the
    /// <see cref="Background"/>.
    /// </summary>
    public static Texture? TryReadPhoto(string path, int longestSide) => TryRead(path, MostPhotoBytes, MostPhotoPixels, longestSide);

    /// <summary>Reads a PNG or JPEG file. On failure <paramref name="problem"/> says what is wrong, in words for the player.</summary>
    public static bool TryDecode(
        byte[] file,
        [NotNullWhen(true)] out Texture? texture,
        [NotNullWhen(false)] out string? problem,
        int mostPixels = MostStoredPixels,
        int longestSide = int.MaxValue)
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
            if ((long)info.Width * info.Height > mostPixels || Math.Max(info.Width, info.Height) > LongestDecodedSide)
            {
                problem = $"The image is too large ({info.Width} x {info.Height}).";
                return false;
            }

            PictureCheck.RefuseIfBloated(file, info.Width, info.Height);
            var image = Reading.ImageResult.FromStream(new BoundedStream(file), Reading.ColorComponents.RedGreenBlueAlpha);
            ReadOnlySpan<Pixel> decoded = MemoryMarshal.Cast<byte, Pixel>(image.Data);
            (int width, int height) = SizeWithin(longestSide, image.Width, image.Height);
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

    private static Texture? TryRead(string path, int mostBytes, int mostPixels, int longestSide)
    {
        try
        {
            return TryDecode(BoundedFile.ReadBytes(path, mostBytes), out Texture? texture, out _, mostPixels, longestSide) ? texture : null;
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is InvalidDataException)
        {
            return null;
        }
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
