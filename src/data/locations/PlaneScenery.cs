/*
 * Yields the ground and stunt pieces of the plane location, then its woods. Only the woods use
 * chance, through a Random made afresh from Seed on each enumeration. Larger pieces are assembled
 * around their own origin, with stairs and ramps rising towards +Z from their foot, and Model then
 * puts them in place. There, Yaw before At turns a piece on the spot, while At before Yaw swings
 * it around the start.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Wide, level, chequered ground, with a playground in a half circle ahead of the start and nothing at all behind it.</summary>
internal static class PlaneScenery
{
    private const int Seed = 3;
    private const float HalfWorld = 900;
    private const float HalfFloor = 250;

    public static IEnumerable<Shape> Model()
    {
        Func<float, float, float> hills = Nature.HillsAround(HalfFloor + 30, HalfFloor + 30, 120);
        yield return Site.LawnAround(HalfFloor, 170);
        yield return Site.Ground(HalfFloor, HalfFloor, Color.Hex(0xC9D0D6), Finishes.Chequered, Surfaces.Stone);
        yield return Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 125);
        yield return Hoop(4, 0.3f, Orange) + Chevron(1.6f, Orange).At(0, 0, 5.5f);

        yield return GrandStairs().At(0, 0, 21);
        yield return Terraces().Yaw(-35).At(-14, 0, 14);
        yield return (Ramp(5, 1, 6, Lime).At(-5, 0, 0) + Ramp(5, 2.2f, 9, Yellow) + Ramp(5, 4, 13, Orange).At(5, 0, 0))
            .Yaw(40).At(16, 0, 13);
        yield return (StairTower(8, Red, Silver) + Target(6).At(0, 0, -13)).Yaw(20).At(22, 0, 46);
        yield return Pyramid().At(-36, 0, 54);
        yield return (Jump(10, 4, 16, 18, Orange, hasGap: true) + StuntRing(4.5f, 9, Red)).At(62, 0, 30);
        yield return CurvedRamp(22, 6, 84, Purple).At(0, 0, 5).MirrorZ().Yaw(90).At(-56, 0, 8);
        yield return BigDrop().At(0, 0, 135).Yaw(-4);
        yield return Jump(8, 0.5f, 3, 0, Yellow, hasGap: true).Row(5, 0, 0, 8).At(44, 0, -22);
        yield return Landmarks.Balloon(Purple, Pink).At(-78, 72, 157) + Landmarks.Balloon(Orange, White).At(140, 72, 175);

        bool IsOffTheFloor(float x, float z) => MathF.Max(MathF.Abs(x), MathF.Abs(z)) > HalfFloor + 4;
        // Clumps are tried up to 360 m out each way, but the inner 254 m are refused, so about
        // half of the spots come to nothing.
        foreach (Shape plant in Nature.Woods(new Random(Seed), 130, new Vector2(HalfFloor + 110), hills, IsOffTheFloor))
            yield return plant;
    }

    // Two broad flights to tumble down, with a slide on either side.
    private static Shape GrandStairs()
    {
        const float Flight = 4;
        const float Landing = 3;
        float run = StairLength(Flight);
        float length = run * 2 + Landing;
        // The lower platform runs on under the second flight to hold it up. Both flights end at
        // length, 8 m up, which is also where the slides end and the top platform begins.
        return Stairs(8, Flight, Blue) + Platform(8, Flight, Landing + run, Blue).At(0, 0, run + (Landing + run) / 2)
               + Stairs(8, Flight, Blue).At(0, Flight, run + Landing)
               + Ramp(3, Flight * 2, length, Teal).At(5.5f, 0, 0).MirrorX()
               + (Platform(14, Flight * 2, 9, Navy) + Gate("JUMP", 7, 3.2f, Orange).At(0, Flight * 2, 3.5f)
                  + Flag(Yellow).At(6.4f, Flight * 2, -3.8f).MirrorX()).At(0, 0, length + 4.5f)
               + Target(5).At(0, 0, length + 16);
    }

    /// <summary>
    /// Platforms are 4 wide and 4 apart, so they touch. Their front is at 4 - 5 / 2 = 1.5, and the
    /// numbers stand just before it at 1.48.
    /// </summary>
    private static Shape Terraces() =>
        Merge(new[] { Yellow, Orange, Coral, Red }.Select((color, i) =>
            Platform(4, i + 1, 5, color).At(3 - i * 4, 0, 4)
            + Lettering.Upright($"{i + 1}", 0.7f).At(3 - i * 4, i + 0.5f, 1.48f).Matte(White)))
        + Stairs(3, 1, Yellow).At(3, 0, 1.5f - StairLength(1))
        + Stairs(3, 4, Red).Yaw(180).At(-9, 0, 6.5f + StairLength(4));

    private static Shape Pyramid()
    {
        const int Levels = 6;
        const float Rise = 2;
        float tread = StairLength(Rise);
        return Merge(Enumerable.Range(0, Levels).Select(level =>
        {
            // Each level reaches one tread further on every side than the one above. That is the
            // length of a flight, so the stairs exactly fill the ledge from its edge to the next
            // wall. The top is 6 wide, the bottom 6 + 10 treads.
            float size = 6 + (Levels - 1 - level) * tread * 2;
            return (Platform(size, Rise, size, Color.Lerp(Teal, Lime, level / (Levels - 1f)))
                    + Stairs(4, Rise, Cream).At(0, 0, -size / 2 - tread).MirrorZ()).At(0, level * Rise, 0);
        })) + Flag(Red).At(0, Levels * Rise, 0);
    }

    // A long way up, and a steep way down into a kicker.
    private static Shape BigDrop()
    {
        const float Height = 22;
        // The platform spans -7 to 7 along Z. The long ramp meets it at -87 + 80 and the steep
        // one, turned round, at 55 - 48, so a change to either length needs a new offset.
        return (Platform(12, Height, 14, Navy) + Ramp(12, Height, 80, Blue).At(0, 0, -87) + Ramp(12, Height, 48, Red).At(0, 0, -55).Yaw(180)
                + CurvedRamp(12, 30, 30, Yellow).At(0, 0, 66) + StuntRing(6, 13, Teal).At(0, 0, 104)
                + Flag(Orange).At(5.5f, Height, 6.5f).MirrorX().MirrorZ()).Yaw(90);
    }
}
