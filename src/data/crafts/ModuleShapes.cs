/*
 * Models wheels, engines, saws, hinges, pistons and balloons by joining simple solids with +. Each
 * property makes a new Shape on every read, so a caller that needs one twice should keep it. Ring
 * and Lathe profiles are pairs of radius and height; blades and fans are modelled about Y and laid
 * along Z as the last step. Fixed and moving halves, such as PropellerMast and PropellerBlades,
 * are separate shapes so that one can turn while the other stands.
 */
namespace Tarnwick.Data.Crafts;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The looks of the working parts. Wheels are mounted along +X and the rest along +Y; what spins does so about its Z.</summary>
internal static class ModuleShapes
{
    /// <summary>
    /// Reaches the outer edge of the tread blocks, 0.395 + 0.025, and not the tyre ring under them,
    /// which ends at 0.4.
    /// </summary>
    public const float WheelRadius = 0.42f;
    public const float SawRadius = 0.4f;
    public const float BalloonRadius = 0.7f;
    public const float BalloonHeight = 2.2f;

    public static Shape DirectionArrow => ExtrudeY(
        [(0f, 0.34f), (0.17f, 0.08f), (0.06f, 0.08f), (0.06f, -0.24f), (-0.06f, -0.24f), (-0.06f, 0.08f), (-0.17f, 0.08f)], 0.04f, 0f)
        .At(0f, WheelRadius + 0.1f, 0f).Glow(Lime);

    public static Shape Hover => PartShapes.Foot(0.16f)
        + Ring([(0.3f, 0.06f), (0.36f, 0.04f), (0.42f, 0.14f), (0.42f, 0.22f), (0.33f, 0.22f)], sides: 24).Gloss(Purple)
        + Torus(0.375f, 0.03f, sides: 24).At(0f, 0.225f, 0f).Glow(Sky)
        + Box(0.66f, 0.035f, 0.05f).At(0f, 0.07f, 0f).Around(4).Metal(Gunmetal)
        + Cylinder(0.07f, 0.2f).Grounded().Metal(Steel);

    /// <summary>
    /// The engine's casing comes down to 0.38 - 0.27 = 0.11, so the pylon, 0.16 high, reaches into
    /// it and leaves no gap.
    /// </summary>
    public static Shape Turbine => PartShapes.Foot(0.16f)
        + Box(0.09f, 0.16f, 0.4f).Grounded().Metal(Gunmetal)
        + (Ring([(0.19f, -0.3f), (0.22f, -0.3f), (0.27f, 0f), (0.27f, 0.36f), (0.21f, 0.42f)], sides: 20).Gloss(White)
           + Torus(0.24f, 0.04f).At(0f, 0.41f, 0f).Gloss(Red)
           + Torus(0.27f, 0.015f).Gloss(Red)
           + Ring([(0.13f, -0.55f), (0.15f, -0.55f), (0.21f, -0.3f), (0.18f, -0.3f)], sides: 12).Metal(Copper)
           + Cylinder(0.2f, 0.5f).Matte(Black)
           + Cone(0.08f, 0.16f).At(0f, 0.42f, 0f).Metal(Steel)).AlongZ().At(0f, 0.38f, 0f);

    public static Shape PropellerMast => PartShapes.Foot(0.2f)
        + Lathe([(0f, 0.04f), (0.16f, 0.04f), (0.17f, 0.3f), (0.1f, 0.42f), (0f, 0.42f)]).Gloss(Green)
        + Cylinder(0.19f, 0.02f, bevel: 0f).At(0f, 0.19f, 0f).Row(3, 0f, 0.06f, 0f).Metal(Steel)
        + Cylinder(0.035f, 0.3f).At(0f, 0.52f, 0f).Metal(Steel);

    /// <summary>
    /// The pitch of 14 degrees is given before the blades are set around the hub, so all three lean
    /// the same way. The white part ends at 0.78, where the red tip begins.
    /// </summary>
    public static Shape PropellerBlades => (Dome(0.11f).Gloss(Red)
        + (Box(0.16f, 0.025f, 0.72f).At(0f, 0f, 0.42f).Gloss(White) + Box(0.16f, 0.026f, 0.16f).At(0f, 0f, 0.86f).Gloss(Red))
            .Rotate(0f, 0f, 14f).Around(3)).AlongZ();

    public static Shape SawFork => PartShapes.Foot(0.18f)
        + Box(0.24f, 0.16f, 0.26f).Grounded().Gloss(Yellow)
        + Box(0.05f, 0.66f, 0.14f).At(0.08f, 0.44f, 0f).MirrorX().Gloss(Yellow)
        + Cylinder(0.09f, 0.26f).AlongX().At(0f, 0.75f, 0f).Metal(Gunmetal);

    /// <summary>
    /// The teeth start at 0.31, inside the disc's 0.33, and end at SawRadius, so disc and teeth
    /// follow that constant together.
    /// </summary>
    public static Shape SawBlade => (Cylinder(SawRadius - 0.07f, 0.02f, sides: 24, bevel: 0f).Metal(Silver)
        + ExtrudeY([(-0.07f, SawRadius - 0.09f), (0.07f, SawRadius - 0.09f), (0.06f, SawRadius)], 0.02f, 0f).Around(14).Metal(White)
        + Cylinder(0.05f, 0.026f, sides: 10, bevel: 0f).At(0.23f, 0f, 0f).Around(5).Matte(Charcoal)
        + Cylinder(0.14f, 0.04f).Gloss(Red)).AlongZ();

