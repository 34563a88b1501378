namespace Tarnwick.Data.Older;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The lake on which the missions stand, with its water at height 0, and the pieces that they are built of.</summary>
internal static class Lake
{
    /// <summary>The height of everything that is walked on.</summary>
    public const float Deck = 3f;

    private const float HalfSize = 110f;
    private const float Middle = 60f;
    private const float HalfWorld = 700f;
    private const float Depth = 2.6f;
    private const int Seed = 11;

    public static IEnumerable<Shape> Model() => Surroundings().Select(part => part.At(0, 0, Middle));

    /// <summary>A deck on the course's middle line, from one distance to another.</summary>
    public static Shape Pier(float from, float to, float width, Color color, float height = Deck) =>
        (Platform(width, height, to - from, color) + Marking(width + 0.7f, to - from + 0.7f, Water.Lighter(0.6f)))
        .At(0, 0, (from + to) / 2);

    public static Shape Drum(float radius, Color color) =>
        Cylinder(radius, Deck, 40).Grounded().Paint(color, Finishes.Panelled).Floor()
        + (Disc(radius - 0.25f, color.Lighter(0.55f)) + Hoop(radius * 0.6f, 0.15f, White).At(0, PaintLift, 0)).At(0, Deck, 0)
        + Disc(radius + 0.35f, Water.Lighter(0.6f));

    public static Shape Start() =>
        Pier(-4, 4, 7, Green)
        + (Chevron(1.6f, White).At(0, PaintLift, 2.4f) + Flag(Green).Scale(0.6f).At(3.1f, 0, 3.6f).MirrorX()).At(0, Deck, 0);

    /// <summary>A deck of eight metres with a gate over its middle.</summary>
    public static Shape Goal(float from, float height = Deck) =>
        Pier(from, from + 8, 8, Yellow, height) + Gate("FINISH", 7f, 4.5f, Red).Scale(0.8f).At(0, height, from + 4);

    private static IEnumerable<Shape> Surroundings()
    {
        Func<float, float, float> hills = Nature.HillsAround(HalfSize + 25f, HalfSize + 25f, 100f);
        Shape surface = Sheet(2 * HalfSize, 2 * HalfSize);
        yield return surface.Paint(Water, Finishes.Lawn)
            + surface.Rotate(180, 0, 0).At(0, -0.1f, 0).Glow(Water.Darker()); // beneath whatever stands on the water
        yield return Site.Ground(HalfSize, HalfSize, Water.Darker(), Finishes.Lawn, Surfaces.Earth).At(0, -Depth, 0);
        yield return Site.LawnAround(HalfSize, 90f).At(0, 0.2f, 0);
        yield return Box(2 * HalfSize + 8, 1f, 8f).At(0, -0.2f, HalfSize).Matte(Sand).Around(4);
        yield return Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 115f);
        yield return Locations.Landmarks.Balloon(Purple, White).At(45, 42, 70);

        foreach (Shape plant in Nature.Woods(new Random(Seed), 110, new Vector2(220), hills, IsAshore))
            yield return plant;

        static bool IsAshore(float x, float z) => MathF.Max(MathF.Abs(x), MathF.Abs(z)) > HalfSize + 8;
    }
}
