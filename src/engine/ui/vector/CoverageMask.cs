/*
 * Turns paths into a coverage value from 0 to 1 for each pixel. Fill and Stroke both get
 * transformed straight edges from Segments and both write through Cover, which keeps the larger of
 * the old and new values. Shapes can therefore be drawn in any order, and overlaps do not add up.
 * Fill collects spans between edge crossings on several scanlines per pixel row, while Stroke
 * measures each nearby pixel's distance to a segment.
 */
namespace Tarnwick.Engine.UI;

/// <summary>An anti-aliased one-channel picture that paths are filled and stroked into. Row 0 is the top.</summary>
internal sealed class CoverageMask(int width, int height)
{
    private const int ScanlinesPerPixel = 8;

    private readonly float[] _coverage = new float[width * height];

    public int Width => width;

    public int Height => height;

    public float this[int x, int y] => _coverage[y * width + x];

    /// <summary>Fills by the non-zero winding rule: exact along each scanline, sampled between them.</summary>
    public void Fill(VectorPath path, Matrix3x2 toPixels)
    {
        (Vector2 From, Vector2 To)[] edges = Segments(path, toPixels, closed: true).ToArray();
        var crossings = new List<(float X, int Winding)>();
        float[] row = new float[width];

        for (int y = 0; y < height; y++)
        {
            Array.Clear(row);
            for (int line = 0; line < ScanlinesPerPixel; line++)
            {
                // Samples lie in the middle of each eighth of the row: y + 0.0625, y + 0.1875 and
                // so on to y + 0.9375.
                FindCrossings(edges, y + (line + 0.5f) / ScanlinesPerPixel, crossings);
                int winding = 0;
                // The last crossing starts no span, because closed contours bring the winding back
                // to zero there.
                for (int i = 0; i < crossings.Count - 1; i++)
                {
                    winding += crossings[i].Winding;
                    if (winding != 0)
                        AddSpan(row, crossings[i].X, crossings[i + 1].X);
                }
            }

            for (int x = 0; x < width; x++)
                Cover(x, y, row[x] / ScanlinesPerPixel);
        }
    }

    /// <summary>Draws the path with a round pen, whose width is in pixels.</summary>
    public void Stroke(VectorPath path, Matrix3x2 toPixels, float penWidth)
    {
        // The extra half pixel fades the edge over one pixel. A pen 2 wide has reach 1.5, so
        // coverage is 1 at distance 0.5, 0.5 at distance 1 and 0 at 1.5.
        float reach = penWidth / 2f + 0.5f;
        foreach ((Vector2 from, Vector2 to) in Segments(path, toPixels, closed: false))
        {
            // Clipping the box to the mask keeps the indexes given to Cover inside the array.
            var min = Vector2.Max(Vector2.Min(from, to) - new Vector2(reach), Vector2.Zero);
            var max = Vector2.Min(Vector2.Max(from, to) + new Vector2(reach), new Vector2(width - 1, height - 1));
            for (int y = (int)min.Y; y <= max.Y; y++)
            {
                for (int x = (int)min.X; x <= max.X; x++)
                    Cover(x, y, reach - DistanceToSegment(new Vector2(x + 0.5f, y + 0.5f), from, to));
            }
        }
    }

    private static IEnumerable<(Vector2 From, Vector2 To)> Segments(VectorPath path, Matrix3x2 toPixels, bool closed)
    {
        foreach (List<Vector2> contour in path.Contours)
        {
            // A contour of one point still gives a segment, which a round pen draws as a dot.
            int count = closed ? contour.Count : Math.Max(1, contour.Count - 1);
            for (int i = 0; i < count; i++)
                yield return (Vector2.Transform(contour[i], toPixels), Vector2.Transform(contour[(i + 1) % contour.Count], toPixels));
        }
    }

    private static void FindCrossings((Vector2 From, Vector2 To)[] edges, float y, List<(float X, int Winding)> crossings)
    {
        crossings.Clear();
        foreach ((Vector2 from, Vector2 to) in edges)
        {
            // Counts an edge only if exactly one end is at or above the line. A vertex shared by
            // two edges that run on downwards is thus counted once, and a horizontal edge is
            // skipped, so the division is never by zero.
            if (from.Y <= y != to.Y <= y)
                crossings.Add((from.X + (to.X - from.X) * (y - from.Y) / (to.Y - from.Y), to.Y > from.Y ? 1 : -1));
        }

        crossings.Sort();
    }

    private static void AddSpan(float[] row, float left, float right)
    {
        // A span from 1.25 to 3.5 adds 0.75 to pixel 1, 1 to pixel 2 and 0.5 to pixel 3.
        for (int x = Math.Max(0, (int)left); x < row.Length && x < right; x++)
            row[x] += MathF.Min(right, x + 1) - MathF.Max(left, x);
    }

    private static float DistanceToSegment(Vector2 point, Vector2 from, Vector2 to)
    {
        Vector2 along = to - from;
        // Clamping to the segment's ends is what rounds the caps. The tiny minimum avoids 0 / 0
        // for a segment of no length, whose share becomes 0.
        float share = Math.Clamp(Vector2.Dot(point - from, along) / MathF.Max(along.LengthSquared(), 1e-9f), 0f, 1f);
        return Vector2.Distance(point, from + along * share);
    }

    private void Cover(int x, int y, float amount)
    {
        ref float pixel = ref _coverage[y * width + x];
        pixel = MathF.Max(pixel, MathF.Min(amount, 1f));
    }
}
