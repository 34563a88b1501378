/*
 * Builds the creature models and a cannon by joining simple shapes with +. A material call covers
 * only the expression it is applied to, so the brackets decide which parts share a finish.
 * Mirroring and repeating turn one modelled part into pairs and rows. The heads are separate
 * shapes, so they can turn independently of the bodies.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Creatures.Anatomy;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The models of the older creatures. Each head is modelled round the point that it turns on.</summary>
internal static class CreatureShapes
{
    /// <summary>
    /// HenNeck lies close to the last section of the hen's flesh, at 0.84 and 0.25. HenEye is
    /// measured from the head's own origin: with the head unturned at HenNeck, the eye is at
    /// (0.075, 1.02, 0.39).
    /// </summary>
    public static readonly Vector3 TubNeck = V(0f, 0.95f, 0f), HenNeck = V(0f, 0.85f, 0.25f), HenEye = V(0.075f, 0.17f, 0.14f);

    /// <summary>A hooped wash tub on castors, full of suds.</summary>
    public static Shape Tub(Color enamel) =>
        Lathe([(0.3f, 0.16f), (0.42f, 0.3f), (0.48f, 0.72f), (0.43f, 0.72f), (0.4f, 0.6f)], sides: 22).Gloss(enamel)
        + (Torus(0.47f, 0.035f).At(0f, 0.72f, 0f) + Torus(0.435f, 0.02f).At(0f, 0.36f, 0f)).Metal(Brass)
        + Blob(0.3f, 0.22f, 0.3f).At(0.28f, 0.72f, 0f).Around(7).Gloss(White)
        + (Cylinder(0.08f, 0.06f).AlongX().At(0.27f, 0.08f, 0.2f).Matte(Rubber)
            + Rod(V(0.27f, 0.08f, 0.2f), V(0.22f, 0.26f, 0.16f), 0.025f).Metal(Steel)).MirrorX().MirrorZ()
        + Tube(Curved([V(0f, 0.4f, -0.42f), V(0f, 0.5f, -0.6f), V(0f, 1.2f, -0.6f), V(0f, 1.3f, -0.38f)]), 0.035f).Metal(Copper)
        + Torus(0.08f, 0.015f).At(0f, 1.36f, -0.52f).Gloss(Red);

    /// <summary>The sponge that lives in it.</summary>
    public static Shape Sponge(Color color) => Blob(0.62f, 0.6f, 0.54f).Matte(color)
        + Eyes(V(0.13f, 0.13f, 0.21f), 0.085f, yaw: 12f, Orange, color.Darker(), opening: 20f, frown: 22f)
        + Blob(0.32f, 0.11f, 0.12f).At(0f, -0.06f, 0.23f).Matte(Black)
        + Spike(V(-0.09f, -0.02f, 0.28f), V(-0.09f, -0.09f, 0.29f), 0.022f).Row(4, 0.06f, 0f, 0f).Gloss(White)
        + Spike(V(0.08f, 0.24f, 0f), V(0.17f, 0.44f, 0f), 0.05f).Around(5).Matte(color.Darker());

    public static Shape Hen()
    {
        // The toes are spread round the origin first and then moved under the leg; the other order
        // would swing them round the body's axis.
        Shape leg = Rod(V(0.12f, 0.35f, 0f), V(0.12f, 0.03f, 0f), 0.022f)
            + Spike(V(0f, 0.025f, 0f), V(0f, 0.015f, 0.16f), 0.022f).Around(3).At(0.12f, 0f, 0f);
        // Raised before it is rotated, so the three copies fan out from near their lower end
        // instead of spinning about their middles.
        Shape feather = Blob(0.07f, 0.42f, 0.16f).At(0f, 0.18f, 0f);
        return Flesh((0.62f, -0.22f, 0.34f, 0.34f), (0.52f, 0f, 0.56f, 0.52f), (0.62f, 0.18f, 0.42f, 0.42f), (0.84f, 0.25f, 0.2f, 0.2f))
                .Coat(White, Cream)
            + Blob(0.1f, 0.3f, 0.46f).Rotate(15f, 0f, 0f).At(0.27f, 0.56f, -0.04f).MirrorX().Matte(Cream.Darker(0.12f))
            + Merge(new[] { -28f, 0f, 28f }.Select(roll => feather.Rotate(-30f, 0f, roll))).At(0f, 0.66f, -0.3f).Matte(Teal)
            + leg.MirrorX().Matte(Orange);
    }

    /// <summary>
    /// Crest and wattle sit in one bracket to share the red. The single eye at HenEye is mirrored
    /// to make the pair.
    /// </summary>
    public static Shape HenHead() => Blob(0.24f, 0.3f, 0.27f).At(0f, 0.12f, 0.03f).Matte(White)
        + Spike(V(0f, 0.11f, 0.13f), V(0f, 0.08f, 0.3f), 0.05f).Gloss(Orange)
        + (Blob(0.04f, 0.14f, 0.09f).At(0f, 0.29f, -0.03f).Row(3, 0f, 0f, 0.06f) + Blob(0.06f, 0.12f, 0.05f).At(0f, 0.01f, 0.15f))
            .Matte(Red)
        + Sphere(0.032f).At(HenEye).MirrorX().Glow(Red);

    /// <summary>
    /// The barrel's profile runs out to the muzzle at 0.6, then back inside at radius 0.1 to 0.4,
    /// which leaves a bore 0.2 deep. One wheel mirrored twice makes four, and a radius of 0.2 at
    /// height 0.2 rests them on the ground.
    /// </summary>
    public static Shape Cannon() =>
        Lathe([(0.01f, -0.45f), (0.2f, -0.35f), (0.14f, 0.55f), (0.17f, 0.6f), (0.1f, 0.6f), (0.1f, 0.4f)]).AlongZ().At(0f, 0.6f, 0f)
            .Metal(Gunmetal)
        + ExtrudeX([(-0.55f, 0.1f), (0.35f, 0.1f), (0.2f, 0.55f), (-0.2f, 0.55f)], 0.42f).Matte(DarkWood)
        + Cylinder(0.2f, 0.08f).AlongX().At(0.27f, 0.2f, 0.3f).MirrorX().MirrorZ().Matte(Wood);
}
