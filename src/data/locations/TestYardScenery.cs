/*
 * Lays out the yard as a sequence of shapes, each made as the caller enumerates Model. Positions
 * are measured from the origin, where the marked bay lies, and the run goes along +Z through the
 * gate at 24, over the jump at 62 and on to the ring at 100.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;

/// <summary>Where crafts are built and tried out: a marked bay, with ramps and a jump straight ahead of it.</summary>
internal static class TestYardScenery
{
    private const float HalfSize = 150f;
    private const float HalfWorld = 800f;

    public static IEnumerable<Shape> Model()
    {
        yield return Site.Ground(HalfSize, HalfSize, Color.Hex(0xC9D0D6), Finishes.Chequered, Surfaces.Stone);
        yield return Site.LawnAround(HalfSize, 170f);
        yield return Nature.Hills(HalfWorld, HalfWorld, Nature.HillsAround(HalfSize + 30f, HalfSize + 30f, 90f), snowLine: 125f);
        // The hoop reaches in to 5.9, over the edge of the 6 m disc, so a second PaintLift keeps
        // the two from flickering.
        yield return Disc(6f, Slate) + Hoop(6.2f, 0.3f, Yellow).At(0f, PaintLift, 0f);
        yield return Chevron(2.4f, Yellow).At(0f, 0f, 13f).Row(4, 0f, 0f, 3f);
        yield return Gate("TEST TRACK", 14f, 6f, Orange).At(0f, 0f, 24f);

        yield return Jump(12f, 1.2f, 9f, 4f, Blue, hasGap: false).At(0f, 0f, 62f);
        yield return Jump(7f, 2.2f, 10f, 6f, Red, hasGap: true).At(26f, 0f, 62f);
        yield return CurvedRamp(9f, 10f, 50f, Teal).At(-28f, 0f, 70f);
        yield return StuntRing(4f, 12f, Yellow).At(0f, 0f, 100f);

        yield return Container(Red).Yaw(20f).At(-17f, 0f, -9f) + Container(Blue).Yaw(65f).At(-9f, 0f, -18f);
        yield return Container(Yellow).At(-20f, 0f, 6f) + Container(Teal).Yaw(90f).At(10f, 0f, -20f);
        yield return StairTower(2, Orange, Slate).At(-26f, 0f, -24f);
        // The turn of 22.5 degrees puts a flag on either side of +Z and leaves the run between
        // them open.
        yield return Flag(Red).At(0f, 0f, 42f).Yaw(22.5f).Around(8);
    }
}
