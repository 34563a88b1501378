/*
 * Shapes the lamps, wheels, engine, exhaust and cabin furniture of a car, fitting them to the
 * lines of its design. Places are worked out from _lines, so a change of the car's outline moves
 * the fittings with it. Grille, Underbody and Interior are in the car's space and go into the
 * fixed shell, as do the seats and radio that Interior places. Lamps gives glass and place apart,
 * and Wheel and SteeringWheel are modelled about their own middles, so their user has to put them
 * in place.
 */
namespace Tarnwick.Data.Vehicles;

using Kestrow;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

// What is fitted to the panels: lamps, wheels, the engine and the cabin's furniture.
internal sealed partial class CarBody
{
    public const float SteeringWheelRadius = 0.17f;

    /// <summary>The middle of the housing of the two dials, which the driver reads through the top of the wheel.</summary>
    public Vector3 DialsPlace => _lines.SteeringWheel + V(0, 0.015f, 0.21f);

    /// <summary>
    /// The tallest part of the engine reaches 0.185 above this point, which leaves 0.035 below the
    /// deck line. Underbody uses the height too, as the top of the block that the engine is half
    /// sunk in.
    /// </summary>
    public Vector3 EnginePlace => V(0, _lines.DeckAt(_lines.Axles.Front + 0.15f) - 0.22f, _lines.Axles.Front + 0.15f);

    /// <summary>The mouth of the right pipe.</summary>
    public Vector3 ExhaustPlace => V(0.36f, _lines.SillAt(_lines.Tail) - 0.02f, _lines.Tail - 0.1f);

    /// <summary>Each about its own place, as those of both sides are alike and drawn together.</summary>
    /// <param name="side">1 for the right, -1 for the left.</param>
    public IEnumerable<(string Name, CarLightType Type, Vector3 Place, Shape Glass)> Lamps(float side)
    {
        CarLightType signal = side > 0f ? CarLightType.TurnRight : CarLightType.TurnLeft;
        Shape headlight = design.HasRoundLamps ? Dome(0.105f).Scale(1, 0.5f, 1).Rotate(90, 0, 0) : Box(0.3f, 0.09f, 0.06f, 0.025f);
        yield return ("headlight", CarLightType.Main, LampPlace(_lines.Nose, 0.32f, side), headlight.Gloss(Lamp));
        yield return ("front signal", signal, LampPlace(_lines.Nose, 0.125f, side), Box(0.07f, 0.08f, 0.05f).Gloss(Orange));
        // The distances from the corner leave slits of 0.005 between the rear glasses: the signal
        // covers 0.095 to 0.165, this one 0.17 to 0.43 and the reversing light 0.435 to 0.525.
        // Widening one means moving its neighbours.
        yield return ("brake light", CarLightType.Brake, LampPlace(_lines.Tail, 0.3f, side),
            Box(0.26f, 0.13f, 0.05f, 0.02f).Gloss(Color.Hex(0xFF2A20)));
        yield return ("reversing light", CarLightType.Reverse, LampPlace(_lines.Tail, 0.48f, side), Box(0.09f, 0.13f, 0.05f).Gloss(White));
        yield return ("rear signal", signal, LampPlace(_lines.Tail, 0.13f, side), Box(0.07f, 0.13f, 0.05f).Gloss(Orange));
    }

    /// <summary>The same from both sides, about the X axis.</summary>
    public Shape Wheel()
    {
        (float radius, float half) = (_lines.WheelRadius, _lines.TyreWidth / 2f);
        float rim = radius * (design.HasKnobblyTyres ? 0.52f : 0.66f);
        // The knobs stand 0.03 proud of the carcass, so it shrinks by as much and the tyre still
        // ends at the wheel's radius.
        float carcass = design.HasKnobblyTyres ? radius - 0.03f : radius;
        Outline section = [(rim, -half), (carcass, -half), (carcass, half), (rim, half)];
        Shape tyre = Ring(section.Round(0.045f, 2), sides: 24);
        if (design.HasKnobblyTyres)
        {
            // One row covers 0.02 to 1.02 of the half width, and its copy the same on the other
            // side. Sixteen knobs are 22.5 degrees apart, so the turn of 11 sets the second row
            // between those of the first.
            Shape knobs = Box(0.06f, half, 0.09f, 0.012f).At(radius - 0.03f, half * 0.52f, 0).Around(16);
            tyre += knobs + knobs.At(0, -half * 1.04f, 0).Yaw(11f);
        }

        // A spoke narrows as their number grows, so that together they cover about the same: 5
        // spokes are 0.26 of the rim's radius wide, and 10 are 0.13. The number must be above
        // zero, as it divides.
        Shape face = Torus(rim, 0.02f, sides: 24, tubeSides: 6) + Cylinder(rim * 0.28f, 0.05f, sides: 10)
                     + Box(rim, 0.03f, rim * 1.3f / design.Spokes, 0.008f).At(rim / 2f, 0, 0).Around(design.Spokes);
        return (tyre.Matte(Rubber) + Cylinder(rim + 0.01f, half * 1.2f, sides: 12, bevel: 0).Matte(Black)
                + face.Row(2, 0, 2f * half - 0.05f, 0).Gloss(design.Rims)).AlongX();
    }

