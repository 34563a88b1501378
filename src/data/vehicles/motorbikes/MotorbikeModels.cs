/*
 * Models the two motorbikes from simple solids, with Y up, Z ahead and the ground at zero. Each
 * bike has a body, a fork and a wheel, made by its own methods on top of the shared Frame, Fork,
 * Wheel and Mudguard. The hubs, steering head and tailpipe are also read by MotorbikeBuilder to
 * place colliders, pivots and effects, so moving one moves the drawing and the physics together.
 * Sided parts are modelled at positive X and mirrored.
 */
namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The motorbikes' shapes, all in the space of a bike that stands over the origin.</summary>
internal static class MotorbikeModels
{
    public const float WheelRadius = 0.33f;

    /// <summary>
    /// Both hubs stand one wheel radius up, so the tyres just touch the ground. The wheelbase is
    /// 0.72 + 0.73 = 1.45.
    /// </summary>
    public static readonly Vector3 RearHub = V(0, WheelRadius, -0.72f);
    public static readonly Vector3 FrontHub = V(0, WheelRadius, 0.73f);
    /// <summary>
    /// The pivot the fork turns about. Its offset from the front hub also sets the rake.
    /// </summary>
    public static readonly Vector3 SteeringHead = V(0, 0.95f, 0.44f);
    /// <summary>
    /// Where the exhaust in Frame ends and where the nitrous flame starts.
    /// </summary>
    public static readonly Vector3 Tailpipe = V(0.17f, 0.6f, -0.95f);

    public static Shape Racer()
    {
        var tail = new Fuselage(
            (-1.02f, 0.03f, 0.98f, 0.02f, 0.02f), (-0.62f, 0.15f, 0.86f, 0.1f, 0.1f), (-0.42f, 0.15f, 0.78f, 0.1f, 0.06f));
        var nose = new Fuselage(
            (0.42f, 0.21f, 0.86f, 0.14f, 0.1f), (0.66f, 0.18f, 0.86f, 0.14f, 0.13f), (0.92f, 0.04f, 0.8f, 0.03f, 0.03f));
        // The points are pairs of distance ahead and height, and the extrusion gives the outline
        // its width across the bike.
        Outline fairing = [(-0.25f, 0.22f), (0.3f, 0.2f), (0.36f, 0.55f), (0.62f, 0.78f), (0.42f, 0.86f), (0.12f, 0.68f), (0.08f, 0.42f)];
        return Frame(Red, seatHeight: 0.8f) + (tail.Whole() + nose.Whole()).Gloss(Red)
               + ExtrudeX(fairing.Round(0.04f), 0.4f, 0.04f).Gloss(White)
               + Beam(V(0.2f, 0.36f, 0.14f), V(0.2f, 0.76f, 0.42f), 0.015f, 0.09f).MirrorX().Gloss(Red)
               + Dome(0.15f).Scale(1, 1.2f, 1.5f).At(0, 0.94f, 0.58f).Glass(Window)
               + Sphere(0.045f).Scale(1, 0.7f, 1.4f).At(0.075f, 0.85f, 0.8f).MirrorX().Glow(Lamp)
               + Box(0.1f, 0.035f, 0.05f).At(0, 0.96f, -0.99f).Glow(Red);
    }

    /// <summary>
    /// The mudguard shares the wheel's centre, and its inner face is 0.36 from it, 0.03 clear of
    /// the tyre.
    /// </summary>
    public static Shape RacerFork() =>
        Fork(grip: V(0.29f, 1.02f, 0.36f), Brass) + Mudguard(WheelRadius + 0.03f, 40, 135).At(FrontHub).Gloss(Red);

    public static Shape Scrambler() =>
        Frame(Lime, seatHeight: 0.88f)
        + Beam(V(0, 0.86f, -0.55f), V(0, 0.98f, -1.08f), 0.2f, 0.035f).Gloss(Lime)
        + ExtrudeX([(0.05f, 0.72f), (0.34f, 0.62f), (0.42f, 0.9f), (0.1f, 0.88f)], 0.36f, 0.03f).Gloss(Lime)
        + ExtrudeX([(-0.68f, 0.84f), (-0.58f, 0.66f), (-0.3f, 0.6f), (-0.22f, 0.8f)], 0.3f, 0.025f).Gloss(White)
        + Box(0.26f, 0.04f, 0.5f).At(0, 0.26f, 0.02f).Metal(Silver)
        + Box(0.1f, 0.04f, 0.05f).At(0, 0.93f, -1.03f).Glow(Red);

    /// <summary>
    /// This mudguard is not centred on the hub. Its inner face peaks at 0.2 + 0.6 = 0.8, while the
    /// tyre's top is at 0.66, which leaves 0.14 between them.
    /// </summary>
    public static Shape ScramblerFork() =>
        Fork(grip: V(0.34f, 1.19f, 0.34f), Silver)
        + Mudguard(0.6f, 60, 108).At(0, 0.2f, 0.68f).Gloss(Lime)
        + Box(0.22f, 0.26f, 0.04f, 0.02f).Rotate(-22, 0, 0).At(0, 0.98f, 0.52f).Gloss(White)
        + Sphere(0.06f).At(0, 0.95f, 0.55f).Glow(Lamp);

    /// <summary>
    /// Wheels are built lying flat around the Y axis, and are turned onto the X axle once they are
    /// complete.
    /// </summary>
    public static Shape RoadWheel() =>
        Wheel(tyre: 0.075f, Box(0.24f, 0.025f, 0.035f).At(0.12f, 0, 0).Around(5).Gloss(Charcoal), Red).AlongX();

