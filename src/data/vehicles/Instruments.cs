namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The faces on a dashboard. Each is about its own middle, and is read from -Z.</summary>
internal static class Instruments
{
    private const int Marks = 9;
    private const float Sweep = 270f;

    /// <param name="radius">Of the face.</param>
    /// <param name="reading">Where the needle stands, from 0 to 1.</param>
    public static Shape Dial(float radius, float reading) => Mounted(
        radius,
        Disc(1f).Glow(Cream)
        + Merge(Enumerable.Range(0, Marks).Select(mark => Hand(0.68f, 0.9f, mark / (Marks - 1f)).Glow(mark < Marks - 2 ? Charcoal : Red)))
        + Hand(0f, 0.74f, reading).At(0, 0.02f, 0).Glow(Red) + Disc(0.14f).At(0, 0.06f, 0).Glow(Charcoal));

    /// <summary>An artificial horizon between two dials.</summary>
    public static Shape ForFlying(float radius)
    {
        Shape half = Sheet([.. Outline.Arc(0, 0, 1, 0, 180, 10)]);
        Shape horizon = half.Glow(Sky) + half.Yaw(180).Glow(Soil)
                        + (Sheet(0.45f, 0.1f).At(0.42f, 0, 0).MirrorX() + Disc(0.08f)).At(0, 0.03f, 0).Glow(Yellow)
                        + Sheet(0.4f, 0.05f).Row(2, 0, 0, 0.9f).At(0, 0.03f, 0).Glow(White);
        return Mounted(radius * 1.15f, horizon)
               + Dial(radius * 0.9f, 0.3f).At(-2.6f * radius, -0.2f * radius, 0)
               + Dial(radius * 0.9f, 0.6f).At(2.6f * radius, -0.2f * radius, 0);
    }

    private static Shape Disc(float radius) => Sheet(Outline.Circle(radius, 20));

    private static Shape Hand(float from, float to, float reading) =>
        Sheet(0.08f, to - from).At(0, 0.02f, (from + to) / 2f).Yaw((reading - 0.5f) * Sweep);

    /// <summary>A face is drawn lying flat, with a radius of 1.</summary>
    private static Shape Mounted(float radius, Shape face) =>
        (face + Torus(1.04f, 0.08f, sides: 20, tubeSides: 4).Metal(Silver)).Scale(radius).Rotate(-90, 0, 0);
}
