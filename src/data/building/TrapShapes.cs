/*
 * Models the visible parts of the traps, which Traps joins to colliders and behaviour. Parts that
 * move are separate shapes from the bases they move on, so that each can be attached to its own
 * object. The public constants also place the colliders in Traps, which keeps what is seen and
 * what is hit in step. Shapes are properties that are built anew at each read.
 */
namespace Tarnwick.Data.Building;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>What the traps look like. Whatever turns is modelled about +Z.</summary>
internal static class TrapShapes
{
    /// <summary>
    /// From the hub to the middle of each ball, where Traps.BuildMace also centres its sphere
    /// colliders.
    /// </summary>
    public const float MaceReach = 2f;
    /// <summary>
    /// Both the length of the post and the height to which it rises.
    /// </summary>
    public const float BollardHeight = 1.3f;
    /// <summary>
    /// To the middle of a post. Posts are 0.4 wide, so the clear opening is 2 × 2.2 = 4.4.
    /// </summary>
    public const float GateHalfWidth = 2.4f;

    private const float GateHeight = 8f;

    public static Shape JumpPad => HazardRim + Cylinder(1.1f, 0.2f, 24).Grounded().Gloss(Navy)
        + ExtrudeY([(0, 0.3f), (0.55f, -0.1f), (0.55f, -0.35f), (0, 0.05f), (-0.55f, -0.35f), (-0.55f, -0.1f)], 0.02f, bevel: 0)
            .At(0, 0.205f, 0).Row(3, 0, 0, 0.45f).Glow(Lime);

    /// <summary>
    /// The grille hangs at 0.2 over a floor of 0.05, which leaves room for the fan that Traps puts
    /// at 0.12.
    /// </summary>
    public static Shape Shaft => HazardRim + Cylinder(1.1f, 0.05f, 24).Grounded().Matte(Black)
        + (Torus(0.4f, 0.02f) + Torus(0.75f, 0.02f) + Rod(V(0, 0, 0), V(1.12f, 0, 0), 0.02f).Around(8)).At(0, 0.2f, 0).Metal(Steel);

    public static Shape Fan =>
        (Box(0.85f, 0.02f, 0.4f).Rotate(14, 0, 0).At(0.58f, 0, 0).Around(5).Gloss(Sky) + Cylinder(0.18f, 0.12f).Metal(Steel)).AlongZ();

    /// <summary>
    /// Steps of 137 degrees, near the golden angle, keep the 14 domes from lining up in spokes.
    /// </summary>
    public static Shape BubbleBath => HazardRim + Cylinder(1.1f, 0.16f, 24).Grounded().Gloss(Water)
        + Merge(Enumerable.Range(0, 14)
            .Select(i => Dome(0.1f + Noise.Hash(i, 0) * 0.16f, 10).At(0.25f + Noise.Hash(i, 1) * 0.7f, 0.15f, 0).Yaw(i * 137f)))
            .Gloss(White);

    /// <summary>
    /// Each block spans 0.07 to 0.35 in Z and is mirrored, leaving a slot of 0.14 for the blade and
    /// its hub. The outer size equals SawBase in Traps.
    /// </summary>
    public static Shape SawHousing =>
        Stripes(10, Yellow, Charcoal, i => Box(0.26f, 0.16f, 0.28f, bevel: 0.015f).At((i - 4.5f) * 0.26f, 0.08f, 0.21f).MirrorZ())
        + Box(2.6f, 0.05f, 0.2f).Grounded().Matte(Black);

    /// <summary>
    /// Two points make a tooth, so 48 give 24: even ones lie in the gullet at 0.9 and odd ones at
    /// the tip at 1.08.
    /// </summary>
    public static Shape SawBlade =>
        ExtrudeZ([.. Enumerable.Range(0, 48).Select(i => SawTooth(i / 2, i % 2 == 0 ? 0.9f : 1.08f))], 0.04f, bevel: 0).Metal(Silver)
        + (Cylinder(0.2f, 0.14f).Gloss(Red) + Cylinder(0.09f, 0.05f).At(0.55f, 0, 0).Around(5).Matte(Gunmetal)).AlongZ();

    public static Shape MacePost => Cone(0.7f, 0.25f, topRadius: 0.5f).Grounded().Matte(Charcoal)
        + Stripes(4, Yellow, Charcoal, i => Cylinder(0.22f, 0.2f).At(0, 0.35f + i * 0.2f, 0));

