/*
 * Builds the guns' visible shapes from small solids, with Z running towards the muzzle and Y up.
 * Each shape is put together when first read and then kept, so later reads return the same one.
 * Firearms passes them to its gun templates with muzzle points, sight heights and ejection ports
 * that repeat positions used here, so a change to a barrel, sight or port has to be made in both
 * places.
 */
namespace Tarnwick.Data.Weapons;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Weapons.Kit.GunParts;

/// <summary>The shapes of the guns that fire bullets.</summary>
internal static class FirearmModels
{
    /// <summary>
    /// Leaves out the slide, which is a shape of its own because it moves when the gun fires. The
    /// barrel belongs here, so it stays still while the slide runs back over it.
    /// </summary>
    public static Shape Pistol => field ??=
        Grip(Charcoal)
        + Side(0.039f, [(-0.026f, -0.015f), (0.008f, -0.015f), (-0.006f, -0.092f), (-0.042f, -0.088f)]).Gloss(Copper)
        + Side(0.033f, [(-0.056f, 0.012f), (-0.05f, 0.03f), (0.16f, 0.03f), (0.16f, 0.006f), (-0.03f, 0f)]).Matte(Charcoal)
        + Box(0.038f, 0.012f, 0.064f).Rotate(6, 0, 0).At(0, -0.108f, -0.026f).Metal(Gunmetal)
        + Barrel(0.06f, 0.182f, 0.0105f, 0.046f).Metal(Gunmetal) + Mouth(0.182f, 0.007f, 0.046f)
        + Box(0.01f, 0.024f, 0.012f).Rotate(-30, 0, 0).At(0, 0.046f, -0.052f).Metal(Gunmetal);

    /// <summary>
    /// The block reaches from -0.046 to 0.172, leaving the last 0.01 of the barrel showing. It is
    /// modelled in the pistol's own space and so needs no offset when attached. The sight's top,
    /// 0.075, is the SightHeight in PistolDesign.
    /// </summary>
    public static Shape PistolSlide => field ??=
        Box(0.036f, 0.038f, 0.218f, 0.007f).At(0, 0.047f, 0.063f).Metal(Silver)
        + Box(0.038f, 0.024f, 0.004f, 0).At(0, 0.046f, -0.034f).Onwards(5, 0.009f).Matte(Slate)
        + Box(0.014f, 0.012f, 0.04f, 0).At(0.012f, 0.061f, 0.06f).Matte(Black)
        + Box(0.007f, 0.012f, 0.01f).At(0.008f, 0.07f, -0.034f).MirrorX().Matte(Black)
        + FrontSight(0.158f, 0.064f, 0.075f);

    /// <summary>
    /// The barrel and the thicker piece at its end overlap from 0.52 to 0.53, so no seam can open
    /// between them. The hoop and the glowing dot share one centre, at 0.055 ahead and 0.126 up,
    /// and must be moved together.
    /// </summary>
    public static Shape Rifle => field ??=
        Grip(Charcoal) + Stock(Khaki)
        + Side(0.048f, [(-0.075f, 0.015f), (-0.075f, 0.088f), (0.19f, 0.088f), (0.19f, 0.015f), (0.165f, -0.022f), (0.09f, -0.022f),
            (0.085f, 0.005f), (-0.03f, 0.002f)]).Metal(Gunmetal)
        + Side(0.03f, [(0.096f, -0.01f), (0.158f, -0.01f), (0.168f, -0.09f), (0.2f, -0.165f), (0.142f, -0.19f), (0.108f, -0.105f)])
            .Matte(Charcoal)
        + Box(0.036f, 0.014f, 0.072f).Rotate(-23, 0, 0).At(0, -0.178f, 0.171f).Matte(Orange)
        + Box(0.054f, 0.064f, 0.22f, 0.014f).At(0, 0.054f, 0.295f).Matte(Khaki) + Vents(5, V(0.026f, 0.062f, 0.225f), 0.035f)
        + Barrel(0.4f, 0.53f, 0.011f).Metal(Gunmetal) + Barrel(0.52f, 0.575f, 0.017f).Matte(Charcoal) + Mouth(0.575f, 0.01f)
        + Rail(-0.06f, 0.4f, 0.087f) + FrontSight(0.43f, 0.06f, 0.122f)
        + Box(0.004f, 0.018f, 0.06f, 0).At(0.024f, 0.06f, 0.09f).Metal(Silver)
        + Rod(V(-0.02f, 0.066f, 0.13f), V(-0.048f, 0.066f, 0.13f), 0.006f).Metal(Steel)
        + Box(0.032f, 0.014f, 0.05f).At(0, 0.101f, 0.04f).Matte(Charcoal) + Hoop(0.055f, 0.02f, 0.005f, 0.126f).Matte(Charcoal)
        + Sphere(0.003f, 6).At(0, 0.126f, 0.055f).Glow(Red);

