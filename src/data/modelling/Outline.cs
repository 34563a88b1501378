namespace Tarnwick.Data.Modelling;

using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>A flat run of points to extrude, turn or loft. Write one as <c>[(0, 0), (1, 0), (0, 1)]</c>, in either order.</summary>
[CollectionBuilder(typeof(Outline), nameof(Create))]
public sealed class Outline : IEnumerable<(float X, float Y)>
{
    // Keeps the inset of a very sharp corner from shooting off.
    private const float SharpestMitre = 0.3f;

    public Outline(IEnumerable<Vector2> points) => Points = [.. points];

    public IReadOnlyList<Vector2> Points { get; }

    public static Outline Create(ReadOnlySpan<(float X, float Y)> points) => new(points.ToArray().Select(p => new Vector2(p.X, p.Y)));

    public static Outline Circle(float radius, int sides = 16) => Ellipse(radius * 2, radius * 2, sides);

    public static Outline Ellipse(float width, float height, int sides = 16) =>
        new(Enumerable.Range(0, sides).Select(i => OnCircle(360f * (i + 0.5f) / sides) * new Vector2(width, height) / 2));

    /// <summary>Part of a circle, both ends included. 0 degrees is +X and 90 is +Y.</summary>
    public static Outline Arc(float x, float y, float radius, float from, float to, int steps = 8) =>
        new(Enumerable.Range(0, steps + 1).Select(i => new Vector2(x, y) + OnCircle(float.Lerp(from, to, (float)i / steps)) * radius));

    public static Outline Rectangle(float width, float height) =>
        [(width / 2, height / 2), (-width / 2, height / 2), (-width / 2, -height / 2), (width / 2, -height / 2)];

    public Outline Move(float x, float y) => new(Points.Select(point => point + new Vector2(x, y)));

    public Outline Scale(float x, float y) => new(Points.Select(point => point * new Vector2(x, y)));

    /// <summary>Completes a right half with its mirror image.</summary>
    public Outline MirrorX() => new(Points.Concat(Points.Reverse().Where(p => p.X != 0).Select(p => new Vector2(-p.X, p.Y))));

    /// <summary>Rounds off every corner, starting <paramref name="radius"/> before it. Each becomes steps + 1 points.</summary>
    public Outline Round(float radius, int steps = 3) =>
        new(Enumerable.Range(0, Points.Count).SelectMany(corner => RoundCorner(corner, radius, steps)));

    /// <summary>Moves every edge inwards.</summary>
    public Outline Inset(float distance)
    {
        float area = Enumerable.Range(0, Points.Count).Sum(i => At(i).X * At(i + 1).Y - At(i + 1).X * At(i).Y);
        float leftwards = area < 0 ? -distance : distance;
        return new Outline(Points.Select((point, i) =>
        {
            Vector2 before = LeftOf(point - At(i - 1));
            Vector2 after = LeftOf(At(i + 1) - point);
            return point + (before + after) * leftwards / MathF.Max(SharpestMitre, 1 + Vector2.Dot(before, after));
        }));
    }

    /// <summary>As a cross-section for a loft along Z.</summary>
    public Vector3[] AtZ(float z) => [.. Points.Select(point => new Vector3(point.X, point.Y, z))];

    /// <summary>As a floor plan for a loft along Y: the outline's Y runs forward.</summary>
    public Vector3[] AtY(float y) => [.. Points.Select(point => new Vector3(point.X, y, point.Y))];

    /// <summary>As a side view for a loft along X: the outline's X runs forward.</summary>
    public Vector3[] AtX(float x) => [.. Points.Select(point => new Vector3(x, point.Y, point.X))];

    public IEnumerator<(float X, float Y)> GetEnumerator() => Points.Select(point => (point.X, point.Y)).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static Vector2 OnCircle(float degrees) => new(float.CosPi(degrees / 180), float.SinPi(degrees / 180));

    private static Vector2 LeftOf(Vector2 edge) => new Vector2(-edge.Y, edge.X).Normalized;

    private Vector2 At(int index) => Points[(index + Points.Count) % Points.Count];

    private IEnumerable<Vector2> RoundCorner(int index, float radius, int steps)
    {
        Vector2 back = Towards(At(index - 1));
        Vector2 onward = Towards(At(index + 1));
        for (int step = 0; step <= steps; step++)
        {
            float t = (float)step / steps;
            yield return At(index) + back * (1 - t) * (1 - t) + onward * t * t;
        }

        Vector2 Towards(Vector2 neighbour) =>
            (neighbour - At(index)).Normalized * MathF.Min(radius, Vector2.Distance(neighbour, At(index)) * 0.49f);
    }
}
