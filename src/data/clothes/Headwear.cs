/*
 * Models headgear in the coordinates of a standing body, so Garment.OnHead can pass the shapes to
 * the tailor as they are. Round hats are built with the brim at the origin and go through OnCrown,
 * which stretches, tips and lifts them. The helmets, the gas mask and the glasses skip that step
 * and carry their own heights, some of them cut from the Skull outline. Both pairs of glasses
 * share Spectacles, which adds the frame to a given lens. Shapes are built afresh on each call,
 * and no state is kept between calls.
 */
namespace Tarnwick.Data.Clothes;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Hats, helmets, masks and glasses, modelled where they sit on a standing person. Hats leave room for hair.</summary>
internal static class Headwear
{
    /// <summary>
    /// Moves the hats that go through OnCrown together. The helmets, mask and glasses do not follow
    /// it.
    /// </summary>
    private const float BrimHeight = 1.738f;
    private const float EyeX = 0.04f;

    private static BodyOutline Skull => Physique.Head;

    /// <summary>
    /// The pairs are radius and height, traced from the middle of the underside out to the brim and
    /// back to the axis, which closes the shape. The red band's radius of 0.12 keeps it outside the
    /// wall, which is 0.112 to 0.116 there.
    /// </summary>
    public static Shape TopHat() => OnCrown(
        Lathe([(0, 0), (0.165f, 0), (0.175f, 0.016f), (0.116f, 0.014f), (0.112f, 0.1f), (0.128f, 0.225f), (0, 0.23f)], 20).Gloss(Black)
        + Cylinder(0.12f, 0.04f, 20).At(0, 0.036f, 0).Matte(Red));

    public static Shape RanchHat()
    {
        // The warp lifts the sides and dips the front and back: at X 0.22 the edge rises by about
        // 0.068, at Z 0.22 it drops by about 0.015. The extra points at radius 0.12 and 0.17 give
        // the brim places to bend; without them it would run straight from the middle to the edge.
        Shape brim = Lathe([(0, 0), (0.12f, 0), (0.17f, 0), (0.22f, 0), (0.22f, 0.01f), (0.17f, 0.011f), (0.12f, 0.012f), (0, 0.012f)], 24)
            .Warp(point => point + Vector3.Up * (point.X * point.X * 1.4f - point.Z * point.Z * 0.3f));
        // The last point lies lower than the one before, 0.115 against 0.138, which dents the top.
        Shape crown = Lathe([(0, 0), (0.12f, 0), (0.112f, 0.09f), (0.09f, 0.135f), (0.055f, 0.138f), (0, 0.115f)], 20);
        return OnCrown((brim + crown).Matte(Wood) + Cylinder(0.123f, 0.026f, 20).At(0, 0.034f, 0).Matte(DarkWood));
    }

    /// <summary>
    /// The peak is a disc of radius 0.1 pushed 0.075 forward, so it reaches 0.175 where the rim
    /// ends at 0.134. The last dome, squeezed to a fifth of its width, stands out as the ridge.
    /// </summary>
    public static Shape HardHat() => OnCrown(
        (Dome(0.124f, 20).Scale(1, 0.92f, 1) + Cylinder(0.134f, 0.012f, 20) + Cylinder(0.1f, 0.012f).At(0, 0, 0.075f)
            + Dome(0.133f, 14).Scale(0.2f, 0.95f, 0.97f)).Gloss(Yellow));

    /// <summary>
    /// The wall leans outwards and is about 0.122 from the axis at the badge's height, so the badge
    /// sits at 0.126 to show in front of it.
    /// </summary>
    public static Shape PeakedCap(Color color) => OnCrown(
        Lathe([(0, 0), (0.112f, 0), (0.112f, 0.04f), (0.14f, 0.075f), (0.135f, 0.088f), (0, 0.1f)], 20).Matte(color)
        + (Cylinder(0.115f, 0.028f, 20).At(0, 0.014f, 0) + Cylinder(0.09f, 0.008f).Rotate(12, 0, 0).At(0, -0.004f, 0.085f)).Gloss(Black)
        + Cylinder(0.017f, 0.008f, 6).AlongZ().At(0, 0.052f, 0.126f).Metal(Brass));

    public static Shape ChefsHat() => OnCrown((Cylinder(0.108f, 0.12f, 20).At(0, 0.06f, 0)
        + Sphere(0.065f, 10).At(0.072f, 0.15f, 0).Around(7) + Sphere(0.085f, 12).At(0, 0.165f, 0)).Matte(White));

    /// <summary>
    /// Spikes and gems both start at X 0 and are repeated eight times, so a gem falls below each
    /// spike. The red dome's radius of 0.11 just meets the ring's inner face, 0.116 - 0.006.
    /// </summary>
    public static Shape Crown() => OnCrown(
        (Ring(Outline.Rectangle(0.012f, 0.055f).Move(0.116f, 0.03f), 16)
            + (Cone(0.03f, 0.07f, sides: 4).Scale(1, 1, 0.3f).At(0, 0.088f, 0.116f) + Sphere(0.011f, 6).At(0, 0.126f, 0.116f)).Around(8))
        .Metal(Brass)
        + Sphere(0.012f, 6).At(0, 0.03f, 0.122f).Around(8).Gloss(Teal) + Dome(0.11f).At(0, 0.01f, 0).Matte(Red));

