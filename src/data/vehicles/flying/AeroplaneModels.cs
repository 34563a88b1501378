/*
 * Models the fixed parts of two aeroplanes, plus the propeller, flap and wheel that
 * AeroplaneBuilder and Aeroplanes attach as moving parts. Bodies and canopies are lofted through
 * sections listed from tail to nose, and wings are drawn for the right side and mirrored. Both
 * cockpits are placed from the eye point of the seats in Aeroplanes, so moving a seat moves its
 * panel. The trailing edges here must agree with the hinge places given there.
 */
namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.Fuselage;

/// <summary>
/// The aeroplanes' shapes, without their moving parts. They stand on their wheels, with the centre of mass over the origin.
/// </summary>
internal static class AeroplaneModels
{
    /// <summary>
    /// Shared by the drawn wheel, the suspension and the tyre speed, which therefore change
    /// together.
    /// </summary>
    public const float WheelRadius = 0.27f;

    public static Shape StuntPlane()
    {
        var body = new Fuselage(
            (-4f, 0.06f, 1.62f, 0.12f, 0.12f), (-2f, 0.33f, 1.45f, 0.36f, 0.36f), (-0.4f, 0.52f, 1.35f, 0.55f, 0.42f),
            (1.2f, 0.52f, 1.35f, 0.55f, 0.36f), (2.2f, 0.44f, 1.35f, 0.44f, 0.3f), (2.5f, 0.3f, 1.35f, 0.28f, 0.24f));
        var canopy = new Fuselage(
            (-1.5f, 0.08f, 1.6f, 0, 0.18f), (-0.2f, 0.43f, 1.58f, 0, 0.74f), (0.4f, 0.42f, 1.56f, 0, 0.7f), (1.3f, 0.15f, 1.56f, 0, 0.14f));
        // Four lengths end to end for the colours; each begins with the point and chord that
        // closed the one before, so change them in pairs. In the first three, leading edge less
        // chord gives the same trailing edge, as in 0.95 - 1.45 = -0.5, and there the flaps and
        // ailerons are hinged.
        Shape wing = Wing(V(0.3f, 1f, 0.95f), 1.45f, V(2.9f, 1.16f, 0.75f), 1.25f, 0.13f).Gloss(Yellow)
                     + Wing(V(2.9f, 1.16f, 0.75f), 1.25f, V(3.3f, 1.185f, 0.72f), 1.22f, 0.13f).Gloss(White)
                     + Wing(V(3.3f, 1.185f, 0.72f), 1.22f, V(4.1f, 1.23f, 0.65f), 1.15f, 0.13f).Gloss(Red)
                     + Wing(V(4.1f, 1.23f, 0.65f), 1.15f, V(4.35f, 1.27f, 0.3f), 0.7f, 0.08f).Gloss(Red);
        // Body and canopy are each cut at one z and painted in two colours, so the from and to of
        // a pair must match or a gap opens. A hoop covers the canopy's seam.
        return body.Whole(to: 1.6f).Gloss(Yellow) + body.Whole(from: 1.6f).Gloss(Red)
               + body.Rail(0, -3.9f, 1.6f, 0.05f).MirrorX().Gloss(Red)
               + canopy.Upper(from: -0.6f).Glass(Window) + canopy.Upper(to: -0.6f).Gloss(Yellow)
               + (canopy.Hoop(-0.6f, 0.025f) + canopy.Hoop(0.3f, 0.012f)).Gloss(White) + Cockpit(Aeroplanes.PropellerSeat.Eye)
               + wing.MirrorX() + WingLights(V(4.36f, 1.27f, 0.1f))
               + Wing(V(0, 1.62f, -2.95f), 0.7f, V(1.55f, 1.62f, -3.25f), 0.4f).MirrorX().Gloss(Yellow)
               + Wing(V(0, 1.6f, -2.6f), 1.1f, V(0, 2.75f, -3.3f), 0.4f).Gloss(Red)
               + Cylinder(0.04f, 0.22f, sides: 8).AlongX().Yaw(35).Row(3, 0, 0, 0.16f).At(0.5f, 1.18f, 1.85f).MirrorX().Metal(Gunmetal);
    }

    /// <summary>
    /// Built around the Y axis, where Around spreads the three blades, and turned to face forward
    /// at the end. The blades reach 0.92 + 0.07 = 0.99, which leaves 0.36 above the ground with the
    /// hub at 1.35.
    /// </summary>
    public static Shape Propeller() =>
        (Lathe([(0, 0), (0.2f, 0), (0.17f, 0.2f), (0.08f, 0.36f), (0, 0.42f)]).Gloss(White)
         + (Box(0.8f, 0.03f, 0.16f).At(0.45f, 0, 0).Matte(Charcoal) + Box(0.14f, 0.03f, 0.16f).At(0.92f, 0, 0).Matte(Yellow))
         .Rotate(20, 0, 0).At(0, 0.1f, 0).Around(3)).AlongZ();

