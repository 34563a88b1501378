/*
 * Generates the airfield as a sequence of shapes: ground and hills, runway, apron, stunt rings,
 * turbines, balloons and woods. Runway and apron are each modelled around their own origin, and
 * Model moves the apron into place. One hill function shapes the land and also sets the height of
 * what stands on it. One seeded random generator passes through the apron and then the woods, so
 * an extra draw in the former changes the latter.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>An airfield in a long valley. The runway runs along Z, and the apron with its buildings lies to the left of it.</summary>
internal static class AirfieldScenery
{
    /// <summary>
    /// A fixed seed gives the same airfield on each run.
    /// </summary>
    private const int Seed = 11;
    private const float RunwayLength = 900;
    private const float RunwayWidth = 36;
    private const float ApronX = -75;
    private const float ApronZ = -330;
    private const float HalfWorldWidth = 760;
    private const float HalfWorldLength = 1300;

    public static IEnumerable<Shape> Model()
    {
        var random = new Random(Seed);
        Func<float, float, float> hills = Nature.HillsAround(150, RunwayLength / 2 + 260, 150);
        // Lowered by 0.04 so that the grass does not flicker through the runway and apron, which
        // lie at zero.
        yield return Site.Ground(300, RunwayLength / 2 + 410, Grass, Finishes.Lawn, Surfaces.Earth).At(0, -0.04f, 0);
        yield return Nature.Hills(HalfWorldWidth, HalfWorldLength, hills, snowLine: 150);
        yield return Runway();
        yield return Apron(random).At(ApronX, 0, ApronZ);
        // The rings alternate between x 70 and 95, and each is 8 higher and 170 further on than
        // the last: 24, 32, 40, then 48.
        for (int i = 0; i < 4; i++)
            yield return StuntRing(11, 24 + i * 8, i % 2 == 0 ? Orange : Blue).At(70 + i % 2 * 25, 0, -220 + i * 170);

        for (int i = 0; i < 5; i++)
        {
            (float x, float z) = (-235 + i % 2 * 25, -290 + i * 85);
            // Sunk 2 into the hill, so that no side of the foot hangs in the air on a slope.
            yield return Landmarks.WindTurbine(bladeAngle: i * 47).Yaw(-30).At(x, hills(x, z) - 2, z);
        }

        yield return Landmarks.Balloon(Red, White).At(-105, 72, -190) + Landmarks.Balloon(Blue, Yellow).At(150, 85, -40);

        // The last case opens the strip left of the runway, but only past the apron, whose far
        // edge is at -330 + 95 = -235. A plant at x -60 is kept out at z -300 and allowed at z 0.
        static bool IsOutOfTheWay(float x, float z) => x is > 110 or < -145 || (x < -50 && z > -220);
        foreach (Shape plant in Nature.Woods(random, 130, new Vector2(300, 620), hills, IsOutOfTheWay))
            yield return plant;
    }

    private static Shape Runway()
    {
        // Drawn as if the runway began at zero and ran towards +Z, so that one model can serve
        // both ends.
        Shape end = Marking(1.7f, 24, White).Row(4, 3.4f, 0, 0).At(9.5f, 0, 16).MirrorX()
                    + Marking(5, 36, White).At(9, 0, 170).MirrorX() + Marking(1.4f, 18, White).Row(3, 2.4f, 0, 0).At(10, 0, 90).MirrorX()
                    + Light(Green).Row(10, 4, 0, 0).At(0, 0, -2);
        // The 28 dashes are centred and reach 385 either way, which leaves the numbers, 408 from
        // the middle, on bare asphalt. The second end is moved first and turned afterwards, which
        // swings it round to the far end, facing back. The numbers differ by 18 because the two
        // headings are opposite.
        return Site.Ground(RunwayWidth / 2, RunwayLength / 2, Asphalt, Finishes.Tarmac, Surfaces.Stone)
               + Marking(0.8f, 14, White).Row(28, 0, 0, 28)
               + (Marking(0.6f, RunwayLength - 4, White).At(-1.2f, 0, 0) + Light(Lamp).Row(30, 0, 0, 30).At(1, 0, 0))
               .At(RunwayWidth / 2, 0, 0).MirrorX()
               + (end + Number("36")).At(0, 0, -RunwayLength / 2) + (end + Number("18")).At(0, 0, -RunwayLength / 2).Yaw(180);

        static Shape Number(string text) => Lettering.Flat(text, 12).At(0, PaintLift, 42).Matte(White);
    }

    /// <summary>
    /// A Block stands on its base while a Box is centred, so the lamp at 0.4 rests exactly on the
    /// post of 0.3.
    /// </summary>
    private static Shape Light(Color color) =>
        Block(0.1f, 0.3f, 0.1f, 0).Matte(Yellow) + Box(0.26f, 0.2f, 0.26f, 0).At(0, 0.4f, 0).Glow(color);

    private static Shape Apron(Random random)
    {
        const float HalfWidth = 38;
        // The gap between the edges of apron and runway: 75 - 38 - 18 = 19.
        float link = -ApronX - HalfWidth - RunwayWidth / 2;
        // The yellow line is 19 + 28 = 47 long and shifted by -14, so it starts at the runway's
        // edge and ends 28 inside the apron, at the long line on x 10.
        Shape taxiway = Site.Ground(link / 2, 10, Asphalt, Finishes.Tarmac, Surfaces.Stone)
                        + Marking(link + 28, 0.35f, Yellow).At(-14, 0, 0) + Marking(0.4f, 19, Yellow).Row(2, 0.9f, 0, 0)
                        + Light(Blue).Row(3, 7, 0, 0).At(0, 0, 11).MirrorZ();
        // Several measures depend on each other. The taxiways at 75 either way meet the ends of
        // the 150 long line. Each hangar's mouth is at x -22, and its own line of 32 ends at x 10,
        // on that same line. Hangars are 30 wide and 36 apart, and the middle two street lamps
        // stand in the gaps between them, at z -48 and -12.
        return Site.Ground(HalfWidth, 95, Concrete, Finishes.Panelled, Surfaces.Stone)
               + taxiway.At(HalfWidth + link / 2, 0, 75).MirrorZ() + Marking(0.35f, 150, Yellow).At(10, 0, 0)
               + Merge(new[] { Red, Blue, Teal }.Select((color, i) =>
                   (Hangar(color, $"{i + 1}") + Marking(0.35f, 32, Yellow).At(0, 0, -16)).Yaw(-90).At(-22, 0, -66 + i * 36)))
               + ControlTower(random).At(-16, 0, 44) + Helipad().At(24, 0, 34)
               + Windsock().At(46, 0, 20) + FuelTank().Row(3, 7, 0, 0).At(-22, 0, 84)
               + Container(Orange).Yaw(90).At(-6, 0, 66) + Container(Blue).Yaw(84).At(-5, 0, 69.2f)
               + Container(White).Yaw(92).At(-5.5f, 2.6f, 67.5f)
               + CurvedRamp(8, 22, 26, Orange).At(26, 0, -30)
               + StreetFurniture.StreetLamp.Scale(1.7f).Yaw(-90).Row(4, 0, 0, 36).At(-20, 0, -30);
    }

    // Open towards -Z, with its mouth at the origin.
    private static Shape Hangar(Color color, string number)
    {
        const float Radius = 15;
        const float Length = 26;
        const float Flattening = 0.75f;
        // Flattened to three quarters, so a radius of 15 gives a roof 11.25 high.
        Outline Arch(float radius, float from, float to) => Outline.Arc(0, 0, radius, from, to, 14).Scale(1, Flattening);
        // The outer arch runs one way and the inner one back, which closes the outline into a
        // hollow shell.
        Shape Shell(float outer, float inner, float length) => ExtrudeZ([.. Arch(outer, 0, 180), .. Arch(inner, 180, 0)], length, 0);

        // Cutting the arch at 42 and 138 degrees fills only the part above a height of about 7.4,
        // so the doorway below stays open.
        Shape gable = ExtrudeZ(Arch(Radius - 0.2f, 42, 138), 0.3f, 0).Matte(White).Wall(Surfaces.Metal)
                      + Lettering.Upright($"HANGAR {number}", 1.5f).At(0, 8.9f, -0.18f).Matte(color);
        // The shell's collision is concave, as a convex one would seal the inside. The concrete at
        // the back covers depths 16 to 26, where the hangar reaches beyond the edge of the apron.
        return Shell(Radius, Radius - 0.4f, Length).At(0, 0, Length / 2).Matte(Silver).Floor(Surfaces.Metal, concave: true)
               + Shell(Radius + 0.15f, Radius - 0.6f, 0.35f).Row(5, 0, 0, Length / 6).At(0, 0, Length / 2).Matte(Steel)
               + Shell(Radius + 0.4f, Radius - 0.8f, 1.2f).Row(2, 0, 0, Length).At(0, 0, Length / 2).Matte(color)
               + ExtrudeZ(Arch(Radius - 0.2f, 0, 180), 0.3f, 0).At(0, 0, Length).Matte(color.Lighter(0.5f)).Wall(Surfaces.Metal)
               + gable + Site.Ground(Radius, 5, Concrete, Finishes.Panelled, Surfaces.Stone).At(0, 0, Length - 5);
    }

    private static Shape ControlTower(Random random)
    {
        const float Height = 18;
        // The platform's surface is at zero, so the whole cab can be set on the tower at its
        // height. Railings guard three sides. The one towards -X stays open for the stairs.
        Shape cab = Block(11, 0.4f, 11).At(0, -0.4f, 0).Matte(White).Floor()
                    + Railing(V(-5.4f, 0, 5.4f), V(5.4f, 0, 5.4f), Red).MirrorZ() + Railing(V(5.4f, 0, -5.4f), V(5.4f, 0, 5.4f), Red)
                    + (Cylinder(3.4f, 1, 8, 0).At(0, 0.5f, 0).Matte(White) + Cone(3.3f, 2.4f, 4, 8).Faceted().At(0, 2.2f, 0).Gloss(Window)
                       + Cone(4.5f, 0.9f, 2.5f, 8).At(0, 3.85f, 0).Matte(Red)).Wall()
                    + Rod(V(3.35f, 1, 0), V(4.05f, 3.4f, 0), 0.09f, 4).Yaw(22.5f).Around(8).Matte(White)
                    + Sphere(1.2f).At(0, 5.2f, 0).Matte(White) + Rod(V(2, 4, 0), V(2, 9, 0), 0.05f).Matte(Charcoal);
        // The group of door and long windows is turned to face +X, where the office is 16 long.
        // The last windows go on both short ends.
        Shape office = Block(10, 6, 16).Matte(Cream).Wall() + Buildings.FlatRoof(random, 10, 16, Red).At(0, 6, 0)
                       + (Buildings.Windows(16, 1).At(0, 3, 0) + Buildings.Windows(6, 1).At(4.5f, 0, 0).MirrorX() + Buildings.Door(Blue))
                       .At(0, 0, -5).Yaw(-90) + Buildings.Windows(10, 2).At(0, 0, -8).MirrorZ();
        // Six stripes of 3 make up the 18. Each is sunk by 0.1, so the lowest starts below ground
        // and the highest ends inside the cab's floor slab.
        return Stripes(6, White, Red, i => Block(5, Height / 6, 5, 0).At(0, i * Height / 6 - 0.1f, 0)).Wall()
               + cab.At(0, Height, 0) + StairTower(6, Slate, Silver, hasBoards: false).Yaw(-90).At(-10.25f, 0, 0)
               + office.At(-6, 0, -14);
    }

    /// <summary>
    /// The pad is 0.2 thick, so its markings are raised by that much. The light is moved out and
    /// turned before being copied, which spaces eight of them evenly around the rim.
    /// </summary>
    private static Shape Helipad() =>
        Cone(11.6f, 0.2f, 11, 8).At(0, 0.1f, 0).Paint(Teal.Darker(0.25f), Finishes.Tarmac).Floor()
        + (Hoop(8.5f, 0.7f, Yellow) + Lettering.Flat("H", 8).At(0, PaintLift, 0).Matte(White)).At(0, 0.2f, 0)
        + Light(Green).At(0, 0, 11.8f).Yaw(22.5f).Around(8);

    /// <summary>
    /// Each ring starts as wide as the one before it ends, 0.48 after the first, so the sock tapers
    /// without steps. Tilted 100 degrees from upright, it hangs 10 below level.
    /// </summary>
    private static Shape Windsock() =>
        Block(0.16f, 7, 0.16f).Matte(White).Wall(Surfaces.Metal)
        + Stripes(5, Orange, White, i => Cone(0.55f - i * 0.07f, 0.7f, 0.48f - i * 0.07f, 10).At(0, 0.4f + i * 0.7f, 0))
            .Rotate(100, 50, 0).At(0, 6.8f, 0);

    /// <summary>
    /// The red band is 0.04 wider than the tank so that it shows. The supports are 1.6 high and the
    /// tank's underside is at 0.7, so they reach into it and leave no gap.
    /// </summary>
    private static Shape FuelTank() =>
        Capsule(2.2f, 11, 12).AlongZ().At(0, 2.9f, 0).Gloss(White).Wall(Surfaces.Metal)
        + Cylinder(2.24f, 1.4f, 12, 0).AlongZ().At(0, 2.9f, 0).Gloss(Red)
        + Block(3.4f, 1.6f, 0.6f).At(0, 0, 2.6f).MirrorZ().Matte(Slate).Wall();
}
