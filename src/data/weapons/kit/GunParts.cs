namespace Tarnwick.Data.Weapons.Kit;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Pieces that guns share. A gun's origin is on top of its grip; its body lies above that, along +Z.</summary>
public static class GunParts
{
    /// <summary>The usual height of a barrel's axis.</summary>
    public const float Bore = 0.055f;

    /// <summary>What the right hand closes around.</summary>
    public static readonly Vector3 GripCentre = V(0f, -0.045f, -0.012f);

    /// <summary>Shows a gun from its side, muzzle up a little.</summary>
    public static Portrait Portrait { get; } = new() { Angles = V(12f, 250f, -24f) };

    /// <summary>A raked grip with its trigger and guard.</summary>
    public static Shape Grip(Color color) =>
        Side(0.034f, [(-0.03f, 0.015f), (0.026f, 0.015f), (0.016f, -0.04f), (0.004f, -0.108f), (-0.054f, -0.102f), (-0.036f, -0.035f)])
            .Matte(color)
        + Tube(Curved([V(0, -0.042f, 0.012f), V(0, -0.046f, 0.07f), V(0, -0.01f, 0.082f), V(0, 0.015f, 0.08f)]), 0.005f, 6).Matte(Black)
        + Tube(Curved([V(0, 0.012f, 0.044f), V(0, -0.016f, 0.04f), V(0, -0.03f, 0.052f)]), 0.004f, 6).Metal(Steel);

    /// <summary>A slab cut to a side view, with its corners rounded.</summary>
    public static Shape Side(float width, Outline view) => ExtrudeX(view.Round(0.008f, 2), width, bevel: Math.Min(0.007f, width / 4));

    /// <summary>A round piece along the gun.</summary>
    public static Shape Barrel(float from, float to, float radius, float height = Bore) =>
        Cylinder(radius, to - from, 14).AlongZ().At(0, height, (from + to) / 2);

    /// <summary>A turned piece along the gun, from its radius at each distance ahead.</summary>
    public static Shape Turned(Outline profile, float height = Bore) => Lathe(profile, 18).Rotate(90, 0, 0).At(0, height, 0);

    public static Shape Hoop(float ahead, float radius, float thickness, float height = Bore) =>
        Torus(radius, thickness, 18, 6).AlongZ().At(0, height, ahead);

    /// <summary>The dark hole at the end of a barrel.</summary>
    public static Shape Mouth(float ahead, float radius, float height = Bore) =>
        Barrel(ahead - 0.004f, ahead + 0.001f, radius, height).Matte(Black);

    /// <summary>Repeats a piece towards the muzzle, starting where it is.</summary>
    public static Shape Onwards(this Shape piece, int count, float gap) => piece.Row(count, 0, 0, gap).At(0, 0, gap * (count - 1) / 2);

    /// <summary>A ribbed strip along the top.</summary>
    public static Shape Rail(float from, float to, float height) =>
        Box(0.024f, 0.008f, 0.009f, 0).At(0, height + 0.004f, from).Onwards((int)((to - from) / 0.018f), 0.018f).Matte(Black);

    /// <summary>A row of dark slots on both sides.</summary>
    public static Shape Vents(int count, Vector3 first, float gap = 0.03f) =>
        Box(0.004f, 0.012f, gap * 0.6f, 0).At(first).Onwards(count, gap).MirrorX().Matte(Black);

    /// <summary>A post with a bright bead.</summary>
    public static Shape FrontSight(float ahead, float from, float to) =>
        Box(0.008f, to - from, 0.016f).At(0, (from + to) / 2, ahead).Matte(Black)
        + Sphere(0.005f, 8).At(0, to, ahead - 0.004f).Glow(Orange);

    /// <summary>A stock that ends at the shoulder, with its pad.</summary>
    public static Shape Stock(Color color) =>
        Side(0.042f, [(-0.06f, 0.078f), (-0.06f, 0.02f), (-0.12f, 0.008f), (-0.23f, -0.05f), (-0.23f, 0.07f)]).Matte(color)
        + Box(0.048f, 0.135f, 0.022f).At(0, 0.01f, -0.236f).Matte(Rubber);

    public static Shape Scope(float from, float to, float height) =>
        Turned([(0, from), (0.024f, from), (0.024f, from + 0.04f), (0.016f, from + 0.06f), (0.016f, to - 0.1f), (0.031f, to - 0.055f),
            (0.031f, to), (0, to)], height).Gloss(Black)
        + Barrel(to - 0.002f, to + 0.002f, 0.026f, height).Glow(Sky) + Barrel(from - 0.002f, from + 0.002f, 0.019f, height).Gloss(Window)
        + Box(0.026f, 0.05f, 0.016f).At(0, height - 0.022f, from + 0.075f).Onwards(2, to - from - 0.19f).Metal(Gunmetal)
        + Cylinder(0.011f, 0.02f, 10).At(0, height + 0.022f, (from + to) / 2 - 0.02f).Metal(Brass);
}
