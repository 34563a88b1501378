namespace Tarnwick.Engine.Rendering;

/// <summary>An image. Pixel (0, 0) and texture coordinate (0, 0) are at the bottom left.</summary>
public sealed partial class Texture : Asset
{
    public Texture(int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(width);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(height);
        Width = width;
        Height = height;
        Pixels = new Pixel[checked(width * height)];
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Row by row from the bottom. After editing it, call <see cref="MarkChanged"/>.</summary>
    public Pixel[] Pixels { get; }

    /// <summary>Whether it tiles; otherwise its edge pixels go on for ever.</summary>
    public bool Repeats { get; init; } = true;

    /// <summary>Whether it is blended when enlarged; otherwise its pixels show as squares.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Names the present content, so that a renderer knows when to upload it again.</summary>
    public long Revision { get; private set; } = Revisions.Next();

    public Color this[int x, int y]
    {
        get => Pixels[IndexOf(x, y)].ToColor();
        set
        {
            Pixels[IndexOf(x, y)] = Pixel.From(value);
            MarkChanged();
        }
    }

    /// <summary>Makes an image from a function of the texture coordinate at the middle of each pixel.</summary>
    public static Texture Generate(int width, int height, Func<Vector2, Color> colorAt, bool repeats = true)
    {
        var texture = new Texture(width, height) { Repeats = repeats };
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
                texture.Pixels[y * width + x] = Pixel.From(colorAt(new Vector2((x + 0.5f) / width, (y + 0.5f) / height)));
        }

        return texture;
    }

    public void MarkChanged() => Revision = Revisions.Next();

    public void Fill(Color color)
    {
        Array.Fill(Pixels, Pixel.From(color));
        MarkChanged();
    }

    public Texture Copy() => Cropped(0, 0, Width, Height);

    public Texture Cropped(int left, int bottom, int width, int height)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(left + width, Width);
        Texture part = Blank(width, height);
        for (int y = 0; y < height; y++)
            Pixels.AsSpan(IndexOf(left, bottom + y), width).CopyTo(part.Pixels.AsSpan(y * width));

        return part;
    }

    /// <summary>A copy of another size. Each new pixel averages what it covers, so that shrinking does not sparkle.</summary>
    public Texture Resized(int width, int height)
    {
        Texture resized = Blank(width, height);
        resized.Average(Pixels, Width, Height);
        return resized;
    }

    /// <summary>The size itself if neither side is longer than that, and else a smaller one of the same proportions.</summary>
    private static (int Width, int Height) SizeWithin(int longestSide, int width, int height)
    {
        int longest = Math.Max(width, height);
        return longest <= longestSide
            ? (width, height)
            : (Math.Max(1, width * longestSide / longest), Math.Max(1, height * longestSide / longest));
    }

    private static Pixel Average(ReadOnlySpan<Pixel> pixels, int width, int height, Vector2 min, Vector2 max)
    {
        Vector4 sum = Vector4.Zero;
        float area = 0f;
        for (int y = Math.Max((int)min.Y, 0); y < Math.Min(max.Y, height); y++)
        {
            for (int x = Math.Max((int)min.X, 0); x < Math.Min(max.X, width); x++)
            {
                float covered = (Math.Min(x + 1, max.X) - Math.Max(x, min.X)) * (Math.Min(y + 1, max.Y) - Math.Max(y, min.Y));
                var color = pixels[y * width + x].ToColor();

                // Weighted by alpha, or the colour of clear pixels would seep into edges.
                sum += new Vector4(color.R, color.G, color.B, 1f) * (color.A * covered);
                area += covered;
            }
        }

        return sum.W > 0f ? Pixel.From(new Color(sum.X / sum.W, sum.Y / sum.W, sum.Z / sum.W, sum.W / area)) : default;
    }

    /// <summary>Fills this picture with one of another size.</summary>
    private void Average(ReadOnlySpan<Pixel> from, int fromWidth, int fromHeight)
    {
        var step = new Vector2((float)fromWidth / Width, (float)fromHeight / Height);
        Vector2 reach = Vector2.Max(step, Vector2.One) * 0.5f;
        for (int y = 0; y < Height; y++)
        {
            for (int x = 0; x < Width; x++)
            {
                Vector2 middle = new Vector2(x + 0.5f, y + 0.5f) * step;
                Pixels[y * Width + x] = Average(from, fromWidth, fromHeight, middle - reach, middle + reach);
            }
        }
    }

    private Texture Blank(int width, int height) => new(width, height) { AssetName = AssetName, Repeats = Repeats, IsSmooth = IsSmooth };

    private int IndexOf(int x, int y) => (uint)x < Width && (uint)y < Height
        ? y * Width + x
        : throw new ArgumentOutOfRangeException(null, $"Pixel ({x}, {y}) is outside a {Width} x {Height} texture.");
}
