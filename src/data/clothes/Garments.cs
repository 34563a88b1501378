/*
 * Cuts the body clothes by chaining calls on a Tailor, which gathers the layers and shapes of one
 * garment. Torso, Arms and Legs lay a coloured layer between two heights, at a lift off the bare
 * body, while OnChest, OnTorso, OnArms, OnLegs and OnHands add free shapes in body coordinates.
 * Panel, OnFront, Straps and Belt are built on those calls. Garment runs a cut on a new tailor and
 * then finishes it into a skinned mesh, so a cut has only to fill the tailor it is given.
 */
namespace Tarnwick.Data.Clothes;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.People.Landmarks;

/// <summary>How the clothes for the body are cut. Each layer lies further out than those that may be worn under it.</summary>
internal static class Garments
{
    private const float TrousersLift = Tailor.GarmentPadding;
    private const float ShirtLift = 0.027f;
    /// <summary>
    /// Comes to 0.031. Cuffs and hems overlap the cloth in height, and on the same surface the two
    /// colours would flicker.
    /// </summary>
    private const float ShirtTrimLift = ShirtLift + 0.004f;
    /// <summary>
    /// Clears the hoodie's front pocket, which lies at 0.031 + 0.003 = 0.034, so a vest worn over
    /// it stays 0.003 further out.
    /// </summary>
    private const float ArmourLift = 0.037f;

    /// <summary>
    /// The pocket narrows from 0.24 wide at height 1.04 to 0.16 at 1.17. The ring round the neck
    /// and the flattened ball behind it, at Z -0.125, form the lowered hood.
    /// </summary>
    public static void Hoodie(Tailor tailor) => Sleeved(tailor, Teal)
        .Torso(0.96f, 1f, Teal.Darker(), ShirtTrimLift).Arms(Wrist, Wrist + 0.04f, Teal.Darker(), ShirtTrimLift)
        .Panel((1.04f, 0.24f), (1.17f, 0.16f), Teal.Darker(), ShirtTrimLift + 0.003f)
        .OnFront(Capsule(0.005f, 0.13f, 6).At(0.03f, 0, 0).MirrorX().Rotate(-16, 0, 0).Matte(White), 0f, 1.41f, ShirtTrimLift + 0.004f)
        .OnChest((Torus(0.085f, 0.032f, 14).Rotate(18, 0, 0).At(0, 1.525f, -0.012f)
            + Sphere(0.1f, 12).Scale(1, 0.9f, 0.55f).At(0, 1.46f, -0.125f))
            .Matte(Teal.Lighter(0.12f)));

    /// <summary>
    /// The white panel lies 0.003 outside the charcoal one and is narrower, which leaves the lapels
    /// showing. At height 1.49 the charcoal is 0.2 wide and the white about 0.116, so some 0.042
    /// shows on either side.
    /// </summary>
    public static void DinnerJacket(Tailor tailor) => Sleeved(tailor, Black)
        .Torso(0.9f, Waist + 0.01f, Black, ShirtLift + 0.008f).Arms(Wrist - 0.01f, Wrist + 0.02f, White, ShirtTrimLift).Neckband(White)
        .Panel((1.15f, 0.01f), (1.49f, 0.2f), Charcoal, ShirtTrimLift)
        .Panel((1.21f, 0.01f), (1.5f, 0.12f), White, ShirtTrimLift + 0.003f)
        .OnFront(Cone(0.022f, 0.045f, sides: 6).Rotate(0, 0, 90).At(0.02f, 0, 0).MirrorX().Gloss(Red), 0f, 1.475f, ShirtTrimLift + 0.014f)
        .OnFront(Sphere(0.012f, 6).Metal(Brass), 0f, 1.11f, ShirtLift);

    /// <summary>
    /// The pocket flap is a little wider and deeper than the pocket, 0.042 by 0.106 against 0.035
    /// by 0.1, so its faces stand clear of the pocket's.
    /// </summary>
    public static void CargoTrousers(Tailor tailor) => tailor
        .Torso(Ground, Waist, Khaki, TrousersLift).Legs(Ankle + 0.02f, Waist, Khaki, TrousersLift)
        .Legs(Ankle + 0.01f, Ankle + 0.06f, Khaki.Darker(), TrousersLift + 0.003f)
        .OnLegs((Box(0.035f, 0.13f, 0.1f).Matte(Khaki.Darker(0.1f)) + Box(0.042f, 0.04f, 0.106f).At(0, 0.05f, 0).Matte(Khaki.Darker(0.3f)))
            .At(0.19f, 0.68f, 0.004f))
        .Belt(DarkWood, Brass, TrousersLift + 0.003f);

    public static void BoxingGloves(Tailor tailor) => tailor.OnHands(BoxingGlove().At(0.2f, 0.79f, 0.004f));

