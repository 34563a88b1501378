/*
 * Builds contours as lists of points, with each drawing call appending to the last contour.
 * MoveTo, or an arc that is not joined, must come first, because Pen, LineTo, Close and the curves
 * read the last contour and throw if there is none. Curves and arcs are cut into points here, so
 * readers of Contours meet only straight segments.
 */
namespace Tarnwick.Engine.UI;

/// <summary>Outlines made of lines and curves, kept as short straight segments.</summary>
internal sealed class VectorPath
{
    /// <summary>
    /// The number of steps is fixed and does not grow with the curve's size.
    /// </summary>
    private const int CurveSteps = 10;
    private const float DegreesPerArcStep = 7.5f;

    private readonly List<List<Vector2>> _contours = [];

    public IReadOnlyList<List<Vector2>> Contours => _contours;

    public Vector2 Pen => _contours[^1][^1];

    public void MoveTo(Vector2 point) => _contours.Add([point]);

    public void LineTo(Vector2 point) => _contours[^1].Add(point);

    /// <summary>
    /// Repeats the first point, so that a stroke also draws the closing side; the pen ends up back
    /// at the start.
    /// </summary>
    public void Close() => LineTo(_contours[^1][0]);

    public void CurveTo(Vector2 control, Vector2 end)
    {
        Vector2 start = Pen;
        // Raises the quadratic curve to an equal cubic. On one axis, start 0, control 3 and end 6
        // give inner controls 2 and 4.
        CurveTo(start + (control - start) * (2f / 3f), end + (control - end) * (2f / 3f), end);
    }

    public void CurveTo(Vector2 first, Vector2 second, Vector2 end)
    {
        Vector2 start = Pen;
        // Step 0 is left out because the start is already the contour's last point.
        for (int step = 1; step <= CurveSteps; step++)
        {
            float t = (float)step / CurveSteps;
            float u = 1f - t;
            LineTo(u * u * u * start + 3f * u * u * t * first + 3f * u * t * t * second + t * t * t * end);
        }
    }

    /// <summary>Adds part of a circle, as a contour of its own or joined to the current one.</summary>
    public void Arc(Vector2 centre, float radius, float fromDegrees, float toDegrees, bool joined)
    {
        // Rounds up so that no step exceeds the limit: 90 degrees take 12 steps, 100 take 14. At
        // least one step avoids dividing by zero when both angles are equal.
        int steps = Math.Max(1, (int)MathF.Ceiling(MathF.Abs(toDegrees - fromDegrees) / DegreesPerArcStep));
        for (int step = 0; step <= steps; step++)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(fromDegrees + (toDegrees - fromDegrees) * step / steps));
            Vector2 point = centre + new Vector2(cos, sin) * radius;
            if (step == 0 && !joined)
                MoveTo(point);
            else
                LineTo(point);
        }
    }

    public void RoundedBox(Vector2 corner, Vector2 size, float radius)
    {
        // These are the centres of opposite corner arcs. The straight sides need no calls of their
        // own, as each joined arc begins with a line from the previous arc's end.
        Vector2 near = corner + new Vector2(radius);
        Vector2 far = corner + size - new Vector2(radius);
        Arc(near, radius, 180f, 270f, joined: false);
        Arc(new Vector2(far.X, near.Y), radius, 270f, 360f, joined: true);
        Arc(far, radius, 0f, 90f, joined: true);
        Arc(new Vector2(near.X, far.Y), radius, 90f, 180f, joined: true);
        Close();
    }

    /// <summary>The corners of the box around all points; both zero for an empty path.</summary>
    public (Vector2 Min, Vector2 Max) Extent()
    {
        var points = _contours.SelectMany(contour => contour).DefaultIfEmpty().ToList();
        return (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
    }
}