    public static Shape Jet()
    {
        var body = new Fuselage(
            (-4.4f, 0.48f, 1.7f, 0.42f, 0.42f), (-2f, 0.75f, 1.6f, 0.58f, 0.6f), (0.5f, 0.7f, 1.55f, 0.58f, 0.5f),
            (2.6f, 0.52f, 1.55f, 0.52f, 0.29f), (4.4f, 0.3f, 1.48f, 0.28f, 0.28f), (5.8f, 0.02f, 1.4f, 0.02f, 0.02f));
        var canopy = new Fuselage(
            (-1f, 0.1f, 2f, 0, 0.2f), (1.7f, 0.43f, 1.82f, 0, 0.74f), (2.6f, 0.42f, 1.76f, 0, 0.77f), (4f, 0.1f, 1.7f, 0, 0.12f));
        // Modelled on the centre line and moved out to 0.8 when it joins the side.
        var intake = new Fuselage((-2.6f, 0.1f, 1.5f, 0.2f, 0.2f), (-0.5f, 0.34f, 1.42f, 0.38f, 0.34f), (1.5f, 0.28f, 1.42f, 0.33f, 0.3f));
        // The right half, with wing, tip pod, foreplane, tailplane, fin and intake; mirroring it
        // makes the left. Both wing lengths have their trailing edge at -2.2, as in 1.2 - 3.4,
        // where the moving surfaces are hinged.
        Shape side = Wing(V(0.6f, 1.5f, 1.2f), 3.4f, V(3.1f, 1.5f, -0.85f), 1.35f, 0.06f).Gloss(Silver)
                     + Wing(V(3.1f, 1.5f, -0.85f), 1.35f, V(3.9f, 1.5f, -1.5f), 0.7f, 0.06f).Gloss(Orange)
                     + Capsule(0.09f, 1.7f).AlongZ().At(3.93f, 1.5f, -1.6f).Gloss(White)
                     + Wing(V(0.4f, 1.62f, 3.3f), 0.9f, V(1.35f, 1.66f, 2.6f), 0.3f, 0.06f).Gloss(Orange)
                     + Wing(V(0.4f, 1.7f, -2.9f), 1.1f, V(2f, 1.7f, -3.7f), 0.3f, 0.06f).Gloss(Silver)
                     + Wing(V(0.45f, 1.9f, -2.1f), 1.9f, V(0.85f, 3f, -3.25f), 0.95f, 0.06f).Gloss(Navy)
                     + Wing(V(0.85f, 3f, -3.25f), 0.95f, V(0.98f, 3.35f, -3.62f), 0.65f, 0.06f).Gloss(Orange)
                     + (intake.Whole(to: 1.25f).Gloss(Navy) + intake.Whole(from: 1.25f).Gloss(Orange)
                        + Box(0.38f, 0.46f, 0.04f, 0.02f).At(0, 1.41f, 1.5f).Matte(Black)).At(0.8f, 0, 0);
        return body.Whole(to: 4.6f).Gloss(Silver) + body.Whole(from: 4.6f).Matte(Charcoal)
               + canopy.Upper(from: 1.55f).Glass(Window) + canopy.Upper(to: 1.55f).Gloss(Navy)
               + (canopy.Hoop(1.55f, 0.03f) + canopy.Hoop(2.5f, 0.012f)).Gloss(Navy) + Cockpit(Aeroplanes.JetSeat.Eye)
               + side.MirrorX() + WingLights(V(3.93f, 1.5f, -0.73f))
               + (Cone(0.36f, 0.55f, topRadius: 0.46f).Metal(Gunmetal) + Cylinder(0.3f, 0.02f).At(0, -0.28f, 0).Matte(Black))
               .AlongZ().At(0, 1.7f, -4.65f);
    }

    /// <summary>A control surface, hinged along the X axis.</summary>
    public static Shape Flap(float span, float chord, Color color) =>
        ExtrudeX([(0, 0.03f), (0, -0.03f), (-chord, -0.008f), (-chord, 0.008f)], span, bevel: 0).Gloss(color);

    /// <summary>
    /// The ring's middle radius is less than WheelRadius by the tyre's thickness of 0.09, so the
    /// outer edge lands exactly on it. The charcoal bar is the one part that is not round, and so
    /// it shows the wheel turning.
    /// </summary>
    public static Shape Wheel() =>
        (Torus(WheelRadius - 0.09f, 0.09f).Matte(Rubber) + Cylinder(0.13f, 0.15f).Metal(Steel) + Box(0.2f, 0.17f, 0.04f).Matte(Charcoal))
            .AlongX();

    /// <summary>What the pilot sees inside the canopy: a dark deck, and a panel under its coaming.</summary>
    private static Shape Cockpit(Vector3 eye)
    {
        // How far the panel stands ahead of the eye. The other parts are measured from the eye as
        // well, until the last step moves the whole to it.
        const float Panel = 0.56f;

        var deck = new Fuselage((-0.5f, 0.42f, -0.48f, 0, 0.26f), (Panel, 0.42f, -0.52f, 0, 0.19f), (1.1f, 0.28f, -0.55f, 0, 0.16f));
        var coaming = new Fuselage((Panel - 0.05f, 0.37f, -0.42f, 0, 0.29f), (1.2f, 0.16f, -0.5f, 0, 0.16f));
        // The lamps run outwards from the middle, at 0.19, 0.222 and 0.254 once placed, so
        // mirroring puts green innermost on both sides.
        Shape lamps =
            Merge(new[] { Green, Yellow, Red }.Select((color, i) => Box(0.022f, 0.012f, 0.01f, 0).At(i * 0.032f, 0, 0).Glow(color)));
        // The instruments stand 3 mm nearer the pilot than the panel, so that its surface does not
        // hide them.
        return ((deck.Upper() + coaming.Upper(from: Panel)).Matte(Charcoal) + coaming.Hoop(Panel - 0.015f, 0.016f).Matte(Black)
                + Instruments.ForFlying(0.046f).At(0, -0.245f, Panel - 0.003f)
                + lamps.At(0.19f, -0.275f, Panel).MirrorX()).At(eye);
    }

    /// <summary>
    /// Green on the right and red on the left, as aircraft carry them. MirrorX would repeat the
    /// colour, so the left lamp is placed by negating X.
    /// </summary>
    private static Shape WingLights(Vector3 right) =>
        Sphere(0.06f).At(right).Glow(Green) + Sphere(0.06f).At(right with { X = -right.X }).Glow(Red);
}
