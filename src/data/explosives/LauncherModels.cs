/*
 * Builds the launchers and their missiles by adding up simple coloured shapes. Launchers have
 * their grip near the origin and their tube at the height of Axis, where the muzzle point expects
 * it, while missiles lie on the Z axis itself so that they turn about their own middle. In turned
 * profiles each pair is a radius and a distance along Z. Missile lengths matter beyond looks,
 * since the motor is placed at the rear end of the shape's bounds.
 */
namespace Tarnwick.Data.Explosives;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Weapons.Kit.GunParts;

/// <summary>The launchers and what they fire, all along +Z.</summary>
internal static class LauncherModels
{
    /// <summary>The height of a tube's axis above the grip.</summary>
    public const float Axis = 0.085f;

    /// <summary>
    /// Row spreads its copies evenly about the starting place, so the yellow bands, 0.78 apart
    /// around 0.0225, land near -0.37 and 0.41, both on the tube.
    /// </summary>
    public static Shape RocketLauncher() =>
        Grip(Charcoal) + Box(0.04f, 0.04f, 0.16f).At(0, 0.025f, 0.02f).Metal(Gunmetal)
        + Barrel(-0.42f, 0.52f, 0.05f, Axis).Matte(Olive)
        + Turned([(0, -0.5f), (0.068f, -0.56f), (0.078f, -0.56f), (0.052f, -0.4f), (0, -0.4f)], Axis).Metal(Gunmetal)
        + Turned([(0, 0.46f), (0.054f, 0.46f), (0.07f, 0.52f), (0.07f, 0.6f), (0, 0.6f)], Axis).Metal(Gunmetal) + Mouth(0.6f, 0.06f, Axis)
        + Turned([(0, 0.59f), (0.044f, 0.59f), (0.03f, 0.65f), (0, 0.69f)], Axis).Gloss(Red)
        + Barrel(0.13f, 0.34f, 0.057f, Axis).Matte(Wood) + Barrel(-0.3f, -0.08f, 0.057f, Axis).Matte(Rubber)
        + (Hoop(0.12f, 0.054f, 0.007f, Axis) + Hoop(0.35f, 0.054f, 0.007f, Axis)).Metal(Steel)
        + Barrel(0.01f, 0.035f, 0.052f, Axis).Row(2, 0, 0, 0.78f).Matte(Yellow)
        + Box(0.012f, 0.035f, 0.02f).At(0, 0.145f, 0.04f).Matte(Black) + Hoop(0.04f, 0.017f, 0.004f, 0.175f).Matte(Black)
        + FrontSight(0.44f, 0.13f, 0.175f);

    /// <summary>
    /// Glowing parts stand slightly proud so that they are not buried: the sight's box ends at
    /// 0.115 and its screen reaches back to 0.111, while the lens ends 0.003 ahead of its black
    /// housing.
    /// </summary>
    public static Shape Javelin() =>
        Grip(Charcoal) + Box(0.05f, 0.04f, 0.34f).At(0, 0.02f, 0.1f).Metal(Gunmetal)
        + Barrel(-0.46f, 0.56f, 0.06f, Axis).Matte(Khaki)
        + (Bumper(-0.48f) + Bumper(0.56f)).Matte(Charcoal) + Mouth(0.612f, 0.058f, Axis)
        + Barrel(0.4f, 0.42f, 0.062f, Axis).Row(2, 0, 0, 0.035f).Matte(Orange)
        + Box(0.085f, 0.085f, 0.17f).At(0.09f, 0.1f, 0.2f).Matte(Olive)
        + Box(0.06f, 0.05f, 0.006f).At(0.09f, 0.105f, 0.114f).Glow(Lime)
        + Barrel(0.28f, 0.31f, 0.032f, 0.1f).At(0.09f, 0, 0).Matte(Black) + Barrel(0.308f, 0.313f, 0.025f, 0.1f).At(0.09f, 0, 0).Glow(Sky)
        + Rod(V(0.11f, 0.14f, 0.16f), V(0.11f, 0.24f, 0.14f), 0.003f).Matte(Black) + Sphere(0.007f, 8).At(0.11f, 0.24f, 0.14f).Glow(Red)
        + Tube(Curved([V(0, 0.14f, -0.26f), V(0, 0.185f, -0.24f), V(0, 0.185f, -0.12f), V(0, 0.14f, -0.1f)]), 0.008f).Matte(Black);