    /// <summary>
    /// The envelope begins at 2.2 - 0.82 = 1.38, just above the string's end at 1.35. String and
    /// knot do not follow BalloonHeight and must be moved by hand if it changes.
    /// </summary>
    public static Shape Balloon => Sphere(0.08f).At(0f, 0.04f, 0f).Metal(Brass)
        + Rod(V(0f, 0.05f, 0f), V(0f, 1.35f, 0f), 0.014f).Matte(Cream)
        + Cone(0.09f, 0.12f, 0.03f).At(0f, 1.33f, 0f).Gloss(Coral)
        + Lathe([(0f, -0.82f), (0.28f, -0.68f), .. Outline.Arc(0f, 0f, BalloonRadius, -35f, 90f, 10)], sides: 24).At(0f, BalloonHeight, 0f)
            .Gloss(Coral)
        + Torus(BalloonRadius, 0.025f, sides: 24).At(0f, BalloonHeight, 0f).Gloss(White);

    public static Shape HingeBracket => Box(0.48f, 0.05f, 0.36f).Grounded().Metal(Gunmetal)
        + Cylinder(0.17f, 0.07f).AlongX().At(0.2f, 0.04f, 0f).MirrorX().Metal(Gunmetal)
        + Cylinder(0.06f, 0.52f, sides: 6).AlongX().At(0f, 0.06f, 0f).Metal(Brass);

    /// <summary>
    /// The barrel is 0.3 wide and the bracket's cheeks begin 0.165 from the middle, which leaves
    /// 0.015 on each side. The end plate's top is at 0.5, one cell from the origin.
    /// </summary>
    public static Shape HingeArm => Cylinder(0.15f, 0.3f).AlongX().At(0f, 0.04f, 0f).Gloss(Yellow)
        + Box(0.28f, 0.4f, 0.22f).At(0f, 0.24f, 0f).Gloss(Yellow)
        + Box(0.3f, 0.05f, 0.24f).At(0f, 0.3f, 0f).Row(2, 0f, 0.1f, 0f).Matte(Charcoal)
        + Box(0.44f, 0.07f, 0.44f).At(0f, 0.465f, 0f).Metal(Gunmetal);

    public static Shape PistonBarrel => Cylinder(0.17f, 0.44f).Grounded().Gloss(Lime)
        + Cylinder(0.2f, 0.07f).At(0f, 0.185f, 0f).Row(2, 0f, 0.3f, 0f).Metal(Gunmetal)
        + Box(0.44f, 0.07f, 0.44f).At(0f, 0.465f, 0f).Metal(Gunmetal);

    /// <summary>
    /// Hangs down from its origin, so the upper end stays put whatever the length.
    /// </summary>
    public static Shape PistonRod(float length) => Cylinder(0.09f, length, bevel: 0f).At(0f, -length / 2f, 0f).Metal(Silver);

    /// <summary>
    /// The second row of tread blocks is turned by 12 degrees, half the 24 between neighbours, to
    /// stagger the two rows. The last rotation tips the mounting axis from +Y to +X.
    /// </summary>
    public static Shape Wheel(Color rim) => (PartShapes.Foot(0.15f)
        + Cylinder(0.055f, 0.6f).Grounded().Metal(Steel)
        + (Ring(new Outline([new(0.24f, -0.17f), new(0.4f, -0.17f), new(0.4f, 0.17f), new(0.24f, 0.17f)]).Round(0.06f),
            sides: 24).Matte(Rubber)
           + (Box(0.05f, 0.15f, 0.08f, 0.01f).At(0.395f, 0.075f, 0f) + Box(0.05f, 0.15f, 0.08f, 0.01f).At(0.395f, -0.075f, 0f).Yaw(12f))
               .Around(15).Matte(Rubber.Lighter(0.06f))
           + Ring([(0.21f, -0.14f), (0.26f, -0.15f), (0.26f, 0.15f), (0.21f, 0.14f)], sides: 20).Gloss(rim)
           + Cylinder(0.22f, 0.1f, bevel: 0f).Matte(Charcoal)
           + Box(0.2f, 0.24f, 0.06f).At(0.13f, 0f, 0f).Around(5).Gloss(rim)
           + Cylinder(0.08f, 0.32f, sides: 10).Metal(Steel)).At(0f, WheelRadius, 0f)).Rotate(0f, 0f, -90f);

    /// <summary>
    /// Blades span 0.18 to 0.98 of the radius and so stay within it: for 0.2, from 0.036 to 0.196.
    /// </summary>
    public static Shape Fan(float radius, int blades) =>
        Box(radius * 0.35f, 0.012f, radius * 0.8f, 0f).Rotate(0f, 0f, 30f).At(0f, 0f, radius * 0.58f).Around(blades).Metal(Silver).AlongZ();
}