    public Shape Engine() =>
        (Box(0.5f, 0.26f, 0.55f).Metal(Steel) + Box(0.15f, 0.06f, 0.48f).At(0.15f, 0.14f, 0).MirrorX().Gloss(Red)
         + Cylinder(0.09f, 0.05f).At(0, 0.16f, 0).Metal(Silver)).At(EnginePlace);

    /// <summary>About its own hub, facing the driver.</summary>
    public static Shape SteeringWheel() =>
        (Torus(SteeringWheelRadius, 0.018f, tubeSides: 6).Matte(Black) + Cylinder(0.05f, 0.05f).Gloss(Silver)
         + Box(0.035f, 0.015f, SteeringWheelRadius).At(0, 0, SteeringWheelRadius / 2f).Around(3).Matte(Charcoal)).Rotate(90, 0, 0);

    public Shape Lightbar() =>
        (Box(1.15f, 0.05f, 0.26f).Matte(Black) + Box(0.16f, 0.11f, 0.22f).At(0, 0.07f, 0).Metal(Silver)
         + Box(0.46f, 0.12f, 0.22f, 0.04f).At(-0.32f, 0.08f, 0).Gloss(Red)
         + Box(0.46f, 0.12f, 0.22f, 0.04f).At(0.32f, 0.08f, 0).Gloss(Blue))
        .At(0, _lines.Roof + 0.04f, _lines.RoofSpan.Front - 0.45f);

    /// <summary>
    /// Measures inwards from the corner of the body at that end, so lamps follow its width. The
    /// nose has a positive Z, and box headlamps there sit 0.06 higher than round ones or the tail's
    /// lamps.
    /// </summary>
    private Vector3 LampPlace(float end, float fromCorner, float side) =>
        V(side * (_lines.HalfWidthAt(end) - fromCorner), _lines.DeckAt(end) - (end > 0f && !design.HasRoundLamps ? 0.1f : 0.16f), end);

    private Shape Grille()
    {
        // The right headlamp sets the size. The grille stops 0.18 short of its middle, which
        // clears the half width of 0.15 of a box lamp. With the lamp 0.5 above the sill the height
        // is 0.21, and it stays at 0.26 from about 0.62 up.
        Vector3 lamp = LampPlace(_lines.Nose, 0.32f, 1f);
        (float width, float height) = (2f * (lamp.X - 0.18f), MathF.Min(0.26f, (lamp.Y - _lines.Sill) * 0.42f));
        Shape grille = Box(width, height, 0.04f).Matte(Black) + Box(width - 0.04f, 0.014f, 0.05f).Row(3, 0, height / 4f, 0).Metal(Silver);
        Shape bezel =
            design.HasRoundLamps ? Torus(0.11f, 0.018f, tubeSides: 6).Rotate(90, 0, 0).At(lamp).MirrorX().Metal(Silver) : Shape.Empty;
        return grille.At(0, lamp.Y - 0.02f, _lines.Nose).Subdivide(Pitch * 1.5f) + bezel;
    }

    /// <summary>The floor, and the dark bulkheads that keep the eye from seeing through the arches.</summary>
    private Shape Underbody()
    {
        // The width left between the tyres' inner faces, less 0.1 on either side. What stands
        // beside a wheel must be no wider than this.
        float between = 2f * (_lines.HalfTrack - _lines.TyreWidth / 2f - 0.1f);
        float archTop = _lines.WheelRadius + _lines.ArchRadius;
        float footwellEnd = _lines.Axles.Front - _lines.ArchRadius;
        // The pipe is 0.24 long, so moving it forwards by half of that puts its open rear end on
        // ExhaustPlace.
        Shape pipe = Ring([(0.03f, -0.12f), (0.045f, -0.12f), (0.045f, 0.12f), (0.03f, 0.12f)], sides: 10).AlongZ()
            .At(ExhaustPlace + V(0, 0, 0.12f));
        (float tail, float rearArch) = (_lines.Tail + 0.1f, _lines.Axles.Rear + _lines.ArchRadius);
        Outline boot =
            [(tail, _lines.SillAt(tail)), (_lines.Axles.Rear, _lines.Sill), (rearArch, _lines.Sill), (rearArch, archTop), (tail, archTop)];
        // The front block begins at the front arch or 0.22 beyond the ankles, whichever is further
        // forward, to leave room for the feet. The floor has nearly the full width between the
        // arches, and narrows from there to the front axle to clear the wheels.
        return (ExtrudeX(boot, between, 0)
                + Block(MathF.Max(footwellEnd, _lines.Ankle.Z + 0.22f), _lines.Nose - 0.1f, between, EnginePlace.Y)
                + Block(rearArch, footwellEnd, 2f * _lines.HalfWidth - 0.2f, _lines.Sill + 0.05f)
                + Block(footwellEnd, _lines.Axles.Front, between, _lines.Sill + 0.05f)).Matte(Black).Subdivide(0.45f)
               + pipe.MirrorX().Metal(Steel);

        // Rises from the sill; top is a height in the car's space and not a thickness.
        Shape Block(float rear, float front, float width, float top) =>
            Box(width, top - _lines.Sill, front - rear, 0).At(0, (top + _lines.Sill) / 2f, (rear + front) / 2f);
    }

