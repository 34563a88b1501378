/*
 * Joins primitive shapes into street props around the origin, for callers to move, turn and
 * repeat. Props with nothing to vary are properties, built once and shared; those that take a
 * colour or a random source are methods that build a new shape on each call. Stall takes its roof
 * from Awning.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The small fixed things of streets and squares. Their fronts face -Z.</summary>
internal static class StreetFurniture
{
    /// <summary>
    /// The arm reaches out to -Z, so a lamp at a block's -Z kerb hangs over the road. The light is
    /// a sheet turned face down at 5.6, just under the head, whose bottom is at 5.62.
    /// </summary>
    public static Shape StreetLamp { get; } =
        (Block(0.13f, 5.1f, 0.13f, 0).Wall(Surfaces.Metal) + Beam(V(0, 5.05f, 0), V(0, 5.7f, -1.2f), 0.1f, 0.1f, 0)
         + Box(0.4f, 0.16f, 0.9f, 0).At(0, 5.7f, -1.6f)).Matte(Navy)
        + Sheet(0.3f, 0.7f).Rotate(180, 0, 0).At(0, 5.6f, -1.6f).Matte(Lamp);

    public static Shape Bench { get; } =
        (Box(1.9f, 0.08f, 0.5f, 0).At(0, 0.45f, 0) + Box(1.9f, 0.36f, 0.07f, 0).Rotate(10, 0, 0).At(0, 0.76f, 0.28f))
        .Matte(Wood).Wall(Surfaces.Wood)
        + (Block(0.08f, 0.42f, 0.46f, 0) + Block(0.08f, 0.8f, 0.07f, 0).At(0, 0, 0.34f)).At(0.75f, 0, 0).MirrorX().Matte(Charcoal);

    public static Shape Hydrant { get; } =
        Lathe([(0.18f, 0), (0.13f, 0.1f), (0.13f, 0.58f), (0.17f, 0.6f), (0.1f, 0.75f), (0, 0.8f)], 8).Matte(Red).Wall(Surfaces.Metal)
        + Rod(V(-0.21f, 0.45f, 0), V(0.21f, 0.45f, 0), 0.06f, 6).Matte(White);

    public static Shape TrafficLight { get; } =
        Block(0.13f, 3, 0.13f, 0).Matte(Charcoal).Wall(Surfaces.Metal) + Box(0.42f, 1.15f, 0.34f, 0).At(0, 3.5f, 0).Matte(Yellow)
        + Merge(new[] { Green, Orange, Red }.Select((color, i) =>
            Sheet(Outline.Circle(0.13f, 8)).Rotate(90, 0, 0).At(0, 3.15f + i * 0.35f, 0.18f).MirrorZ().Matte(color)));

    public static Shape Planter(Random random) =>
        Block(2.6f, 0.7f, 2.6f).Matte(Brick).Floor() + Sheet(2.2f, 2.2f).At(0, 0.72f, 0).Matte(Grass) + Nature.Tree(random);

    public static Shape Awning(float width, float depth, Color color)
    {
        // The | 1 makes the count odd, so one stripe is centred on x = 0, and a narrow awning
        // still gets one. A width of 3.6 gives 5, which stays; 4.5 gives 6, which becomes 7.
        int stripes = (int)(width / 0.7f) | 1;
        float stripe = width / stripes;
        Outline side = [(0, 0), (0, 0.8f), (-depth, 0.1f), (-depth, -0.15f)];
        Shape cloth = ExtrudeX(side, stripe, 0);

        // One solid, hidden in the cloth, in place of one for each stripe.
        return Stripes(stripes, color, White, i => cloth.At((i - stripes / 2) * stripe, 0, 0))
               + ExtrudeX(side.Inset(0.02f), width - 0.04f, 0).Matte(color).Wall(Surfaces.Wood);
    }

    public static Shape Stall(Color color) =>
        Block(3.2f, 0.95f, 1.3f).Matte(Wood).Floor(Surfaces.Wood)
        + Block(0.09f, 2.4f, 0.09f, 0).At(1.55f, 0, 0.6f).MirrorX().MirrorZ().Matte(White)
        + Awning(3.6f, 1.2f, color).MirrorZ().At(0, 2.35f, 0)
        + Merge(new[] { Red, Lime, Orange }.Select((fruit, i) =>
            Sphere(0.14f, 6).Row(3, 0.28f, 0, 0).At(i - 1, 1.06f, -0.3f).Matte(fruit)));
}