    /// <summary>
    /// The lower edge drops from 1.73 to 1.65 as the angle goes from 50 to 110, so it is at 1.69 at
    /// 80. The strap is a tube through nine points, with shares from 0 to 1.
    /// </summary>
    public static Shape ArmyHelmet() =>
        Skull.Shell(round => Maths.Lerp(1.73f, 1.65f, Maths.InverseLerp(50, 110, round)), _ => Skull.Top, 0.028f).Matte(Olive)
        + Tube([.. Enumerable.Range(0, 9).Select(step => ChinStrapAt(step / 8f))], 0.005f, 5).Matte(Charcoal);

    /// <summary>Roomy enough for curls and a bun.</summary>
    public static Shape CrashHelmet(Color color, Color stripe) =>
        ((Sphere(0.15f, 20).Scale(0.92f, 1.08f, 1.04f).At(0, 0, 0.004f) + Torus(0.08f, 0.04f).Scale(1, 1, 1.2f).At(0, -0.103f, 0.022f))
            .Gloss(color)
            + Sphere(0.154f, 20).Scale(0.24f, 1.08f, 1.04f).At(0, 0.002f, 0.002f).Gloss(stripe)
            + Sphere(0.13f, 20).Scale(0.94f, 0.52f, 0.9f).At(0, -0.006f, 0.056f).Gloss(Black)
            + Cylinder(0.02f, 0.014f, 10).AlongX().At(0.137f, -0.003f, 0.02f).MirrorX().Metal(Steel))
        .Scale(1.12f, 1.1f, 1.2f).At(0, 1.69f, -0.01f);

    public static Shape GasMask()
    {
        // The eyepiece and the filter are modelled once at the origin, then turned, moved and
        // mirrored in that order. Turning after the move would swing them round the body's axis
        // instead.
        Shape eye = Torus(0.026f, 0.006f, 14, 6).AlongZ().Metal(Steel) + Cylinder(0.026f, 0.008f, 14).AlongZ().Gloss(Window);
        Shape filter = Cylinder(0.034f, 0.04f, 12).Metal(Gunmetal) + Cylinder(0.036f, 0.012f, 12).Matte(Yellow);
        return (Sphere(0.1f).Scale(0.93f, 1.02f, 0.78f).At(0, 1.642f, 0.048f) + Cone(0.05f, 0.06f, 0.032f).AlongZ().At(0, 1.61f, 0.125f))
            .Matte(Olive)
            + Skull.Slice(1.665f, 1.69f, 0.016f).Matte(Rubber)
            + eye.Yaw(20).At(EyeX + 0.002f, Landmarks.Eyes, 0.116f).MirrorX()
            + filter.AlongZ().Rotate(20, 48, 0).At(0.058f, 1.592f, 0.128f).MirrorX();
    }

    public static Shape Sunglasses() => Spectacles(Box(0.062f, 0.042f, 0.006f, 0.003f).Taper(1.15f, 1f).Gloss(Black), Black);

    public static Shape ReadingGlasses() => Spectacles(Torus(0.027f, 0.0035f, 14, 5).AlongZ().Metal(Brass), Brass);

    /// <summary>
    /// Expects one lens, centred on the origin and facing forward, and mirrors it for the other
    /// eye. The arms are mirrored too, but the bridge already spans the middle.
    /// </summary>
    private static Shape Spectacles(Shape lens, Color frame)
    {
        const float Height = Landmarks.Eyes + 0.012f;

        Shape arm = Tube([V(0.068f, Height, 0.11f), V(0.1f, Height, 0.07f), V(0.106f, Height - 0.006f, -0.01f)], 0.0035f, 5);
        return lens.Yaw(12).At(EyeX, Landmarks.Eyes, 0.116f).MirrorX()
            + (arm.MirrorX() + Rod(V(-0.014f, Height, 0.121f), V(0.014f, Height, 0.121f), 0.0035f)).Gloss(frame);
    }

    /// <summary>
    /// Half an ellipse from one side to the other: share 0 gives X 0.1 at height 1.67, share 0.5
    /// gives the chin at X 0 and height 1.544, and share 1 gives X -0.1.
    /// </summary>
    private static Vector3 ChinStrapAt(float share) =>
        V(0.1f * MathF.Cos(share * MathF.PI), 1.67f - 0.126f * MathF.Sin(share * MathF.PI), 0.02f + 0.03f * MathF.Sin(share * MathF.PI));

    /// <summary>Sets a round hat, modelled with its brim at the origin, on the head, tipped back a little.</summary>
    private static Shape OnCrown(Shape hat) => hat.Scale(0.96f, 1, 1.08f).Rotate(-6, 0, 0).At(0, BrimHeight, 0.004f);
}