    public static Shape MaceArm =>
        (Cylinder(0.3f, 0.32f).Metal(Gunmetal)
            + (Rod(V(0, 0, 0), V(MaceReach, 0, 0), 0.07f).Metal(Steel) + SpikedBall.At(MaceReach, 0, 0)).MirrorX()).AlongZ();

    /// <summary>
    /// The hole of 0.72 leaves 0.02 of play around the post of 0.7.
    /// </summary>
    public static Shape BollardRim => Ring([(0.72f, 0), (0.98f, 0), (0.92f, 0.06f), (0.72f, 0.06f)], 20).Matte(Charcoal);

    /// <summary>Hangs from its origin, which is the middle of its top.</summary>
    public static Shape BollardPost =>
        Stripes(5, Red, White, i => Cylinder(0.7f, BollardHeight / 5f, 20, bevel: 0.015f).At(0, -(i + 0.5f) * BollardHeight / 5f, 0))
        + Cylinder(0.45f, 0.02f, 20).Metal(Steel);

    public static Shape GatePosts => Box(0.4f, GateHeight, 0.5f).At(GateHalfWidth, GateHeight / 2f, 0).MirrorX();

    /// <summary>
    /// Sixteen steps of 22.5 degrees close the circle. Neighbours overlap near the inner edge, so
    /// every other one is raised by 0.004 to keep their tops from flickering.
    /// </summary>
    private static Shape HazardRim => Stripes(16, Yellow, Charcoal, i =>
        ExtrudeX([(1.1f, 0), (1.45f, 0), (1.22f, 0.21f), (1.1f, 0.21f)], 0.5f, bevel: 0.01f).At(0, i % 2 * 0.004f, 0).Yaw(i * 22.5f));

    /// <summary>
    /// Three rings of six spikes and one on top make 19. The yaws are 30, 60 and 90 degrees, and as
    /// a ring repeats every 60, the middle one is staggered against the others.
    /// </summary>
    private static Shape SpikedBall => Sphere(0.36f).Metal(Gunmetal)
        + Merge(new[] { 45f, 90f, 135f }.Select(tilt => Spike.Rotate(tilt, 0, 0).Around(6).Yaw(tilt / 1.5f)).Append(Spike)).Metal(Silver);

    private static Shape Spike => Cone(0.09f, 0.26f, sides: 6).At(0, 0.45f, 0);

    /// <summary>
    /// A mode other than Grow gets the shrinking look, with its arrows rolled to point down. The
    /// pane is only part of the model: Traps.BuildGate makes just the posts solid, so people can
    /// walk through.
    /// </summary>
    public static Shape Gate(ScalingGateMode mode)
    {
        (Color color, string word, float arrowRoll) = mode == ScalingGateMode.Grow ? (Green, "GROW", 0f) : (Purple, "SHRINK", 180f);
        Shape arrows = ExtrudeZ([(0, 0.16f), (0.15f, -0.1f), (-0.15f, -0.1f)], 0.53f, bevel: 0).Rotate(0, 0, arrowRoll).Row(8, 0, 0.8f, 0);
        // Set 0.03 in front of the beam. Turning the placed sign by 180 degrees about the middle
        // puts its copy on the other face, readable from there.
        Shape sign = Lettering.Upright(word, 0.5f).At(0, GateHeight, -0.33f);
        return (GatePosts + Box(GateHalfWidth * 2f + 0.6f, 0.9f, 0.6f).At(0, GateHeight, 0)).Gloss(color)
            + Box(0.7f, 0.25f, 1f).At(GateHalfWidth, 0.125f, 0).MirrorX().Matte(Charcoal)
            + (arrows.At(GateHalfWidth, GateHeight / 2f, 0).MirrorX() + sign + sign.Yaw(180)).Glow(White)
            + Box(GateHalfWidth * 2f, GateHeight, 0.02f, bevel: 0).Grounded().Glass(color.Lighter(0.5f));
    }

    /// <summary>
    /// Tips are told from gullets by a radius above 1 and lie 0.85 of a step further on. Tooth 0
    /// rises from 0 to 12.75 degrees and drops back by 15, which gives the slanted edge.
    /// </summary>
    private static (float, float) SawTooth(int tooth, float radius)
    {
        (float sine, float cosine) = MathF.SinCos((tooth + (radius > 1f ? 0.85f : 0f)) * MathF.Tau / 24f);
        return (cosine * radius, sine * radius);
    }
}
