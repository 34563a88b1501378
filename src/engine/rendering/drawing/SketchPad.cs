/*
 * Rasterises triangles by testing pixel centres against three edge planes built from clip-space X,
 * Y and W. Fill rejects triangles outside the view, bounds the rest with Extent, and writes a
 * pixel and its depth together when it is the nearest so far.
 */
namespace Tarnwick.Engine.Rendering;

/// <summary>A picture with a depth buffer, into which triangles are drawn in one flat colour each.</summary>
internal sealed class SketchPad
{
    private readonly float[] _depths;
    private readonly Vector2 _size;

    public SketchPad(int width, int height, Color backdrop)
    {
        Picture = new Texture(width, height) { Repeats = false };
        Picture.Fill(backdrop);
        _size = new Vector2(width, height);
        _depths = new float[width * height];
        // Depth 1 is the far plane, so the strict comparison in Fill also drops what lies on or
        // beyond it.
        Array.Fill(_depths, 1f);
    }

    public Texture Picture { get; }

    /// <summary>Works on the corners as they are in clip space, so a triangle that reaches behind the eye needs no clipping.</summary>
    public void Fill(Vector4 a, Vector4 b, Vector4 c, Color color)
    {
        if (IsBeyondOneSide(a, b, c))
            return;

        (Vector3 oppositeA, Vector3 oppositeB, Vector3 oppositeC) = (Edge(b, c), Edge(c, a), Edge(a, b));
        // Dividing by this signed volume makes the shares positive inside the triangle whichever
        // way it winds, so both faces are drawn.
        float scale = 1f / Vector3.Dot(oppositeA, new Vector3(a.X, a.Y, a.W));
        var depths = new Vector3(a.Z, b.Z, c.Z);
        var pixel = Pixel.From(color);
        (Vector2 min, Vector2 max) = Extent(a, b, c);

        for (int y = (int)min.Y; y < max.Y; y++)
        {
            for (int x = (int)min.X; x < max.X; x++)
            {
                // The pixel's centre, from -1 to 1: in a picture 100 wide, column 0 lies at -0.99.
                var at = new Vector3(new Vector2(x + 0.5f, y + 0.5f) / _size * 2f - Vector2.One, 1f);
                // Each share is a corner's weight already divided by the point's W, so the sum
                // below is Z over W without another division. A point behind the eye has negative
                // W, which turns its shares negative and fails the test.
                Vector3 shares = new Vector3(Vector3.Dot(oppositeA, at), Vector3.Dot(oppositeB, at), Vector3.Dot(oppositeC, at)) * scale;
                float depth = Vector3.Dot(shares, depths);
                int index = y * Picture.Width + x;
                if (Vector3.GreaterThanOrEqualAll(shares, Vector3.Zero) && depth >= -1f && depth < _depths[index])
                    (_depths[index], Picture.Pixels[index]) = (depth, pixel);
            }
        }
    }

    private static Vector3 Edge(Vector4 from, Vector4 to) =>
        Vector3.Cross(new Vector3(from.X, from.Y, from.W), new Vector3(to.X, to.Y, to.W));

    /// <summary>
    /// True when the three corners lie past the same clip plane. With W at 1 and X at 1.2, 1.5 and
    /// 2, the smallest excess is 0.2, so the triangle is skipped.
    /// </summary>
    private static bool IsBeyondOneSide(Vector4 a, Vector4 b, Vector4 c)
    {
        return Vector3.GreaterThanAny(Vector3.Min(Past(a, 1f), Vector3.Min(Past(b, 1f), Past(c, 1f))), Vector3.Zero)
            || Vector3.GreaterThanAny(Vector3.Min(Past(a, -1f), Vector3.Min(Past(b, -1f), Past(c, -1f))), Vector3.Zero);

        static Vector3 Past(Vector4 corner, float side) => corner.AsVector3() * side - new Vector3(corner.W);
    }

    private (Vector2 Min, Vector2 Max) Extent(Vector4 a, Vector4 b, Vector4 c)
    {
        // A corner at or behind the eye has no usable projection, so the whole picture is
        // searched.
        if (!(a.W > 0f && b.W > 0f && c.W > 0f))
            return (Vector2.Zero, _size);

        (Vector2 first, Vector2 second, Vector2 third) = (InPixels(a), InPixels(b), InPixels(c));
        return (Vector2.Min(first, Vector2.Min(second, third)), Vector2.Max(first, Vector2.Max(second, third)));
    }

    /// <summary>
    /// Clamping to the picture keeps the loops in Fill within the pixel and depth arrays.
    /// </summary>
    private Vector2 InPixels(Vector4 corner) =>
        Vector2.Clamp((corner.AsVector2() / corner.W + Vector2.One) * 0.5f * _size, Vector2.Zero, _size);
}
