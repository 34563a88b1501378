/*
 * Builds the visible models of the hazards by joining primitives with +, each part sized, placed
 * and finished in one chain. The Shape members compute a new model on every read and keep no
 * state. The gate and spinner constants and BeamHeights are shared with the builders in
 * OlderHazards, which derive beams, sensors and colliders from them. Other builders repeat
 * positions as plain numbers, such as the coil's crown at 1.7, so moving such a part here means
 * moving its counterpart there.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The models of the older hazards. All stand on the origin and face +Z.</summary>
internal static class HazardShapes
{
    public const float GateHalfWidth = 1.9f;
    public const float GateHeight = 3f;
    public const float SpinnerHeight = 1.1f;
    public const float SpinnerReach = 1.6f;

    /// <summary>
    /// Lenses and beams both follow these heights, 0.45 apart. The gate's sensor spans 0.25 to
    /// 2.75, so a beam outside that range would be drawn where nothing is sensed.
    /// </summary>
    public static readonly float[] BeamHeights = [0.35f, 0.8f, 1.25f, 1.7f, 2.15f, 2.6f];

    /// <summary>
    /// Kept apart from LaserGate because the builder passes it alone as the solids, which leaves
    /// lenses and top stripes without collision. The posts are 0.3 wide and centred at 1.9 + 0.15,
    /// so their inner faces stand exactly at GateHalfWidth.
    /// </summary>
    public static Shape LaserFrame => Box(0.3f, GateHeight, 0.4f).At(GateHalfWidth + 0.15f, GateHeight / 2f, 0).MirrorX().Gloss(Charcoal)
        + Box(0.7f, 0.14f, 1f).At(GateHalfWidth + 0.15f, 0.07f, 0).MirrorX().Metal(Gunmetal);

    public static Shape LaserGate => LaserFrame
        + Stripes(11, Yellow, Charcoal, i => Box(0.4f, 0.3f, 0.44f, bevel: 0.01f).At((i - 5) * 0.4f, GateHeight + 0.1f, 0))
        + Merge(BeamHeights.Select(y => Cylinder(0.07f, 0.12f).AlongX().At(GateHalfWidth, y, 0).MirrorX())).Glow(Red);

    public static Shape SpikeBed => Box(2.2f, 0.12f, 2.2f).Grounded().Metal(Gunmetal)
        + Cone(0.09f, 0.6f, sides: 8).At(0, 0.42f, 0).Row(5, 0.42f, 0, 0).Row(5, 0, 0, 0.42f).Metal(Silver)
        + Stripes(8, Yellow, Charcoal, i => Box(0.28f, 0.14f, 0.12f, bevel: 0.01f).At((i - 3.5f) * 0.28f, 0.07f, 1.12f).Around(4));

    public static Shape SpinnerPost => Cone(0.55f, 0.2f, topRadius: 0.4f).Grounded().Matte(Charcoal)
        + Stripes(5, Yellow, Charcoal, i => Cylinder(0.12f, 0.2f).At(0, 0.3f + i * 0.2f, 0));

    /// <summary>
    /// Modelled around height 0 so that the arms turn about their own origin; the builder lifts
    /// them to SpinnerHeight. The glove's tip lies at 1.35 + 0.22 * 1.2 = 1.61, close to
    /// SpinnerReach, which also sizes the box that hits.
    /// </summary>
    public static Shape SpinnerArms => (Rod(V(0, 0, 0), V(SpinnerReach - 0.4f, 0, 0), 0.04f).Metal(Steel)
        + Sphere(0.22f).Scale(1.2f, 1f, 1f).At(SpinnerReach - 0.25f, 0, 0).Gloss(Red)
        + Cylinder(0.13f, 0.16f).AlongX().At(SpinnerReach - 0.55f, 0, 0).Gloss(White)).MirrorX();

    /// <summary>A core of radius 1 in a slanted, glowing disc.</summary>
    public static Shape BlackHole => Sphere(1f, 28).Glow(Color.Black)
        + Merge(new[] { Lamp, Yellow, Orange, Coral, Purple }.Select((color, i) =>
            Torus(1.16f + i * 0.17f, 0.085f - i * 0.013f, sides: 40).Scale(1f, 0.3f, 1f).Glow(color))).Rotate(0, 0, 14);

    public static Shape Dodgem => ExtrudeY(Outline.Ellipse(1.7f, 2.4f), 0.26f, bevel: 0.1f).At(0, 0.15f, 0).Matte(Rubber)
        + Dome(0.72f).Scale(1f, 0.75f, 1.45f).At(0, 0.26f, 0).Gloss(Teal)
        + Dome(0.5f).Scale(1f, 1.3f, 1.2f).At(0, 0.6f, -0.05f).Gloss(Navy)
        + Sphere(0.1f).At(0.26f, 0.42f, 0.86f).MirrorX().Glow(Lamp)
        + (Cone(0.16f, 0.55f, topRadius: 0.22f).Metal(Steel) + Cylinder(0.13f, 0.57f).Glow(Orange)).AlongZ().At(0, 0.72f, -0.85f)
        + Rod(V(0.4f, 0.5f, -0.6f), V(0.4f, 1.9f, -0.6f), 0.015f).Metal(Steel) + Sphere(0.07f).At(0.4f, 1.9f, -0.6f).Gloss(Red);

    public static Shape Plunger => Box(0.5f, 0.55f, 0.4f).Grounded().Gloss(Red)
        + Lettering.Upright("TNT", 0.16f).At(0, 0.28f, -0.205f).Matte(White)
        + Rod(V(0, 0.5f, 0), V(0, 1f, 0), 0.02f).Metal(Steel) + Cylinder(0.035f, 0.4f).AlongX().At(0, 1f, 0).Matte(Wood);

    public static Shape Coil => Cylinder(0.7f, 0.15f).Grounded().Metal(Gunmetal) + Cylinder(0.25f, 1.5f).Grounded().Metal(Steel)
        + Torus(0.33f, 0.08f).At(0, 0.75f, 0).Row(7, 0, 0.16f, 0).Metal(Copper) + Sphere(0.35f).At(0, 1.7f, 0).Metal(Silver);

    public static Shape PaintPot => Cylinder(0.35f, 0.7f).Grounded().Metal(Steel) + Cylinder(0.36f, 0.35f).At(0, 0.35f, 0).Gloss(Pink)
        + Rod(V(0, 0.7f, 0), V(0, 1.2f, 0), 0.04f).Metal(Brass)
        + Cone(0.04f, 0.3f, topRadius: 0.12f).AlongZ().At(0, 1.2f, 0.12f).Gloss(Pink);

    public static Shape Horseshoe
    {
        get
        {
            // The points must form one loop: outer arc, right leg, inner arc, left leg. The inner
            // arc therefore runs backwards, from 360 to 180; run forwards, the outline would cross
            // itself.
            Outline bow = [.. Outline.Arc(0, 0.75f, 0.75f, 180, 360), (0.75f, 1.3f), (0.35f, 1.3f),
                .. Outline.Arc(0, 0.75f, 0.35f, 360, 180), (-0.35f, 1.3f), (-0.75f, 1.3f)];
            return ExtrudeZ(bow, 0.45f).Gloss(Red) + Box(0.4f, 0.35f, 0.45f).At(0.55f, 1.47f, 0).MirrorX().Metal(Silver)
                + Box(1.2f, 0.15f, 1.2f).Grounded().Matte(Charcoal);
        }
    }

    public static Shape Belt(Color arrows) => Box(2f, 0.08f, 6f).Grounded().Matte(Rubber)
        + Stripes(12, Yellow, Charcoal, i => Box(0.16f, 0.11f, 0.5f, bevel: 0.015f).At(1.08f, 0.055f, (i - 5.5f) * 0.5f).MirrorX())
        + Structures.Chevron(1.3f, arrows).At(0, 0.08f, 0).Row(5, 0, 0, 1.1f).Glow(arrows);

    /// <summary>The dark heart of a funnel, inside its dust.</summary>
    public static Shape Funnel(Curve radius, Curve bend, float height)
    {
        // The two curves take different inputs: radius a share from 0 to 1, bend a height. With a
        // height of 22, band 0 has share 0.5 / 14 = 0.036 and sits at 0.79. The cones are 1.1
        // bands tall so that neighbours overlap and no gap shows where the funnel bends.
        const int Bands = 14;
        return Merge(Enumerable.Range(0, Bands).Select(band => (band + 0.5f) / Bands).Select((share, band) =>
            Cone(radius.Evaluate(share) * 0.5f, height / Bands * 1.1f, topRadius: radius.Evaluate(share + 0.1f) * 0.62f)
                .At(bend.Evaluate(share * height), share * height, 0).Matte(band % 2 == 0 ? Slate : Slate.Lighter(0.12f))));
    }
}
