namespace Tarnwick.Data.Modelling;

using Tarnwick.Engine.Rendering;

/// <summary>
/// Paints a square texture layer by layer. Places and sizes run from 0 to 1. A shade is what a pattern multiplies the colour by
/// where it is darkest, and all patterns tile.
/// </summary>
public sealed class TexturePainter(int size, Color background)
{
    private readonly Color[] _pixels = [.. Enumerable.Repeat(background, size * size)];

    /// <summary>Lays a colour over the picture, as thickly (0 to 1) as a function of the place says.</summary>
    public TexturePainter Cover(Color color, Func<Vector2, float> thicknessAt) => Cover(color, Vector2.Zero, Vector2.One, thicknessAt);

    /// <param name="softness">The share of the radius over which the edge fades.</param>
    public TexturePainter Disc(Vector2 centre, float radius, Color color, float softness = 0) =>
        Cover(color, centre - new Vector2(radius), centre + new Vector2(radius),
            place => (radius - Vector2.Distance(place, centre)) / MathF.Max(1f / size, radius * softness));

    public TexturePainter Line(Vector2 from, Vector2 to, float width, Color color) =>
        Cover(color, Vector2.Min(from, to) - new Vector2(width), Vector2.Max(from, to) + new Vector2(width), place =>
        {
            float along = Maths.Clamp01(Vector2.Dot(place - from, to - from) / MathF.Max(Vector2.DistanceSquared(from, to), 1e-9f));
            return (width / 2 - Vector2.Distance(place, from + (to - from) * along)) * size + 0.5f;
        });

    public TexturePainter Chequer(int cells, float shade) => Darken(shade, place => ((int)(place.X * cells) + (int)(place.Y * cells)) % 2);

    public TexturePainter Grid(int cells, float lineWidth, float shade) =>
        Darken(shade, place => MathF.Max(OnLine(place.X, cells, lineWidth), OnLine(place.Y, cells, lineWidth)));

    /// <summary>Square cells, each a little different.</summary>
    public TexturePainter Patches(int cells, float shade) =>
        Darken(shade, place => Noise.Hash((int)(place.X * cells), (int)(place.Y * cells)));

    /// <summary>Soft blotches, about this many across.</summary>
    public TexturePainter Mottle(int cells, float shade) => Darken(shade, place => TilingNoise(place, cells, cells));

    /// <summary>Streaky boards with gaps between them.</summary>
    public TexturePainter Grain(int boards, float shade) =>
        Darken(shade, place => TilingNoise(place, 3, boards * 9)).Darken(shade * shade, place => OnLine(place.Y, boards, 0.012f));

    public Texture ToTexture(string name, bool repeats = true)
    {
        var texture = Texture.Generate(size, size, place => _pixels[(int)(place.Y * size) * size + (int)(place.X * size)], repeats);
        texture.AssetName = name;
        return texture;
    }

    private static float TilingNoise(Vector2 place, int columns, int rows)
    {
        Vector2 scaled = place * new Vector2(columns, rows);
        (int x, int y) = ((int)scaled.X, (int)scaled.Y);
        Vector2 t = scaled - new Vector2(x, y);
        t = t * t * (new Vector2(3) - 2 * t);
        return float.Lerp(float.Lerp(Corner(0, 0), Corner(1, 0), t.X), float.Lerp(Corner(0, 1), Corner(1, 1), t.X), t.Y);

        float Corner(int right, int up) => Noise.Hash((x + right) % columns, (y + up) % rows);
    }

    private float OnLine(float position, int lines, float width) =>
        Maths.Clamp01((width / 2 - MathF.Abs(position - MathF.Round(position * lines) / lines)) * size + 0.5f);

    private TexturePainter Darken(float shade, Func<Vector2, float> strengthAt) =>
        Change(Vector2.Zero, Vector2.One, (place, color) => color.Shaded(float.Lerp(1, shade, strengthAt(place))));

    private TexturePainter Cover(Color color, Vector2 min, Vector2 max, Func<Vector2, float> thicknessAt) =>
        Change(min, max, (place, under) =>
        {
            float over = Maths.Clamp01(thicknessAt(place)) * color.A;
            float alpha = over + under.A * (1 - over);
            return Color.Lerp(under, color, alpha > 0 ? over / alpha : 0).WithAlpha(alpha);
        });

    /// <summary>Changes the pixels between two corners, and one more all round.</summary>
    private TexturePainter Change(Vector2 min, Vector2 max, Func<Vector2, Color, Color> change)
    {
        var first = Vector2.Max(min * size - Vector2.One, Vector2.Zero);
        var end = Vector2.Min(max * size + Vector2.One, new Vector2(size));
        for (int y = (int)first.Y; y < end.Y; y++)
        {
            for (int x = (int)first.X; x < end.X; x++)
                _pixels[y * size + x] = change(new Vector2(x + 0.5f, y + 0.5f) / size, _pixels[y * size + x]);
        }

        return this;
    }
}
