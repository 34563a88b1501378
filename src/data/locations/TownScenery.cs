/*
 * Builds the town as a stream of shapes: ground, hills and the stunt park, then a block for each
 * other letter of Plan, and last the woods. TownBlock picks a block's contents by its letter and
 * adds the pavement, fittings and road paint. One seeded Random runs through the blocks and then
 * the woods, so adding, dropping or reordering a draw changes what is drawn after it. AddEffects
 * puts water on the fountain that Square builds.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static StreetFurniture;
using static Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A small town on a grid of streets, round a square with a clock tower, with a stunt park across the road.</summary>
internal static class TownScenery
{
    private const int Seed = 7;
    private const float BlockSize = 44;
    private const float RoadWidth = 12;
    private const float Pitch = BlockSize + RoadWidth;
    private const float Kerb = 0.12f;
    /// <summary>
    /// Two and a half pitches, 140 m, reach the middle of the outermost road, and half a road more
    /// takes in its far side: 146 m.
    /// </summary>
    private const float HalfTown = Pitch * 2.5f + RoadWidth / 2;
    private const float HalfWorld = 760;
    private const char StuntPark = 'K';

    // North is up. Houses, Shops, Towers, Park, the sQuare, and the stunt parK.
    private static readonly string[] Plan =
    [
        "HHSHP",
        "HSTTH",
        "PSQKK",
        "HSSKK",
        "HHPHH",
    ];

    public static IEnumerable<Shape> Model()
    {
        var random = new Random(Seed);
        Func<float, float, float> hills = Nature.HillsAround(HalfTown + 45, HalfTown + 45, 130);
        yield return Site.LawnAround(HalfTown, 190);
        yield return Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 135);
        yield return Site.Ground(HalfTown, HalfTown, Asphalt, Finishes.Tarmac, Surfaces.Stone);
        // The K blocks have their centres at x 56 and 112 and at z 0 and -56, so the middle of the
        // park is at 84, -28. If the Ks move in Plan, this has to move with them.
        yield return Stunts().At(Pitch * 1.5f, 0, -Pitch / 2);

        yield return Landmarks.Balloon(Red, Yellow).At(93, 72, 149);

        // Plan has to stay five by five: its row count bounds both loops, and the 2 below is the
        // middle index. Row 0 lands at z 112, the northern edge, and column 0 at x -112.
        for (int row = 0; row < Plan.Length; row++)
        {
            for (int column = 0; column < Plan.Length; column++)
            {
                if (Plan[row][column] != StuntPark)
                    yield return TownBlock(random, Plan[row][column]).At((column - 2) * Pitch, 0, (2 - row) * Pitch);
            }
        }

        static bool IsOutOfTown(float x, float z) => MathF.Max(MathF.Abs(x), MathF.Abs(z)) > HalfTown + 6;
        foreach (Shape plant in Nature.Woods(random, 60, new Vector2(320), hills, IsOutOfTown))
            yield return plant;
    }

    /// <summary>
    /// The square is the middle block of Plan, so its fountain stands at the origin, raised by Kerb
    /// like the rest of the lot.
    /// </summary>
    public static void AddEffects(SceneObject root) => Fountain.AddWater(root.AddChild("Fountain", Vector3.Up * Kerb));

    private static Shape TownBlock(Random random, char use)
    {
        Shape lot = use switch
        {
            'H' => Houses(random),
            'S' => Shops(random),
            'T' => Towers(random),
            'P' => Park(random),
            _ => Square(random),
        };
        Outline plan = Outline.Rectangle(BlockSize, BlockSize).Round(3);
        // The innermost ring dips by PaintLift, so the solid does not lie in one plane with the
        // paving sheet that covers it.
        Vector3[] bed = plan.Inset(0.5f).AtY(Kerb - PaintLift);
        Shape pavement = Loft([plan.AtY(-0.1f), plan.AtY(0), plan.Inset(0.15f).AtY(Kerb), plan.Inset(0.45f).AtY(Kerb), bed], 20)
                             .Matte(White).Floor()
                         + Sheet(plan.Inset(0.45f)).At(0, Kerb, 0).Paint(Concrete, Finishes.Paved);

        // Near the kerb, as a tank would get stuck between a post and the shops.
        float edge = BlockSize / 2 - 0.5f;
        Shape fittings = StreetLamp.Row(2, 24, 0, 0).At(0, 0, -edge).Around(4)
                         + (use is 'H' or 'P' ? Hydrant.At(5, 0, -edge) : TrafficLight.At(edge - 1.5f, 0, -edge).Around(4));
        // The pavement's rings already hold their heights, so only the lot and the fittings are
        // lifted by Kerb. The paint stays down on the road.
        return pavement + (lot + fittings).At(0, Kerb, 0) + RoadMarkings().Around(4);
    }

    // Each block paints the half of the road that is nearest to it.
    private static Shape RoadMarkings() =>
        (Marking(3, 0.12f, Yellow).Row(6, 5.4f, 0, 0).At(0, 0, -RoadWidth / 2 + 0.06f) + Marking(32, 0.12f, White).At(0, 0, -0.6f)
         + Marking(2.8f, 0.55f, White).Row(5, 0, 0, 1.1f).At(BlockSize / 2 - 3.5f, 0, -3.25f).MirrorX()).At(0, 0, -BlockSize / 2);

    private static Shape Lawn() => Sheet(Outline.Rectangle(38, 38).Round(2)).At(0, Layer, 0).Paint(Grass, Finishes.Lawn);

    // Hedges, as a car could mount a fence, or be caught between it and the house.
    private static Shape Houses(Random random) => Lawn() + Merge(Enumerable.Range(0, 4).Select(side =>
        (Buildings.House(random).At(-8.5f, 0, -10) + Marking(1.6f, 5, Sand).At(-8.5f, Layer, -16.5f)
         + Nature.Tree(random).At(1.5f, 0, -15) + Nature.Bush(random).Row(6, 1.3f, 0, 0).At(-13.2f, 0, -18.4f)
         + Nature.Bush(random).Row(6, 1.3f, 0, 0).At(-3.8f, 0, -18.4f)).Yaw(side * 90)));

    // Terraces wind round a yard, from where stairs lead to the lowest roof.
    private static Shape Shops(Random random) => Merge(Enumerable.Range(0, 4).Select(side =>
        (Buildings.Shop(random, 11.6f, 11, random.Next(2, 5)).At(-12, 0, -12.4f)
         + (side == 0 ? RoofStairs(random) : Buildings.Shop(random, 11.8f, 11, random.Next(2, 4)).At(0, 0, -12))).Yaw(side * 90)));

    /// <summary>
    /// StairLength(9) is 45 steps of 0.34, or 15.3, so the flight runs from z -18 to -2.7. The
    /// platform has to begin there, so its centre lies half of its 8.6 length further on.
    /// </summary>
    private static Shape RoofStairs(Random random) =>
        Stairs(3, 9, Coral).At(-3.6f, 0, -18) + Platform(10, 9, 8.6f, Cream).At(0, 0, StairLength(9) - 18 + 4.3f)
        + Planter(random).At(2.5f, 0, -14) + Bench.At(2.5f, 0, -16.2f);

    /// <summary>
    /// ClimbedStoreys keeps the first building and the stairs beside it at the same count. The last
    /// flight has index 9, which is odd, so with hasBoards false its landing has neither rail nor
    /// board across the end.
    /// </summary>
    private static Shape Towers(Random random)
    {
        const int ClimbedStoreys = 10;
        const float Width = 14;
        return Buildings.Tower(random, Width, ClimbedStoreys, White).At(-9, 0, -9)
               + StairTower(ClimbedStoreys, Red, Silver, hasBoards: false).Yaw(90).At(3.2f, 0, -9)
               + Buildings.Tower(random, 15, random.Next(13, 17), random.Pick([Cream, Navy])).Yaw(180).At(9, 0, 9)
               + Buildings.Tower(random, 13, random.Next(6, 9), Coral).Yaw(90).At(-10, 0, 10)
               + Planter(random).At(14, 0, -15) + Planter(random).At(14, 0, -6) + Bench.At(8, 0, -17);
    }

    /// <summary>
    /// The paths overlap the ring from 9.8 to 10 m, so they lie 0.01 higher. Of the twelve plants
    /// every third is a fir on a diagonal, where the square lawn has room for one 20 m out. The
    /// extra 15 degrees keep the other trees off the four paths.
    /// </summary>
    private static Shape Park(Random random) =>
        Lawn()
        + (Hoop(10, 2.2f, Sand) + Marking(2.2f, 9.2f, Sand).At(0, 0.01f, 14.4f).Around(4) + Disc(6, Water).Gloss(Water)).At(0, Layer, 0)
        + Bench.At(0, 0, 10.8f).Yaw(45).Around(4)
        + Merge(Enumerable.Range(0, 12).Select(i => (i % 3 == 1 ? Nature.Fir(random) : Nature.Tree(random))
            .At(0, 0, i % 3 == 1 ? 20 : random.Between(13, 17)).Yaw(i * 30 + 15)))
        + Merge(Enumerable.Range(0, 7).Select(i => Nature.Boulder(random).Scale(0.5f).At(0, 0, 6).Yaw(i * 47)));

    /// <summary>
    /// The steps to the clock tower are set back by their own length, 6 × 0.34 = 2.04, so the top
    /// one meets the platform's edge at -5.5.
    /// </summary>
    private static Shape Square(Random random) =>
        Sheet(Outline.Circle(12, 40)).At(0, Layer, 0).Paint(Sand, Finishes.Paved) + Hoop(12.6f, 0.6f, Brick)
        + Fountain.Stonework + Bench.At(0, 0, 8.5f).Yaw(45).Around(4)
        + (Platform(11, 1.2f, 11, Cream) + Buildings.ClockTower().At(0, 1.2f, 0)
           + Stairs(6, 1.2f, Concrete).At(0, 0, -5.5f - StairLength(1.2f))).At(-13, 0, 14)
        + Planter(random).At(16, 0, 16) + Planter(random).At(7, 0, 17) + Planter(random).At(-17, 0, -17) + Planter(random).At(17, 0, -17)
        + Stall(Red).Yaw(-90).At(-17, 0, -2) + Stall(Teal).Yaw(-90).At(-17, 0, -8) + Stall(Orange).At(0, 0, 17);

    private static Shape Stunts()
    {
        // Two blocks and the road between them: 44 + 56 = 100.
        const float Size = BlockSize + Pitch;
        // Several pieces depend on each other's places. The stair tower is turned so that its
        // boards point to +Z, over the target. The red ramp comes down towards +Z, and the lime
        // kicker starts 10 m past its foot. The low yellow jumps have a middle of 0, so hasGap
        // spares them a platform without length.
        return Sheet(Outline.Rectangle(Size, Size).Round(4)).At(0, Layer, 0).Paint(Concrete.Lighter(0.1f), Finishes.Panelled)
               + Gate("STUNT PARK", 13, 5.5f, Red).Yaw(90).At(-Size / 2 + 1, 0, 28)
               + (Jump(9, 3.2f, 12, 14, Orange, hasGap: true) + StuntRing(3.6f, 7, Red)).Yaw(90).At(-2, 0, 28)
               + Jump(8, 1.6f, 7, 8, Teal, hasGap: false).At(-32, 0, -2)
               + Jump(7, 0.6f, 3, 0, Yellow, hasGap: true).Row(4, 0, 0, 8).At(-14, 0, -6)
               + CurvedRamp(26, 7, 80, Blue).Yaw(90).At(40, 0, 28)
               + CurvedRamp(16, 5, 82, Purple).At(0, 0, 5).MirrorZ().Yaw(90).At(-28, 0, -38)
               + (Ramp(9, 9, 32, Red) + Platform(9, 9, 8, Red).At(0, 0, 36) + Flag(Yellow).At(4, 9, 39.5f).MirrorX()
                  + (Stairs(3, 9, Red).At(0, 0, 36 - StairLength(9)) + Platform(3, 9, 4, Red).At(0, 0, 38)).At(6, 0, 0)).Yaw(180).At(34, 0, -8)
               + CurvedRamp(9, 16, 28, Lime).At(34, 0, 2)
               + StairTower(6, Yellow, Slate).Yaw(180).At(10, 0, -36) + Target(7).At(10, Layer, -20)
               + Container(Blue).At(4, 0, 4) + Container(Red).At(6.7f, 0, 4) + Container(Green).Yaw(8).At(5.4f, 2.6f, 4)
               + Container(Orange).Yaw(70).At(14, 0, 6)
               + Merge(new[] { Red, Yellow, Teal, Blue, Orange }.Select((color, i) => Flag(color).At(-Size / 2 + 1, 0, 14 - i * 14)));
    }
}
