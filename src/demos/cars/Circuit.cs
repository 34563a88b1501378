/*
 * Works out a closed race track from a few corners and builds the scenery around it. The corners
 * are rounded four times and then cut into steps of about Spacing metres, which gives Line. Model
 * goes along Line to lay the asphalt, the edges and the rails, and keeps the woods away from it.
 * PointAt and BendAt read the same points by an index that wraps round the loop.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A clockwise race track whose straight runs along Z through the origin. A paddock and a skid pad lie inside it.</summary>
internal static class Circuit
{
    public const float HalfWidth = 7.5f;

    public static readonly Vector3 SkidPad = V(88, 0, -25);

    private const int Seed = 23;
    private const float Spacing = 7f;
    private const float RunOff = 12f;

    /// <summary>
    /// Must stay above Line, which is worked out from it: static initialisers run from top to
    /// bottom, and the corners would still be null.
    /// </summary>
    private static readonly Vector3[] Corners =
    [
        V(0, 0, -170), V(0, 0, -90), V(0, 0, 90), V(0, 0, 170), V(90, 0, 185), V(150, 0, 140), V(130, 0, 70), V(215, 0, 30),
        V(220, 0, -80), V(160, 0, -115), V(110, 0, -190),
    ];

    /// <summary>The middle of the track, at even steps.</summary>
    public static Vector3[] Line { get; } = Resampled(Rounded(Rounded(Rounded(Rounded(Corners)))));

    public static Scenery Scenery { get; } = new("Circuit", Model);

    /// <summary>The index may lie beyond either end.</summary>
    public static Vector3 PointAt(int index) => Line[(index % Line.Length + Line.Length) % Line.Length];

    /// <summary>In degrees a metre.</summary>
    public static float BendAt(int index) =>
        Maths.Angle(PointAt(index) - PointAt(index - 1), PointAt(index + 1) - PointAt(index)) / Spacing;

    /// <summary>
    /// Cuts the corners off by putting two points on each leg, a quarter and three quarters along:
    /// from -90 to 90 they fall at -45 and 45. Each pass doubles the points, so that four turn 11
    /// into 176.
    /// </summary>
    private static Vector3[] Rounded(Vector3[] loop) =>
        [.. loop.SelectMany((point, i) => new[] { 0.25f, 0.75f }.Select(share => Maths.Lerp(point, loop[(i + 1) % loop.Length], share)))];

    private static Vector3[] Resampled(Vector3[] loop)
    {
        (Vector3 From, Vector3 To)[] legs = [.. loop.Select((point, i) => (point, loop[(i + 1) % loop.Length]))];
        float lap = legs.Sum(leg => Vector3.Distance(leg.From, leg.To));
        // A whole number of steps, so that the last one closes the loop: a lap of 1000 metres
        // gives 143 steps of 6.99.
        int count = Maths.RoundToInt(lap / Spacing);
        List<Vector3> points = [];
        float along = 0f;
        foreach ((Vector3 from, Vector3 to) in legs)
        {
            // The count keeps a rounding error from adding one more point on top of the first.
            for (; along < Vector3.Distance(from, to) && points.Count < count; along += lap / count)
                points.Add(Maths.MoveTowards(from, to, along));

            // What is left over carries into the next leg: with steps of 7, a leg of 10 has points
            // at 0 and 7, and the next one starts at 4.
            along -= Vector3.Distance(from, to);
        }

        return [.. points];
    }

    private static IEnumerable<Shape> Model()
    {
        var random = new Random(Seed);
        Func<float, float, float> hills = Nature.HillsAround(280, 240, 90);
        yield return Site.Ground(400, 380, Grass, Finishes.Lawn, Surfaces.Earth).At(0, -0.04f, 0);
        yield return Nature.Hills(800, 800, hills, snowLine: 150);
        yield return Merge(Enumerable.Range(0, Line.Length).Select(Stretch));
        yield return StartLine() + Grandstand().At(-27, 0, -45) + Paddock().At(24, 0, -60) + Pad().At(SkidPad);
        yield return Landmarks.Balloon(Red, White).At(60, 45, 120);

        // Besides the track itself, this keeps clear the block that holds the grandstand, the
        // paddock and the skid pad.
        static bool IsFree(float x, float z) =>
            Line.All(point => Vector3.Distance(point, V(x, 0, z)) > 30) && (x is < -50 or > 150 || z is < -110 or > 50);
        foreach (Shape plant in Nature.Woods(random, 70, new Vector2(300, 260), hills, IsFree))
            yield return plant;
    }

    /// <summary>
    /// The direction comes from both neighbours, so that two strips that meet at an index share its
    /// corners and leave no gap.
    /// </summary>
    private static Vector3 Beside(int index, float right) =>
        PointAt(index) + Vector3.Cross(Vector3.Up, PointAt(index + 1) - PointAt(index - 1)).Normalized * right;

    /// <summary>
    /// A bend of more than 0.35 degrees a metre, which is a radius below about 164 metres, gets
    /// wide kerbs in red and white; elsewhere the edge is a thin white line. The rail stands only
    /// on the left, the outside of a clockwise track.
    /// </summary>
    private static Shape Stretch(int index)
    {
        const float KerbedBend = 0.35f;
        (Vector3 from, Vector3 to) = (PointAt(index), PointAt(index + 1));
        (float edge, Color stripe) = BendAt(index) > KerbedBend ? (1.2f, index % 2 == 0 ? Red : White) : (0.3f, White);
        Vector3 rail = Vector3.Up * 0.45f;
        return Site.Ground(HalfWidth, Spacing * 0.62f, Asphalt, Finishes.Tarmac, Surfaces.Stone).Yaw((to - from).Yaw).At((from + to) / 2f)
            + (Strip(index, HalfWidth - edge, HalfWidth + 0.25f) + Strip(index, -HalfWidth - 0.25f, edge - HalfWidth)).Matte(stripe)
            + Beam(Beside(index, -HalfWidth - RunOff) + rail, Beside(index + 1, -HalfWidth - RunOff) + rail, 0.6f, 1f)
                .Matte(index % 4 < 2 ? White : Blue).Wall();
    }

    private static Shape Strip(int index, float left, float right)
    {
        Vector3[] corners = [Beside(index, left), Beside(index, right), Beside(index + 1, right), Beside(index + 1, left)];
        return Sheet([.. corners.Select(corner => (corner.X, corner.Z))]).At(0, PaintLift, 0);
    }

    /// <summary>
    /// Adding i / 14 shifts the second row of squares by one, which makes the chequers. The six
    /// grid marks are outside the brackets, so the move by -25 does not touch them.
    /// </summary>
    private static Shape StartLine() =>
        (Gate("TARNWICK RING", 2f * HalfWidth + 4f, 6f, Red)
         + Merge(Enumerable.Range(0, 28).Select(i => Marking(1, 1, (i + i / 14) % 2 == 0 ? White : Black).At(i % 14 - 6.5f, 0, i / 14))))
        .At(0, 0, -25)
        + Merge(Enumerable.Range(0, 6).Select(i => Marking(2.6f, 0.25f, White).At(i % 2 == 0 ? 3 : -3, 0, -37 - i * 10)));

    private static Shape Grandstand() =>
        Merge(Enumerable.Range(0, 6).Select(row => Block(1.4f, 1 + row * 0.7f, 50).At(3 - row * 1.4f, 0, 0).Matte(Concrete).Floor()
            + Box(0.5f, 0.35f, 3.4f).Row(12, 0, 0, 4).At(2.8f - row * 1.4f, 1.17f + row * 0.7f, 0).Gloss(row % 2 == 0 ? Yellow : Blue)))
        + Block(0.3f, 8.4f, 0.3f).Row(5, 0, 0, 12).At(-4.6f, 0, 0).Matte(White)
        + Stripes(10, White, Red, i => Box(10, 0.2f, 5.2f).Rotate(0, 0, 6).At(-0.5f, 8.8f, (i - 4.5f) * 5.2f));

    /// <summary>
    /// With this half width, concrete centred 24 metres from the middle of the straight begins at
    /// 7.75, just where the edge strip ends.
    /// </summary>
    private static Shape Paddock() =>
        Site.Ground(24 - HalfWidth - 0.25f, 35, Concrete, Finishes.Panelled, Surfaces.Stone)
        + Marking(6, 0.15f, Yellow).Row(7, 0, 0, 5).At(2, 0, 7.5f)
        + Container(Orange).At(14, 0, 24) + Container(Teal).At(14, 0, 15) + Container(White).At(14, 2.6f, 20)
        + Merge(new[] { Red, Yellow, Blue, Green }.Select((color, i) => Flag(color).At(-13, 0, 30 - i * 8)));

    private static Shape Pad() =>
        Site.Ground(47.5f, 58, Asphalt, Finishes.Tarmac, Surfaces.Stone) + Hoop(12, 0.6f, Yellow) + Hoop(36, 0.4f, White)
        + Lettering.Flat("DRIFT", 4).Yaw(90).At(0, PaintLift, 0).Matte(White)
        + CurvedRamp(7, 24, 18, Orange).At(-41, 0, 30);
}