    /// <summary>
    /// The barrel lies at height 0.068 above a shorter tube at 0.03, and the sliding grip is
    /// centred on that lower tube. A spare shell is assembled from its red body and brass base at
    /// the origin, then moved to the gun's left side as one piece and repeated four times, 0.024
    /// apart. The sight's top, 0.094, is the SightHeight in ShotgunDesign.
    /// </summary>
    public static Shape Shotgun => field ??=
        Grip(DarkWood) + Stock(DarkWood)
        + Side(0.05f, [(-0.07f, 0.012f), (-0.07f, 0.074f), (-0.03f, 0.09f), (0.14f, 0.09f), (0.14f, 0.002f), (-0.03f, 0.002f)]).Metal(Steel)
        + Barrel(0.13f, 0.62f, 0.017f, 0.068f).Metal(Gunmetal) + Mouth(0.62f, 0.013f, 0.068f)
        + Barrel(0.13f, 0.54f, 0.015f, 0.03f).Metal(Gunmetal)
        + Box(0.038f, 0.074f, 0.018f, 0.008f).At(0, 0.049f, 0.51f).Matte(Black)
        + Barrel(0.18f, 0.36f, 0.028f, 0.03f).Matte(Wood) + Hoop(0.2f, 0.027f, 0.004f, 0.03f).Onwards(7, 0.023f).Matte(DarkWood)
        + Box(0.004f, 0.024f, 0.07f, 0).At(0.025f, 0.062f, 0.07f).Matte(Black)
        + (Cylinder(0.009f, 0.048f, 8).Gloss(Red) + Cylinder(0.01f, 0.014f, 8).At(0, -0.028f, 0).Metal(Brass)).At(-0.033f, 0.054f, 0f)
            .Onwards(4, 0.024f)
        + FrontSight(0.6f, 0.08f, 0.094f);

    /// <summary>
    /// The barrel's two lengths meet at 0.17 on the same height, 0.066, and the muzzle block and
    /// mouth follow that line too. A change of barrel height has to reach all of them, and the
    /// muzzle point in SniperRifleDesign. The bolt's rod and knob are grouped so that one material
    /// covers both.
    /// </summary>
    public static Shape SniperRifle => field ??=
        Grip(Olive) + Stock(Olive) + Box(0.046f, 0.026f, 0.1f).At(0, 0.084f, -0.16f).Matte(Charcoal)
        + Side(0.052f, [(-0.07f, 0.012f), (-0.07f, 0.056f), (0.4f, 0.056f), (0.39f, 0.02f), (0.17f, 0f), (-0.03f, 0.002f)]).Matte(Olive)
        + Vents(3, V(0.025f, 0.036f, 0.28f), 0.036f)
        + Barrel(-0.06f, 0.17f, 0.021f, 0.066f).Metal(Gunmetal) + Barrel(0.17f, 0.76f, 0.013f, 0.066f).Metal(Gunmetal)
        + Box(0.046f, 0.03f, 0.08f).At(0, 0.066f, 0.79f).Matte(Charcoal) + Vents(3, V(0.022f, 0.066f, 0.768f), 0.022f)
        + Mouth(0.83f, 0.009f, 0.066f)
        + Box(0.032f, 0.06f, 0.07f).At(0, -0.02f, 0.128f).Matte(Charcoal)
        + (Rod(V(0.015f, 0.072f, -0.02f), V(0.058f, 0.046f, -0.03f), 0.005f) + Sphere(0.012f, 10).At(0.06f, 0.045f, -0.03f)).Metal(Silver)
        + Scope(-0.06f, 0.24f, 0.128f)
        + Rod(V(0.016f, 0.022f, 0.38f), V(0.024f, 0.034f, 0.57f), 0.006f).MirrorX().Matte(Black);