    private Shape Interior()
    {
        (Vector3 hips, Vector3 wheel) = (_lines.Hips, _lines.SteeringWheel);
        float width = 2f * (_lines.HalfWidth - FlankThickness);
        (float dashRear, float dashTop) = (wheel.Z + 0.16f, _lines.DeckAt(_lines.Cabin.Front) + 0.02f);
        // Reaches just past the foot of the windscreen, but keeps the dashboard at least 0.15 deep
        // where the steering wheel is far forward.
        float dashFront = MathF.Max(_lines.Cabin.Front + 0.03f, dashRear + 0.15f);
        Vector3 dials = DialsPlace;
        Shape dash = Box(width, 0.2f, dashFront - dashRear, 0.04f).At(0, dashTop - 0.1f, (dashFront + dashRear) / 2f).Matte(Charcoal)
                     + Box(0.34f, 0.15f, 0.16f, 0.04f).At(dials).Matte(Black)
                     + Instruments.Dial(0.045f, 0.3f).At(dials + V(0, 0.015f, -0.082f)).Row(2, 0.13f, 0, 0)
                     + Radio().At(0, dashTop - 0.075f, dashRear)
                     + Box(width - 0.5f, dashTop - _lines.Sill - 0.15f, 0.02f, 0)
                         .At(0, (dashTop + _lines.Sill) / 2f - 0.05f, MathF.Max(dashFront - 0.1f, _lines.Ankle.Z + 0.24f)).Matte(Black)
                     + Rod(wheel, wheel + V(0, -0.09f, 0.25f), 0.025f).Matte(Black)
                     + Box(0.08f, 0.13f, 0.02f).Rotate(40, 0, 0).At(_lines.Ankle + V(-0.11f, -0.02f, 0.17f)).Row(2, 0.22f, 0, 0)
                         .Metal(Steel);
        // The driver's seat and its mirror image make the front pair. A bench follows 0.8 behind
        // them if the roof runs back more than 0.9 from the hips.
        Shape seats = SeatShape(0.48f).At(hips).MirrorX();
        if (hips.Z - _lines.RoofSpan.Rear > 0.9f)
            seats += SeatShape(width - 0.3f).Scale(1, 0.8f, 1).At(0, hips.Y, hips.Z - 0.8f);

        // Closes the cabin towards an open back, up to the dashboard's height, and is left out of
        // other cars.
        Shape bulkhead = Box(width, dashTop - _lines.Sill - 0.04f, 0.05f).At(0, (dashTop + _lines.Sill) / 2f, _lines.Cabin.Rear);
        return dash + seats + (_lines.HasOpenBack ? bulkhead.Gloss(design.Paint) : Shape.Empty);
    }

    /// <summary>A radio between two vents, about the middle of the dashboard's face.</summary>
    private static Shape Radio() =>
        (Box(0.17f, 0.075f, 0.02f, 0) + Box(0.09f, 0.06f, 0.02f, 0).At(0.15f, 0, 0).MirrorX()).Matte(Black)
        + Box(0.13f, 0.035f, 0.024f, 0).Glow(Teal)
        + Box(0.08f, 0.006f, 0.026f, 0).Row(3, 0, 0.018f, 0).At(0.15f, 0, 0).MirrorX().Matte(Grey);

    /// <summary>About the sitter's hips.</summary>
    private Shape SeatShape(float width) =>
        (Box(width, 0.12f, 0.5f, 0.04f).At(0, -0.14f, 0.1f)
         + (Box(width, 0.6f, 0.11f, 0.04f).At(0, 0.2f, -0.18f) + Box(width / 2f, 0.17f, 0.09f, 0.035f).At(0, 0.62f, -0.17f))
         .Rotate(-_lines.Recline, 0, 0)).Matte(design.Seats);
}
