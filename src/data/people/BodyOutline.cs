namespace Tarnwick.Data.People;

using Tarnwick.Data.Modelling;

/// <summary>The outline of an upright body part, as rounded cross-sections from the bottom up.</summary>
/// <param name="x">Where its middle lies, sideways.</param>
/// <param name="sides">Points around each section.</param>
/// <param name="squareness">2 is an ellipse; more is boxier.</param>
/// <param name="sections">From the bottom up.</param>
public sealed class BodyOutline(float x, int sides, float squareness, params BodyOutline.Section[] sections)
{
    internal const float Crease = 62f;

    private const float NearlySameHeight = 0.004f;

    public float Bottom => sections[0].Y;

    public float Top => sections[^1].Y;

    public Section At(float y)
    {
        int above = Math.Clamp(Array.FindLastIndex(sections, section => section.Y <= y) + 1, 1, sections.Length - 1);
        (Section low, Section high) = (sections[above - 1], sections[above]);
        float share = Maths.InverseLerp(low.Y, high.Y, y);
        return new Section(
            y, Maths.Lerp(low.HalfWidth, high.HalfWidth, share), Maths.Lerp(low.HalfDepth, high.HalfDepth, share),
                Maths.Lerp(low.Z, high.Z, share));
    }

    /// <summary>A point on the surface, or lifted off it, at a bearing in degrees: 0 is the front and 90 the right.</summary>
    public Vector3 Point(float bearing, float y, float padding = 0f)
    {
        (float side, float front) = MathF.SinCos(bearing * Maths.DegreesToRadians);
        var outward = new Vector3(Squared(side, squareness), 0, Squared(front, squareness));
        Section section = At(y);

        // Where the part closes, padding has to go up or down instead of out.
        (Section lower, Section upper) = (At(y - NearlySameHeight), At(y + NearlySameHeight));
        float narrowing = (lower.HalfWidth + lower.HalfDepth - upper.HalfWidth - upper.HalfDepth) / (4 * NearlySameHeight);
        Vector3 normal = (outward + Vector3.Up * narrowing).Normalized;
        return new Vector3(x + outward.X * section.HalfWidth, y, section.Z + outward.Z * section.HalfDepth) + normal * padding;
    }

    /// <summary>The point on the front that is this far right of the middle: for eyes, buttons and badges.</summary>
    public Vector3 Front(float right, float y, float padding = 0f)
    {
        float share = Math.Clamp(right / At(y).HalfWidth, -1f, 1f);
        return Point(MathF.Asin(Squared(share, 4f / squareness)) * Maths.RadiansToDegrees, y, padding);
    }

    /// <summary>The part between two heights, thickened all round.</summary>
    public Shape Slice(float from, float to, float padding = 0f)
    {
        (from, to) = (MathF.Max(from, Bottom), MathF.Min(to, Top));
        IEnumerable<float> between =
            sections.Select(section => section.Y).Where(y => y > from + NearlySameHeight && y < to - NearlySameHeight);
        return Shapes.Loft([.. between.Prepend(from).Append(to).Select(y => Ring(bearing => Point(bearing, y, padding)))], Crease);
    }

    /// <summary>A shell between two heights that vary with how far round from the front it is, 0 to 180: hair, beards, helmets.</summary>
    public Shape Shell(Func<float, float> from, Func<float, float> to, float padding)
    {
        const int Rows = 6;

        // The first and last rows dip under the surface, which gives the shell its rim. At the very top it closes instead.
        List<Vector3[]> rows = [Row(0f, -NearlySameHeight)];
        rows.AddRange(Enumerable.Range(0, Rows + 1).Select(row => Row(MathF.Sin(row * MathF.PI / 2 / Rows), padding)));
        if (to(0f) < Top)
            rows.Add(Row(1f, -NearlySameHeight));

        return Shapes.Loft(rows, Crease);

        Vector3[] Row(float share, float lift) => Ring(bearing =>
        {
            float round = MathF.Abs(Maths.DeltaAngle(0f, bearing));
            return Point(bearing, Maths.Lerp(from(round), to(round), share), lift);
        });
    }

    /// <summary>Bends a sine or cosine so that a circle becomes a rounded square.</summary>
    internal static float Squared(float value, float squareness) => MathF.CopySign(MathF.Pow(MathF.Abs(value), 2f / squareness), value);

    private Vector3[] Ring(Func<float, Vector3> pointAt) => [.. Enumerable.Range(0, sides).Select(side => pointAt(360f * side / sides))];

    /// <summary>A cross-section at a height, whose middle lies Z forward.</summary>
    public readonly record struct Section(float Y, float HalfWidth, float HalfDepth, float Z = 0f);
}
