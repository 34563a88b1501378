/*
 * Models a balloon and a wind turbine, each by making one sector, a gore or a blade, and repeating
 * it around the Y axis.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Tall things to steer by, and to fly into.</summary>
internal static class Landmarks
{
    /// <summary>A hot-air balloon with the floor of its basket at the origin.</summary>
    public static Shape Balloon(Color color, Color stripe)
    {
        const int Gores = 12;
        // The arc stops at 88 degrees, so the top slice keeps a radius of 0.24 rather than
        // shrinking to a point.
        Outline profile = [(1.2f, 4), .. Outline.Arc(0, 13, 7, -40, 88, 7)];
        Shape gore = Loft([.. profile.Points.Select(point => Slice(point.X).AtY(point.Y))]);
        // The ropes stand 0.85 * 1.414 = 1.2 from the axis, which is the radius of the envelope's
        // mouth.
        return Stripes(Gores, color, stripe, i => gore.Yaw(360f * i / Gores)).Wall(Surfaces.Rubber)
               + Structures.Block(1.9f, 1.2f, 1.9f).Matte(Wood).Floor(Surfaces.Wood)
               + Rod(V(0.85f, 1.2f, 0.85f), V(0.85f, 4.1f, 0.85f), 0.05f, 4).Around(4).Matte(DarkWood);

        static Outline Slice(float radius) => [(0, 0), .. Outline.Arc(0, 0, radius, 0, 360f / Gores, 2)];
    }

    public static Shape WindTurbine(float bladeAngle)
    {
        const float Height = 42;
        Shape blade = ExtrudeY([(-0.4f, 0), (-0.3f, 19), (0.1f, 19), (1.5f, 4), (0.4f, 0)], 0.3f, 0);
        // The yaw must come before the rotor is stood up: while it lies flat its axle is the Y
        // axis, so bladeAngle turns the blades in their own plane.
        Shape rotor = (blade.Around(3).Matte(White) + Dome(1.2f, 8).Matte(Red)).Yaw(bladeAngle).Rotate(-90, 0, 0);
        return ((Cone(1.6f, Height, 0.8f, 8).At(0, Height / 2, 0) + Box(2.2f, 2.2f, 5.5f, 0.5f).At(0, Height, 0)).Matte(White)
                + rotor.At(0, Height, -2.9f)).Wall(Surfaces.Metal);
    }
}
