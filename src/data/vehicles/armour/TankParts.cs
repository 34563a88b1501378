/*
 * Builds the hull, running gear and stowage of a tank from simple solids, joined with + and
 * coloured as they are joined. Z runs forwards, X across and Y up, and the wheels, track pieces,
 * fenders and skirts take sizes or places from TrackLayout. Hull gathers the private shapes for
 * the front, the rear and the driver's hatch, while Tools, FuelDrums and Skirts are placed in the
 * same space but are not part of it. Sprocket and TrackPiece are modelled on first read and then
 * kept.
 */
namespace Tarnwick.Data.Vehicles.Armour;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.Armour.TrackLayout;

/// <summary>The shapes that all tanks share.</summary>
internal static class TankParts
{
    public const float Deck = 1.68f;

    /// <summary>The middle of the driver's hatch, out of which their head looks.</summary>
    public static readonly Vector3 Hatch = V(-0.72f, Deck, 1.3f);

    /// <summary>
    /// The teeth are centred at a radius of 0.29 and are 0.12 deep, so they reach 0.35: past the
    /// belt's inner face at 0.33, but short of its middle line at 0.365.
    /// </summary>
    public static Model Sprocket => field ??= (Cylinder(EndWheelRadius - 0.04f, 0.34f).Metal(Gunmetal)
        + Box(0.09f, 0.36f, 0.12f).At(0, 0, EndWheelRadius - 0.04f).Around(10).Metal(Gunmetal) + Hub(Slate)).ToModel("Sprocket");

    public static Model TrackPiece => field ??= TrackPieceShape.ToModel("Track piece");

    /// <summary>
    /// The plate fills 0.86 of a piece, so it ends 0.43 from the middle, and the next plate starts
    /// at 0.57. The last bar spans 0.4 to 0.6 and bridges that gap.
    /// </summary>
    public static Shape TrackPieceShape => Box(TrackWidth, 0.045f, PieceLength * 0.86f, 0.012f).At(0, 0.012f, 0).Metal(Gunmetal)
        + Box(0.21f, 0.035f, PieceLength * 0.45f, 0).At(0.14f, -0.02f, 0).MirrorX().Matte(Rubber)
        + Box(TrackWidth + 0.04f, 0.03f, PieceLength * 0.2f, 0).At(0, 0.012f, PieceLength / 2f).Metal(Steel.Darker(0.35f));

    public static Shape Hull(Color paint)
    {
        // Half of 1.96 is 0.98, which keeps the tub between the tracks, whose inner edges are at
        // 1.3 - 0.28 = 1.02.
        Shape tub =
            ExtrudeX([(-2.2f, 0.45f), (2.05f, 0.45f), (2.7f, 1.05f), (2.7f, 1.32f), (-2.62f, 1.32f), (-2.62f, 0.95f)], 1.96f, 0.06f);
        Shape upper = ExtrudeX([(-2.66f, 1.3f), (2.72f, 1.3f), (1.8f, Deck), (-2.4f, Deck)], 2.9f, 0.06f).Taper(0.86f, 1f);
        // The underside at 1.28 has to clear the belt, whose top is at 0.84 + 0.33 + 0.07 = 1.24.
        Shape fender = ExtrudeX(
            [(-2.86f, 1.08f), (-2.62f, 1.28f), (2.62f, 1.28f), (2.92f, 1.06f), (2.96f, 1.1f), (2.66f, 1.35f), (-2.66f, 1.35f),
                (-2.9f, 1.12f)],
            0.66f, 0.015f).At(Gauge, 0, 0);
        return tub.Matte(paint.Darker(0.25f)) + upper.Matte(paint) + fender.MirrorX().Matte(paint.Darker(0.12f))
            + Front(paint) + Rear(paint) + DriversHatch(paint);
    }

    public static Shape Tools(Color paint) =>
        (Box(0.3f, 0.24f, 0.9f, 0.03f).Matte(paint.Darker(0.2f))
            + Box(0.31f, 0.25f, 0.05f).Row(2, 0, 0, 0.5f).Matte(DarkWood))
            .At(1.47f, 1.47f, -1.18f).Row(2, 0, 0, 1.05f).MirrorX()
        + (Rod(V(0, 0, 0.2f), V(0, 0, 1.2f), 0.025f).Matte(Wood) + Box(0.2f, 0.03f, 0.3f).At(0, 0, 1.3f).Metal(Steel)).At(1.52f, 1.39f, 0)
        .MirrorX()
        + Box(0.42f, 0.06f, 0.17f).Rotate(22.5f, 0, 0).At(0, 1.52f, 2.26f).Row(3, 0.46f, 0, 0).Metal(Gunmetal);