    /// <summary>
    /// The seven belt rounds are fixed scenery: their number does not follow the magazine. The
    /// flared muzzle piece starts at 0.63, inside the barrel that ends at 0.64, and finishes at
    /// 0.69, just short of the muzzle point at 0.695 in MachineGunDesign.
    /// </summary>
    public static Shape MachineGun => field ??=
        Grip(Black) + Stock(Charcoal)
        + Box(0.066f, 0.088f, 0.28f, 0.01f).At(0, 0.046f, 0.065f).Metal(Gunmetal)
        + Side(0.072f, [(0f, 0.08f), (0.02f, 0.108f), (0.17f, 0.108f), (0.2f, 0.08f)]).Matte(Charcoal)
        + Box(0.062f, 0.05f, 0.13f, 0.012f).At(0, 0.026f, 0.265f).Matte(Olive)
        + Barrel(0.2f, 0.52f, 0.028f, 0.064f).Metal(Slate) + Vents(8, V(0.027f, 0.068f, 0.24f), 0.035f)
        + Barrel(0.52f, 0.64f, 0.014f, 0.064f).Metal(Gunmetal)
        + Turned([(0, 0.63f), (0.016f, 0.63f), (0.026f, 0.69f), (0, 0.69f)], 0.064f).Matte(Charcoal) + Mouth(0.69f, 0.019f, 0.064f)
        + Box(0.13f, 0.115f, 0.085f, 0.01f).At(-0.012f, -0.058f, 0.138f).Matte(Olive)
        + Box(0.133f, 0.016f, 0.088f, 0).At(-0.012f, -0.07f, 0.138f).Matte(Yellow)
        + Merge(Enumerable.Range(0, 7).Select(BeltRound))
        + Tube(Curved([V(0, 0.085f, 0.33f), V(0.02f, 0.15f, 0.32f), V(0.02f, 0.15f, 0.22f)]), 0.006f).Metal(Gunmetal)
        + Rod(V(0.02f, 0.15f, 0.29f), V(0.02f, 0.15f, 0.2f), 0.012f).Matte(DarkWood)
        + (Rod(V(0.01f, 0.045f, 0.5f), V(0.06f, -0.11f, 0.56f), 0.007f) + Sphere(0.013f, 8).At(0.06f, -0.11f, 0.56f)).MirrorX().Matte(Black)
        + FrontSight(0.5f, 0.088f, 0.125f);

    /// <summary>One cartridge of the belt that curves from the box up into the gun's left side.</summary>
    private static Shape BeltRound(int index)
    {
        (float sin, float cos) = float.SinCos(index * 0.27f);
        // The profile pairs are radius and distance ahead, beginning and ending at radius zero so
        // that the round is closed. Rounds sit 0.27 radians apart on an ellipse. Round 0 is at x
        // -0.074, y 0.004, by the box; round 6, at 1.62 radians, is at about x -0.03, y 0.074,
        // just within the receiver's side at -0.033. More rounds or a wider step would carry the
        // belt on into the gun.
        return Turned([(0, 0.105f), (0.007f, 0.105f), (0.007f, 0.15f), (0, 0.175f)], 0f)
            .At(-0.032f - 0.042f * cos, 0.004f + 0.07f * sin, 0).Metal(Brass);
    }
}
