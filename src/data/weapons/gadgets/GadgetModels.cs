/*
 * Models the five gadget guns, the balloon and the duck by adding simple shapes together. The
 * public shapes are built on first read and then kept, so users share one instance, and operations
 * chained onto it, such as Balloon.Scale, must leave it unchanged. The guns point along positive Z
 * with their barrels at the height Axis, which the gun classes also use for the muzzle, so barrel
 * and muzzle move together. Four guns start from Frame, while the bubble gun has only a grip. The
 * balloon and spawner guns carry small copies of Balloon and Duck.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Weapons.Kit.GunParts;

/// <summary>The shapes of the guns that fire anything but bullets.</summary>
internal static class GadgetModels
{
    /// <summary>The height of their fat barrels' axis.</summary>
    public const float Axis = 0.065f;

    /// <summary>A horseshoe magnet on a bank of coils.</summary>
    public static Shape GravityGun => field ??=
        Frame(Slate)
        + Barrel(0.16f, 0.36f, 0.03f, Axis).Glow(Mint) + Hoop(0.18f, 0.038f, 0.011f, Axis).Onwards(6, 0.032f).Metal(Copper)
        + Sweep(Curved([V(-0.085f, 0, 0.52f), V(-0.1f, 0, 0.38f), V(0, 0, 0.35f), V(0.1f, 0, 0.38f), V(0.085f, 0, 0.52f)]), _ =>
            Outline.Rectangle(0.044f, 0.044f).Round(0.008f, 2))
            .At(0, Axis, 0).Gloss(Red)
        + Box(0.047f, 0.047f, 0.06f).At(0.084f, Axis, 0.54f).MirrorX().Metal(Silver)
        + Sphere(0.02f, 12).At(0, Axis, 0.42f).Glow(Mint)
        + Dial(V(0, 0.125f, 0.02f))
        + Tube(Curved([V(-0.036f, 0.08f, 0.06f), V(-0.085f, 0.11f, 0.16f), V(-0.075f, 0.1f, 0.3f), V(-0.05f, 0.075f, 0.37f)]), 0.006f)
            .Gloss(Yellow);

    /// <summary>A hoop with a tank of each colour behind it.</summary>
    public static Shape PortalGun => field ??=
        Frame(Purple)
        + Tank(Sky).At(-0.03f, 0.128f, 0.08f) + Tank(Yellow).At(0.03f, 0.128f, 0.08f)
        + Turned([(0, 0.16f), (0.04f, 0.16f), (0.04f, 0.32f), (0.018f, 0.4f), (0, 0.4f)], Axis).Metal(Gunmetal)
        + Hoop(0.2f, 0.04f, 0.005f, Axis).Onwards(3, 0.05f).Metal(Brass)
        + (Rod(V(0.034f, 0.33f, 0), V(0.07f, 0.49f, 0), 0.006f).Around(3) + Torus(0.07f, 0.011f, 6, 6).At(0, 0.49f, 0)).Rotate(90, 0, 0)
            .At(0, Axis, 0).Metal(Brass)
        + Sphere(0.026f, 6).Faceted().Scale(0.8f, 0.8f, 1.7f).At(0, Axis, 0.43f).Glow(White);

    /// <summary>A toy with a bottle of soap and a wand.</summary>
    public static Shape BubbleGun => field ??=
        Grip(Yellow)
        + Turned([(0, -0.075f), (0.034f, -0.06f), (0.054f, -0.01f), (0.056f, 0.05f), (0.042f, 0.12f), (0.022f, 0.16f), (0.022f, 0.2f),
            (0, 0.2f)], Axis).Gloss(Pink)
        + Hoop(0.02f, 0.055f, 0.007f, Axis).Gloss(White) + Hoop(0.16f, 0.023f, 0.007f, Axis).Gloss(Yellow) + Mouth(0.2f, 0.015f, Axis)
        + Hoop(0.255f, 0.048f, 0.008f, Axis).Gloss(Teal) + Barrel(0.254f, 0.256f, 0.046f, Axis).Glass(Sky)
        + Rod(V(0.018f, Axis, 0.185f), V(0.047f, Axis, 0.255f), 0.005f).MirrorX().Gloss(Teal)
        + (Cylinder(0.018f, 0.03f).Gloss(Yellow) + Sphere(0.036f).At(0, 0.042f, 0).Gloss(Sky)).Rotate(-14, 0, 0).At(0, 0.125f, 0.05f);

    /// <summary>A gas bottle with a nozzle, and the next balloon on it.</summary>
    public static Shape BalloonGun => field ??=
        Frame(Blue)
        + Capsule(0.052f, 0.26f).AlongZ().At(0, Axis + 0.008f, 0.24f).Gloss(Orange)
        + Barrel(0.19f, 0.215f, 0.0535f, Axis + 0.008f).Onwards(2, 0.075f).Gloss(White)
        + Turned([(0, 0.36f), (0.017f, 0.36f), (0.017f, 0.43f), (0.009f, 0.49f), (0, 0.49f)], Axis).Metal(Brass)
        + (Cylinder(0.005f, 0.05f, 8) + Torus(0.022f, 0.005f, 12, 6).At(0, 0.026f, 0) + Box(0.044f, 0.005f, 0.006f).At(0, 0.026f, 0))
            .At(0, 0.1f, 0.405f).Gloss(Red)
        + Balloon.Scale(0.17f).Rotate(90, 0, 0).At(0, Axis, 0.485f).Gloss(Lime)
        + Dial(V(0, 0.125f, 0.02f));

    /// <summary>A flared horn, with a sample of its ammunition for a sight.</summary>
    public static Shape SpawnerGun => field ??=
        Frame(Teal)
        + Turned([(0, 0.16f), (0.04f, 0.16f), (0.042f, 0.36f), (0.058f, 0.46f), (0.1f, 0.54f), (0.092f, 0.545f), (0.05f, 0.47f),
            (0, 0.46f)], Axis).Metal(Brass)
        + Mouth(0.48f, 0.054f, Axis) + Hoop(0.2f, 0.041f, 0.007f, Axis).Onwards(2, 0.13f).Gloss(Teal)
        + Duck.Scale(0.2f).At(0, 0.106f, 0.12f);

    /// <summary>Stands on its knot.</summary>
    public static Shape Balloon => field ??=
        Lathe([(0, 0), (0.028f, 0), (0.012f, 0.035f), (0.08f, 0.1f), (0.17f, 0.21f), (0.225f, 0.33f),
            .. Outline.Arc(0, 0.41f, 0.235f, 0, 90, 6)], 18, crease: 70);

    /// <summary>
    /// Faces positive Z, with the beak at 0.19 and the tail at -0.18. The body's radius of 0.15 is
    /// flattened by 0.8 to 0.12 and raised by 0.12, so the duck rests on height zero. One wing and
    /// one eye are placed at positive X, and MirrorX supplies the others. The same shape serves as
    /// the full-sized prop and, at a fifth of the size, as the spawner gun's sight, so an edit
    /// shows in both.
    /// </summary>
    public static Shape Duck => field ??=
        (Sphere(0.15f).Scale(1.05f, 0.8f, 1.3f).At(0, 0.12f, 0) + Sphere(0.1f).At(0, 0.29f, 0.09f)
         + Cone(0.08f, 0.15f, 0.015f).Rotate(-52, 0, 0).At(0, 0.19f, -0.18f)).Gloss(Yellow)
        + Sphere(0.08f, 12).Scale(0.4f, 0.7f, 1.3f).Rotate(15, 0, 0).At(0.14f, 0.14f, -0.02f).MirrorX().Gloss(Yellow.Darker(0.08f))
        + Sphere(0.055f, 12).Scale(1f, 0.4f, 1.1f).At(0, 0.27f, 0.19f).Gloss(Orange)
        + Sphere(0.014f, 8).At(0.05f, 0.325f, 0.165f).MirrorX().Gloss(Black);

    /// <summary>
    /// The rear half that the four shouldered guns share. The profile is given as pairs of Z and
    /// height, so the body runs from -0.075 to 0.17. The last box is the fore-end: it is 0.15 long
    /// and centred on 0.235, so it starts at 0.16 and overlaps the body by 0.01, leaving no gap.
    /// Its height of 0.022 is the foreEndHeight that those guns pass to GunHold.Shouldered, so if
    /// the box moves, that number has to follow or the supporting hand will miss it.
    /// </summary>
    private static Shape Frame(Color color) =>
        Grip(Charcoal) + Stock(Charcoal)
        + Side(0.074f, [(-0.075f, 0.02f), (-0.075f, 0.088f), (-0.04f, 0.11f), (0.17f, 0.11f), (0.17f, 0.005f), (-0.03f, 0.002f)])
            .Gloss(color)
        + Vents(4, V(0.036f, 0.06f, 0.02f)) + Box(0.04f, 0.026f, 0.15f).At(0, 0.022f, 0.235f).Matte(Charcoal);

    /// <summary>
    /// The tank is centred on its origin, which is why one cap and MirrorZ are enough to close both
    /// ends. The glowing cylinder ends at 0.055 and the cap spans 0.049 to 0.071, so it covers the
    /// edge. The portal gun sets two tanks 0.06 apart, so caps wider than a radius of 0.03 would
    /// run into each other.
    /// </summary>
    private static Shape Tank(Color color) =>
        Cylinder(0.02f, 0.11f).AlongZ().Glow(color) + Cylinder(0.024f, 0.022f).AlongZ().At(0, 0, 0.06f).MirrorZ().Metal(Brass);

    /// <summary>A gauge that faces the holder.</summary>
    private static Shape Dial(Vector3 at) =>
        (Cylinder(0.028f, 0.018f).Metal(Brass) + Cylinder(0.022f, 0.02f).Matte(White)
         + Box(0.003f, 0.022f, 0.02f, 0).At(0, 0, 0.008f).Yaw(35).Matte(Red)).Rotate(-65, 0, 0).At(at);
}