    /// <summary>The right one, hanging down from the origin's height.</summary>
    public static Shape BoxingGlove() =>
        (Sphere(0.075f, 14).Scale(0.85f, 1.3f, 1f) + Capsule(0.027f, 0.11f, 8).Rotate(-20, 0, 0).At(-0.022f, 0.025f, 0.062f)).Gloss(Red)
        + Cylinder(0.052f, 0.075f, 12).At(0.004f, 0.11f, 0).Matte(White);

    /// <summary>
    /// The charcoal band runs from 0.36 to 0.4, across the shaft's upper edge at 0.38, and so
    /// covers the rim.
    /// </summary>
    public static void RubberBoots(Tailor tailor) => tailor
        .Boots(Yellow, Charcoal, 0.38f, ShirtTrimLift).Legs(0.36f, 0.4f, Charcoal, ShirtTrimLift + 0.003f);

    /// <summary>
    /// The straps start at 1.36, below the vest's top at 1.4, so no gap opens between them. OnFront
    /// turns the outer pouches with the chest, by 0.085 * 130, or about 11 degrees.
    /// </summary>
    public static void ArmouredVest(Tailor tailor) => tailor
        .Torso(1.05f, 1.4f, Charcoal, ArmourLift).Straps(Charcoal, 1.36f, ArmourLift)
        .Panel((1.24f, 0.26f), (1.39f, 0.2f), Slate, ArmourLift + 0.008f)
        .OnFront(Pouch(), -0.085f, 1.14f, ArmourLift).OnFront(Pouch(), 0f, 1.14f, ArmourLift).OnFront(Pouch(), 0.085f, 1.14f, ArmourLift);

    public static void PlateArmour(Tailor tailor)
    {
        // The plates are slices of this tailor's own physique, so they follow the body being cut
        // for. The gaps between slices show the gunmetal layer beneath, except at the waist, where
        // the belt from 0.985 to 1.03 covers the gap from 1 to 1.02.
        Physique build = tailor.Physique;
        tailor.Arms(Wrist, Collar, Gunmetal).Legs(Ankle, Waist, Gunmetal).Torso(Ground, Waist, Gunmetal)
            .OnChest(Torus(0.085f, 0.03f, 14, 8).Rotate(14, 0, 0).At(0, 1.525f, 0).Metal(Steel))
            .OnTorso((build.Torso.Slice(1.02f, Collar, ArmourLift) + build.Torso.Slice(0.9f, 1f, ArmourLift)).Metal(Silver))
            .OnArms((build.Arm.Slice(0.93f, 1.1f, ShirtTrimLift) + build.Arm.Slice(1.2f, 1.36f, ShirtTrimLift)).Metal(Silver))
            .OnArms(Dome(0.105f, 12).Scale(1, 1.15f, 1).Rotate(0, 0, -22).At(0.21f, 1.4f, 0).Metal(Silver))
            .OnLegs((build.Leg.Slice(0.14f, 0.44f, ShirtTrimLift) + build.Leg.Slice(0.57f, 0.86f, ShirtTrimLift)).Metal(Silver))
            .OnLegs(Sphere(0.055f, 10).At(0.095f, Knee, 0.045f).Metal(Brass))
            .Panel((0.9f, 0.14f), (1.42f, 0.18f), Blue, ArmourLift + 0.005f)
            .OnFront(Cylinder(0.055f, 0.01f, 4).AlongZ().Metal(Brass), 0f, 1.3f, ArmourLift + 0.008f)
            .Belt(DarkWood, Brass, ArmourLift + 0.008f);
    }

    /// <summary>
    /// The bag is modelled round its own centre and then moved behind the back, so negative Z is
    /// its outer side. The loops carry the straps down to 1.2 - 0.03 = 1.17.
    /// </summary>
    public static void Rucksack(Tailor tailor) => tailor.Straps(Charcoal, 1.2f, ArmourLift, areLoops: true).OnChest(
        (Box(0.3f, 0.4f, 0.17f, 0.05f).Matte(Red)
            + (Box(0.31f, 0.13f, 0.185f, 0.04f).At(0, 0.15f, -0.002f) + Box(0.2f, 0.15f, 0.06f, 0.02f).At(0, -0.08f, -0.1f))
                .Matte(Red.Darker())
            + Box(0.025f, 0.1f, 0.01f).At(0.07f, 0.08f, -0.096f).MirrorX().Matte(Cream)
            + Cylinder(0.06f, 0.4f, 12).AlongX().At(0, -0.255f, -0.01f).Matte(Green))
        .At(0, 1.29f, -0.21f));

    private static Tailor Sleeved(Tailor tailor, Color color) =>
        tailor.Torso(0.96f, Collar, color, ShirtLift).Arms(Wrist, Collar, color, ShirtLift);

    /// <summary>
    /// Modelled round the origin and facing forward, because OnFront turns a shape before it moves
    /// it into place.
    /// </summary>
    private static Shape Pouch() =>
        Box(0.07f, 0.11f, 0.05f).Matte(Olive) + Box(0.074f, 0.035f, 0.056f).At(0, 0.042f, 0).Matte(Olive.Darker());
}
