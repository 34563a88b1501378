/*
 * Models turrets by adding simple shapes, each piece around its own origin so that it can turn
 * there. The stand rises from the ground, the yoke's origin is its underside, and a head's origin
 * is the axis it tilts about. YokeHeight and HeadOverYoke say where one piece sits on another, so
 * they must change along with the shapes.
 */
namespace Tarnwick.Data.Turrets;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>
/// The three pieces of a turret: the stand, the yoke that turns on it, and the head that tilts in the yoke and points along +Z.
/// </summary>
internal static class TurretModels
{
    /// <summary>
    /// Matches the top of the stand's round plate: 0.76 + 0.08 / 2.
    /// </summary>
    public const float YokeHeight = 0.8f;
    public const float HeadOverYoke = 0.45f;

    /// <summary>
    /// One leg is modelled along +Z, repeated four times around the middle, and turned by 45
    /// degrees so that the legs stand on the diagonals.
    /// </summary>
    public static Shape Stand(Color paint) =>
        Lathe([(0, 0.16f), (0.3f, 0.16f), (0.34f, 0.24f), (0.34f, 0.4f), (0.2f, 0.52f), (0.17f, 0.72f), (0, 0.72f)], 8).Gloss(paint)
        + Cylinder(0.3f, 0.08f, 20).At(0, 0.76f, 0).Metal(Gunmetal)
        + Stripes(12, Yellow, Black, i => Box(0.175f, 0.08f, 0.02f, 0).At(0, 0.32f, 0.335f).Yaw(i * 30f))
        + (Beam(V(0, 0.3f, 0.25f), V(0, 0.09f, 0.85f), 0.14f, 0.11f).Gloss(paint.Darker())
            + Rod(V(0, 0.62f, 0.16f), V(0, 0.2f, 0.66f), 0.024f).Metal(Steel)
            + Cone(0.16f, 0.08f, 0.11f, 10).At(0, 0.04f, 0.86f).Matte(Charcoal)).Around(4).Yaw(45);

    /// <summary>
    /// The base is wider than 2 * halfWidth by one cheek's thickness, so it ends flush with their
    /// outer faces. The cheeks' inner faces lie at halfWidth - 0.035: the rocket head, 0.64 across
    /// its band, needs a halfWidth above 0.355 and the gun head, 0.37 across its ribs, above 0.22.
    /// </summary>
    public static Shape Yoke(Color paint, float halfWidth) =>
        Cylinder(0.27f, 0.07f, 20).At(0, 0.035f, 0).Gloss(paint.Darker())
        + Box(2f * halfWidth + 0.07f, 0.07f, 0.36f).At(0, 0.1f, 0).Gloss(paint)
        + (ExtrudeX([(-0.18f, 0.08f), (0.18f, 0.08f), (0.1f, 0.52f), (0, 0.57f), (-0.1f, 0.52f)], 0.07f).Gloss(paint)
            + Cylinder(0.07f, 0.11f, 12).AlongX().At(0, HeadOverYoke, 0).Metal(Steel)).At(halfWidth, 0, 0).MirrorX();

    /// <summary>
    /// Barrels and their bands are built upright, where Around can ring them about the vertical
    /// axis, and only then laid along Z and moved forward.
    /// </summary>
    public static Shape GunHead(Color paint) =>
        ExtrudeX([(-0.42f, -0.13f), (0.3f, -0.17f), (0.38f, -0.08f), (0.38f, 0.08f), (0.2f, 0.19f), (-0.42f, 0.15f)], 0.36f).Gloss(paint)
        + Cylinder(0.1f, 0.22f).AlongZ().At(0, 0, 0.48f).Metal(Gunmetal)
        + (Cylinder(0.02f, 0.6f, 8).At(0.052f, 0, 0).Around(6).Metal(Charcoal)
            + Cylinder(0.086f, 0.035f).At(0, 0.14f, 0).Row(2, 0, 0.2f, 0).Metal(Steel))
            .AlongZ().At(0, 0, 0.8f)
        + Cylinder(0.19f, 0.3f, 18).AlongX().At(0, 0.04f, -0.5f).Metal(Gunmetal)
        + Torus(0.19f, 0.014f, 18).AlongX().At(0.1f, 0.04f, -0.5f).MirrorX().Metal(Brass)
        + Box(0.37f, 0.018f, 0.12f, 0).At(0, 0, 0.22f).Row(3, 0, 0.045f, 0).Matte(Charcoal)
        + Eye(Red).At(0, 0.25f, 0.12f);

    /// <summary>
    /// The dark box is narrower than the painted shell but 0.04 longer, so it shows at both ends as
    /// a recessed-looking panel with a painted rim. The two Row calls multiply one tube and rocket
    /// into three columns of two.
    /// </summary>
    public static Shape RocketHead(Color paint) =>
        Box(0.62f, 0.46f, 0.95f, 0.06f).At(0, 0.02f, 0.1f).Gloss(paint)
        + Box(0.64f, 0.48f, 0.07f, 0.03f).At(0, 0.02f, 0.4f).Gloss(Orange)
        + Box(0.54f, 0.38f, 0.99f, 0.02f).At(0, 0.02f, 0.1f).Matte(Charcoal)
        + (Torus(0.072f, 0.012f, 12).Metal(Steel) + Cone(0.06f, 0.16f, sides: 10).At(0, 0.07f, 0).Gloss(Red))
            .AlongZ().At(0, 0.02f, 0.6f).Row(3, 0.175f, 0, 0).Row(2, 0, 0.18f, 0)
        + Eye(Sky).At(0.17f, 0.32f, 0.3f)
        + Rod(V(-0.15f, 0.24f, -0.15f), V(-0.15f, 0.42f, -0.15f), 0.018f).Metal(Steel)
        + Lathe([(0, 0), (0.09f, 0.02f), (0.15f, 0.07f), (0.14f, 0.075f), (0, 0.025f)], 14)
            .Rotate(65, 0, 0).At(-0.15f, 0.44f, -0.15f).Gloss(White);

    /// <summary>
    /// The glowing ball is centred just inside the front face, at 0.11 of 0.12, so it bulges out by
    /// 0.036 beneath the visor.
    /// </summary>
    private static Shape Eye(Color glow) =>
        Box(0.13f, 0.13f, 0.24f).Matte(Charcoal) + Box(0.15f, 0.015f, 0.14f).At(0, 0.07f, 0.11f).Matte(Slate)
        + Sphere(0.046f, 12).At(0, 0, 0.11f).Glow(glow);
}