    /// <summary>
    /// The three prongs are copied around the upright axis first, then laid along Z, and only then
    /// raised to the tube. Raising them earlier would swing them around the wrong centre.
    /// </summary>
    public static Shape EnergyCannon() =>
        Grip(Charcoal) + Stock(Slate)
        + Side(0.1f, [(-0.09f, 0.015f), (0.34f, 0.015f), (0.37f, 0.06f), (0.12f, 0.06f), (0.09f, 0.14f), (-0.06f, 0.125f)]).Gloss(White)
        + Barrel(0.09f, 0.38f, 0.043f, Axis).Glow(BlastEffects.Plasma)
        + Hoop(0.235f, 0.05f, 0.011f, Axis).Row(4, 0, 0, 0.062f).Metal(Copper)
        + Turned([(0, 0.37f), (0.06f, 0.37f), (0.078f, 0.41f), (0.078f, 0.46f), (0.05f, 0.48f), (0, 0.48f)], Axis).Gloss(Navy)
        + Sphere(0.036f).At(0, Axis, 0.485f).Glow(BlastEffects.Plasma)
        + ExtrudeX([(0.055f, 0.4f), (0.098f, 0.42f), (0.092f, 0.54f), (0.05f, 0.62f), (0.066f, 0.52f)], 0.022f)
            .Around(3).AlongZ().At(0, Axis, 0).Gloss(White)
        + Box(0.004f, 0.014f, 0.02f, 0).At(0.05f, 0.085f, 0.01f).Row(4, 0, 0, 0.03f).MirrorX().Glow(BlastEffects.Plasma);

    /// <summary>
    /// The fins reach 0.02 behind the tube's end at -0.28, so the shape's rear, and with it the
    /// motor, is at -0.3.
    /// </summary>
    public static Shape Rocket() =>
        Turned([(0, 0.02f), (0.035f, 0.02f), (0.062f, 0.1f), (0.062f, 0.16f), (0.03f, 0.27f), (0, 0.31f)], 0).Gloss(Red)
        + Barrel(-0.28f, 0.03f, 0.034f, 0).Matte(Olive) + Fins(-0.28f, 0.1f).Matte(Charcoal);

    /// <summary>
    /// The dome is stretched before it is laid along Z, so the 1.8 lengthens the nose instead of
    /// raising it.
    /// </summary>
    public static Shape GuidedMissile() =>
        Barrel(-0.4f, 0.3f, 0.055f, 0).Gloss(White) + Dome(0.055f).Scale(1, 1.8f, 1).AlongZ().At(0, 0, 0.3f).Gloss(Charcoal)
        + Barrel(0.16f, 0.21f, 0.057f, 0).Matte(Orange) + (Fins(-0.4f, 0.16f) + Fins(-0.05f, 0.12f)).Matte(Slate);

    /// <summary>
    /// The second ring is turned on its side to cross the first, and both are then tilted together.
    /// </summary>
    public static Shape EnergyBall() =>
        Sphere(0.22f).Glow(White) + (Torus(0.33f, 0.015f) + Torus(0.33f, 0.015f).AlongX()).Rotate(35, 0, 35).Glow(BlastEffects.Plasma);

    /// <summary>
    /// Cylinders are centred, so a bumper reaches 0.05 either way from the given place.
    /// </summary>
    private static Shape Bumper(float ahead) => Cylinder(0.088f, 0.1f, sides: 8, bevel: 0.018f).AlongZ().At(0, Axis, ahead);

    /// <summary>
    /// Each pair is a distance from the axis and a place along it. The root starts at 0.02, inside
    /// the body, so that no gap shows, and the tip lies further back than the root.
    /// </summary>
    private static Shape Fins(float tail, float span) =>
        ExtrudeX([(0.02f, tail), (span, tail - 0.02f), (span, tail + 0.05f), (0.02f, tail + 0.13f)], 0.008f, 0).Around(4).AlongZ();
}
