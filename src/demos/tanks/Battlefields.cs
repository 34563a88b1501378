/*
 * Describes two landscapes as lists of shapes, each held by a Scenery that is given the method to
 * build it. Both methods take the ground, hills, road and woods from Valley, then add buildings
 * and props of their own. A Random with a fixed seed is handed from step to step, so the order of
 * the shapes is part of the result.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The two valleys in which the missions are fought. Each is level within 110 m of its middle, with a road along Z.</summary>
internal static class Battlefields
{
    private const float HalfField = 110;
    private const float HalfWorld = 620;
    private const float RoadWidth = 9;

    private static readonly Color Dirt = Color.Lerp(Sand, Soil, 0.35f);

    public static Scenery Village { get; } = new("Millbrook", VillageModel);

    public static Scenery Depot { get; } = new("Fuel depot", DepotModel);

    private static IEnumerable<Shape> VillageModel()
    {
        var random = new Random(5);
        (float X, float Z, float Yaw)[] houses =
            [(-17, -20, -90), (18, -24, 90), (-38, -14, 180), (40, -14, 180), (-19, 26, -90), (38, 15, 0), (-42, 15, 0), (17, 42, 90)];
        // Valley draws from the random numbers first, then the houses, the bushes and the trees,
        // so a new draw anywhere changes whatever comes after it. The crossing lies one PaintLift
        // up and the disc two, which keeps overlapping paint from flickering.
        return
        [
            .. Valley(random),
            Marking(150, RoadWidth, Dirt).At(0, PaintLift, 0), Disc(14, Concrete).At(0, 2 * PaintLift, 0),
            Buildings.ClockTower().At(19, 0, 21),
            .. houses.Select(house => Buildings.House(random).Yaw(house.Yaw).At(house.X, 0, house.Z)),
            .. houses.Select(house => Nature.Bush(random).Scale(1.6f).At(house.X + 7, 0, house.Z - 7)),
            Field(Yellow.Darker(0.15f)).At(-42, 0, -62), Field(Soil).At(44, 0, -58), Field(Lime.Darker(0.1f)).At(-48, 0, 58),
            HayBale().At(-20, 0, -56), HayBale().Yaw(40).At(-24, 0, -70), HayBale().Yaw(80).At(22, 0, -48),
            Nature.Tree(random).Scale(1.4f).At(-12, 0, -40), Nature.Tree(random).Scale(1.4f).At(30, 0, -36),
            Landmarks.WindTurbine(20).At(70, 0, 95),
        ];
    }

    private static IEnumerable<Shape> DepotModel()
    {
        var random = new Random(9);
        // At, Yaw and MirrorX bind tighter than +, so they act on one piece and not on the whole
        // yard. The 20 m barrier at x = 21 covers 11 to 31, its mirror image covers -31 to -11,
        // and the gate stands between them.
        Shape yard = Marking(64, 40, Concrete).At(0, PaintLift, 0) + Gate("DEPOT", 16, 7, Teal).At(0, 0, 20)
            + Barrier(20).At(21, 0, 20).MirrorX() + Silo().Row(3, 9, 0, 0).At(0, 0, -14)
            + Container(Orange).At(-26, 0, 2) + Container(Blue).Yaw(8).At(-22, 0, -6) + Container(White).Yaw(90).At(24, 0, -4)
            + StreetFurniture.StreetLamp.Scale(1.7f).Yaw(90).At(29, 0, 12).MirrorX();
        return
        [
            .. Valley(random),
            yard.At(0, 0, -75),
            Barrier(7).At(-24, 0, -30), Barrier(7).At(24, 0, -30),
            Buildings.House(random).Yaw(-90).At(-24, 0, 22), Buildings.House(random).Yaw(90).At(26, 0, 44),
            Field(Soil).At(-50, 0, 60), HayBale().At(16, 0, 8), HayBale().Yaw(60).At(-14, 0, 52),
            Minefield().At(TankMissions.Minefield),
        ];
    }

    private static IEnumerable<Shape> Valley(Random random)
    {
        // The same height function shapes the hills and is handed to the woods, so that the trees
        // follow the slopes.
        Func<float, float, float> hills = Nature.HillsAround(HalfField, HalfField, 110);
        // The test for the woods is true beyond 84 m to either side, or past 118 m along Z if more
        // than 12 m from the road's middle: (50, 0) fails, (50, 130) passes and (5, 130) fails.
        return
        [
            Site.Ground(HalfField + 90, HalfField + 90, Grass, Finishes.Lawn, Surfaces.Earth),
            Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 130),
            Marking(RoadWidth, 2 * HalfField + 50, Dirt),
            .. Nature.Woods(random, 90, new Vector2(230), hills, (x, z) => MathF.Abs(x) > 84 || (MathF.Abs(z) > 118 && MathF.Abs(x) > 12)),
        ];
    }

    /// <summary>
    /// Sixteen stripes 2.4 m apart span 36 m, which fits the 40 m width.
    /// </summary>
    private static Shape Field(Color crop) =>
        Marking(40, 30, crop) + Marking(0.7f, 29, crop.Darker(0.15f)).Row(16, 2.4f, 0, 0).At(0, PaintLift, 0);

    /// <summary>
    /// The axis is 1.05 m up and the radius 1.1 m, so the bale sinks 5 cm and shows no gap beneath.
    /// </summary>
    private static Shape HayBale() => Cylinder(1.1f, 2f, 14).AlongX().At(0, 1.05f, 0).Matte(Yellow.Lighter(0.2f)).Wall(Surfaces.Earth);

    private static Shape Barrier(float length) => Block(length, 1.2f, 1.2f).Taper(1f, 0.5f).Matte(Silver).Wall();

    /// <summary>
    /// The red band's radius is 5 cm larger than the wall's, or the wall would hide it.
    /// </summary>
    private static Shape Silo() =>
        (Cylinder(3.6f, 7, 20).At(0, 3.5f, 0) + Dome(3.6f).Scale(1, 0.35f, 1).At(0, 7, 0)).Gloss(White).Wall(Surfaces.Metal)
        + Cylinder(3.65f, 1.2f, 20, 0).At(0, 4.8f, 0).Gloss(Red);

    private static Shape Minefield() =>
        Hoop(9, 0.5f, Red) + Cylinder(0.45f, 0.15f, 10).Matte(Charcoal).At(0, 0.05f, 5).Around(7)
        + Flag(Red).Scale(0.5f).At(0, 0, 9).Around(4);
}
