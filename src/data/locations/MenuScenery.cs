/*
 * Yields the scene behind the main menu: ground and hills, then the stage and stunt props, the
 * street and the woods. One seeded Random runs through shops, tower, planters and woods in that
 * order, so a change to an early building can also move the trees. Each enumeration starts a new
 * Random and gives the same scene again.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static StreetFurniture;
using static Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A street corner with a stage at the origin, seen from -Z. The left of the picture is kept calm for the menu.</summary>
internal static class MenuScenery
{
    /// <summary>
    /// The menu's Start pose uses this too, so whoever stands there stays on top of the stage if it
    /// changes.
    /// </summary>
    public const float StageHeight = 0.2f;

    private const int Seed = 5;
    private const float HalfWorld = 620;

    public static IEnumerable<Shape> Model()
    {
        var random = new Random(Seed);
        Func<float, float, float> hills = Nature.HillsAround(70, 70, 110);
        yield return Site.Ground(220, 220, Grass, Finishes.Lawn, Surfaces.Earth).At(0, -0.05f, 0);
        yield return Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 110);
        yield return Site.Ground(30, 26, Concrete, Finishes.Panelled, Surfaces.Stone).At(12, 0, 12);
        yield return Cylinder(2.6f, StageHeight, 40).At(0, StageHeight / 2, 0).Matte(Orange).Floor()
                     + Hoop(2.3f, 0.12f, White).At(0, StageHeight, 0);
        yield return (Stairs(3.5f, 3, Blue) + Platform(3.5f, 3, 4, Navy).At(0, 0, StairLength(3) + 2) + Flag(Yellow).At(1.4f, 3, 8.5f))
            .Yaw(65).At(5, 0, 8);
        yield return (CurvedRamp(4, 9, 35, Teal) + StuntRing(2, 5, Red).At(0, 0, 10)).Yaw(-60).At(-3, 0, 13);
        yield return Landmarks.Balloon(Red, Yellow).At(26, 46, 130);
        yield return Buildings.Shop(random, 12, 10, 2).At(12, 0, 32) + Buildings.Shop(random, 12, 10, 3).At(24.2f, 0, 32)
                     + Buildings.Tower(random, 13, 9, White).At(30, 0, 50) + Buildings.ClockTower().At(2, 0, 60)
                     + Planter(random).At(19, 0, 19) + Planter(random).At(-14, 0, 20) + StreetLamp.Row(2, 13, 0, 0).At(12, 0, 23);

        // Keeps plants behind the stage and out of the street: (-30, 10) and (0, 70) pass, (0, 40)
        // doesn't.
        foreach (Shape plant in Nature.Woods(random, 60, new Vector2(170), hills, (x, z) => z > 0 && (x is < -22 or > 46 || z > 68)))
            yield return plant;
    }
}