    public static Shape FuelDrums() =>
        (Cylinder(0.23f, 0.8f).Matte(Brick) + Cylinder(0.24f, 0.04f).Row(2, 0, 0.44f, 0).Matte(Charcoal))
            .AlongX().At(0.5f, 1.6f, -2.72f).MirrorX();

    /// <summary>
    /// The 22.5 degree turn lays the blocks on the hull's sloping front, which falls 0.38 over a
    /// length of 0.92.
    /// </summary>
    public static Shape Skirts(Color paint) =>
        (Stripes(5, paint, paint.Darker(0.12f), i => Box(0.07f, 0.46f, 0.94f, 0.02f).At(0, 0, (i - 2) * 0.97f))
            + Box(0.08f, 0.07f, 4.8f).At(0, 0.1f, 0).Matte(Teal)).At(Gauge + 0.36f, 1.1f, 0).MirrorX()
        + Box(0.36f, 0.09f, 0.3f).Row(4, 0.4f, 0, 0).Row(2, 0, 0, 0.34f).Rotate(22.5f, 0, 0).At(0, 1.52f, 2.26f)
            .Matte(paint.Darker(0.15f));

    public static Shape RoadWheel(Color paint) =>
        Ring([(WheelRadius - 0.07f, -0.2f), (WheelRadius, -0.18f), (WheelRadius, 0.18f), (WheelRadius - 0.07f, 0.2f)], 20).Matte(Rubber)
        + Cylinder(WheelRadius - 0.06f, 0.32f, 20).Matte(paint.Darker(0.1f))
        + Cylinder(0.045f, 0.02f, 8, 0).At(0, 0.16f, 0.215f).Around(6).Matte(Black) + Hub(paint);

    private static Shape Hub(Color paint) =>
        Cone(0.14f, 0.09f, 0.09f, 12).At(0, 0.2f, 0).Matte(paint) + Cylinder(0.05f, 0.04f, 6).At(0, 0.25f, 0).Metal(Steel);

    private static Shape Front(Color paint)
    {
        Shape lamp = Cylinder(0.11f, 0.16f).AlongZ().Matte(paint.Darker(0.3f))
            + Cylinder(0.085f, 0.03f).AlongZ().At(0, 0, 0.08f).Glow(Lamp);
        Shape shackle = Torus(0.08f, 0.025f, 10, 6).AlongX().At(0.65f, 1.08f, 2.74f).Metal(Steel);
        // The lid is added after the mirroring, so that it appears once, on the side away from the
        // driver's hatch.
        return (lamp.At(1.05f, 1.55f, 2.4f) + shackle).MirrorX()
            + Cylinder(0.27f, 0.07f).At(Hatch with { X = -Hatch.X }).Matte(paint.Darker(0.18f));
    }

    private static Shape Rear(Color paint)
    {
        Shape grille = Box(0.85f, 0.04f, 0.7f).Matte(Black)
            + Box(0.85f, 0.05f, 0.06f).At(0, 0.02f, 0).Row(6, 0, 0, 0.12f).Matte(paint.Darker(0.2f));
        // The black core is 0.01 longer than the pipe, so its end shows and passes for a hole.
        Shape exhaust = (Cylinder(0.1f, 0.3f).Metal(Gunmetal) + Cylinder(0.07f, 0.31f).Matte(Black)).AlongZ().At(0.6f, 1.1f, -2.7f);
        return (grille.At(0.52f, Deck, -1.95f) + exhaust + Box(0.2f, 0.09f, 0.06f).At(1.15f, 1.42f, -2.59f).Glow(Red)).MirrorX();
    }

    private static Shape DriversHatch(Color paint) =>
        ((Torus(0.28f, 0.05f) + Cylinder(0.27f, 0.05f).Rotate(0, 0, 20).At(-0.5f, -0.02f, 0)).Matte(paint.Darker(0.18f))
            + Cylinder(0.27f, 0.03f).Matte(Black)).At(Hatch);
}