    /// <summary>
    /// The tread blocks are centred at 0.318 and are 0.03 deep, so they stand out to 0.333, just
    /// past the tyre. They are added before the turn onto the axle, so that they go round with the
    /// rest.
    /// </summary>
    public static Shape KnobblyWheel() =>
        (Wheel(tyre: 0.06f, Rod(V(0.03f, 0, 0.03f), V(0.23f, 0, 0), 0.005f, sides: 4).Around(16).Metal(Steel), Brass)
         + Box(0.03f, 0.1f, 0.04f, 0).At(WheelRadius - 0.012f, 0, 0).Around(24).Matte(Rubber)).AlongX();

    /// <summary>Clear of kerbs, and out to the front of the tyre so that it stops at walls.</summary>
    public static Shape Solids() => Box(0.42f, 0.55f, 1.1f).At(0, 0.6f, -0.05f) + Box(0.16f, 0.3f, 2.05f).At(0, 0.62f, 0.03f);

    /// <summary>
    /// The tyre's ring radius shrinks as the tyre gets fatter, so the outside stays at WheelRadius:
    /// 0.255 + 0.075 = 0.33 for the road wheel. The rim is centred 0.01 outside the tyre's inner
    /// edge, here at 0.19, so that no gap shows between them.
    /// </summary>
    public static Shape Wheel(float tyre, Shape spokes, Color rim) =>
        Torus(WheelRadius - tyre, tyre, sides: 24).Matte(Rubber) + Torus(WheelRadius - 2f * tyre + 0.01f, 0.028f, sides: 24).Gloss(rim)
        + spokes + Cylinder(0.05f, 0.16f).Metal(Gunmetal) + Cylinder(0.12f, 0.01f).At(0, 0.055f, 0).Metal(Steel);

    public static Shape Frame(Color paint, float seatHeight)
    {
        // A seat at 0.8 puts the back of the tank at 0.83. The tank's front section stays at 0.9
        // whatever the seat height, to meet the fixed steering head.
        float waist = seatHeight + 0.03f;
        var tank = new Fuselage(
            (-0.14f, 0.08f, waist, 0.08f, 0.03f), (0.12f, 0.18f, waist, 0.12f, 0.16f), (0.4f, 0.09f, 0.9f, 0.08f, 0.06f));
        // MirrorX acts only on the bracketed group before it. The exhaust is left out of those
        // groups, so it runs down one side only and finishes at Tailpipe.
        return tank.Whole().Gloss(paint)
               + Box(0.25f, 0.09f, 0.52f, 0.04f).At(0, seatHeight, -0.34f).Matte(Charcoal)
               + Box(0.28f, 0.24f, 0.44f, 0.05f).At(0, 0.4f, -0.02f).Metal(Gunmetal)
               + Box(0.26f, 0.018f, 0.2f).Row(6, 0, 0.036f, 0).Rotate(18, 0, 0).At(0, 0.62f, 0.1f).Metal(Steel)
               + Cylinder(0.09f, 0.33f).AlongX().At(0, 0.39f, -0.08f).Metal(Steel)
               + (Tube(Curved([SteeringHead, V(0.13f, 0.74f, 0), V(0.13f, 0.62f, -0.3f), V(0.13f, 0.36f, -0.28f)]), 0.028f)
                  + Rod(V(0.12f, 0.55f, -0.28f), V(0.09f, seatHeight, -0.7f), 0.016f)).MirrorX().Gloss(Black)
               + (Beam(V(0.11f, 0.4f, -0.25f), RearHub with { X = 0.11f }, 0.035f, 0.07f)
                   + Rod(V(0.12f, 0.34f, -0.12f), V(0.27f, 0.34f, -0.12f), 0.015f))
               .MirrorX().Metal(Silver)
               + Rod(V(0, 0.42f, -0.36f), V(0, 0.76f, -0.28f), 0.04f).Gloss(Yellow)
               + Tube(Curved([V(0.08f, 0.58f, 0.2f), V(0.15f, 0.3f, 0.3f), V(0.17f, 0.27f, -0.3f), V(0.17f, 0.45f, -0.6f)]), 0.024f)
                   .Metal(Copper)
               + Rod(V(0.17f, 0.44f, -0.58f), Tailpipe, 0.055f, sides: 12).Metal(Steel);
    }

    /// <summary>
    /// One leg, handlebar and grip are made and mirrored, and the central crosspiece is added
    /// afterwards. The second vector in each design's Seating lies close to its fork's grip, so
    /// move the two together to keep the rider's hands on the bars.
    /// </summary>
    public static Shape Fork(Vector3 grip, Color legs) =>
        (Rod(FrontHub with { X = 0.095f }, SteeringHead with { X = 0.095f }, 0.024f).Metal(legs)
         + Tube(Curved([SteeringHead, V(0.1f, grip.Y, grip.Z + 0.05f), grip]), 0.014f).Metal(Gunmetal)
         + Capsule(0.022f, 0.13f).AlongX().At(grip).Matte(Rubber)).MirrorX()
        + Box(0.26f, 0.04f, 0.08f).At(SteeringHead).Metal(Gunmetal);

    /// <summary>
    /// The outline goes out along the outer arc and back along the inner one, which is why the
    /// second arc has its angles swapped. Without that the outline would cross itself.
    /// </summary>
    public static Shape Mudguard(float radius, float from, float to) =>
        ExtrudeX([.. Outline.Arc(0, 0, radius + 0.025f, from, to), .. Outline.Arc(0, 0, radius, to, from)], 0.15f, bevel: 0.008f);
}
