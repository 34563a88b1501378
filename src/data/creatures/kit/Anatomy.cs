namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The soft shapes that creatures are modelled from.</summary>
internal static class Anatomy
{
    private const float SmoothCrease = 80f;

    private static readonly float[] CapAngles = [25f, 50f, 70f, 87f];

    /// <summary>A trunk, a skull or a tail: a smooth form along the middle plane, rounded at both ends.</summary>
    public static Shape Flesh(params (float Y, float Z, float Width, float Height)[] sections) => Swell(
        [.. sections.Select(section => V(0f, section.Y, section.Z))],
        [.. sections.Select(section => V(section.Width, section.Height, 0f))], sides: 22, passes: 3);

    /// <summary>A round limb, neck or horn that curves through the points.</summary>
    public static Shape Limb(params (float X, float Y, float Z, float Radius)[] sections) => Swell(
        [.. sections.Select(section => V(section.X, section.Y, section.Z))],
        [.. sections.Select(section => V(2f, 2f, 0f) * section.Radius)], sides: 12, passes: 2);

    /// <summary>An egg of the given width, height and length, at the origin.</summary>
    public static Shape Blob(float width, float height, float length, int sides = 14) => Sphere(0.5f, sides).Scale(width, height, length);

    /// <summary>A tooth, a claw or a thorn.</summary>
    public static Shape Spike(Vector3 root, Vector3 tip, float radius) =>
        Tube([root, Maths.Lerp(root, tip, 0.55f), tip], radius, sides: 7, endRadius: radius * 0.08f);

    /// <summary>A six-sided crystal with a point at either end.</summary>
    public static Shape Crystal(Vector3 from, Vector3 to, float radius)
    {
        float length = Vector3.Distance(from, to);
        return Lathe([(0.002f, 0f), (radius * 0.75f, length * 0.14f), (radius, length * 0.66f), (0.002f, length)], sides: 6)
            .Faceted().Rotate(Quaternion.FromTo(Vector3.Up, to - from)).At(from);
    }

    /// <summary>A pair of eyes, given by the right one.</summary>
    /// <param name="at">Its middle.</param>
    /// <param name="radius">Of the eyeball.</param>
    /// <param name="yaw">How far it looks out to its side.</param>
    /// <param name="iris">The ring round the pupil.</param>
    /// <param name="lid">The upper lid's colour.</param>
    /// <param name="opening">Degrees that the lid is raised from half shut.</param>
    /// <param name="frown">Degrees that the lid slopes down towards the nose.</param>
    public static Shape Eyes(Vector3 at, float radius, float yaw, Color iris, Color lid, float opening = 50f, float frown = 0f)
    {
        Shape hood = Lathe([.. Outline.Arc(0f, 0f, 1.14f, 0f, 89f, steps: 5)], sides: 14).Matte(lid);
        Shape eye = Sphere(1f, 14).Gloss(Palette.White)
            + Blob(1.35f, 1.35f, 0.6f).At(0f, 0f, 0.74f).Gloss(iris)
            + Blob(0.8f, 0.9f, 0.4f).At(0f, 0f, 0.9f).Gloss(Palette.Black)
            + Sphere(0.13f, 8).At(0.2f, 0.18f, 1.04f).Glow(Palette.White)
            + hood.Rotate(-opening, 0f, 0f).Rotate(0f, 0f, frown);
        return eye.Scale(radius).Yaw(yaw).At(at).MirrorX();
    }

    /// <summary>Dark above and pale below, as most animals are; with a band's width, also striped across the back.</summary>
    public static Shape Coat(this Shape shape, Color back, Color belly, float band = 0f) => shape.Matte(back).Shade((point, normal) =>
    {
        float stripe = band > 0f ? MathF.Sin(point.Z * MathF.PI / band) + normal.Y : 0f;
        var top = Color.Lerp(back, back.Darker(0.38f), Maths.InverseLerp(0.9f, 1.15f, stripe));
        return Color.Lerp(belly, top, Maths.InverseLerp(-0.55f, -0.3f, normal.Y));
    });

    private static Shape Swell(Vector3[] centres, Vector3[] sizes, int sides, int passes)
    {
        List<(Vector3 Centre, Vector3 Size)> rings = [.. Curved(centres, passes).Zip(Curved(sizes, passes))];
        rings = [.. Cap(rings[0], rings[1].Centre).Reverse(), .. rings, .. Cap(rings[^1], rings[^2].Centre)];
        return Sweep([.. rings.Select(ring => ring.Centre)], SectionAt, SmoothCrease);

        Outline SectionAt(float along)
        {
            Vector3 size = rings[(int)MathF.Round(along * (rings.Count - 1))].Size;
            return Outline.Ellipse(size.X, size.Y, sides);
        }
    }

    private static IEnumerable<(Vector3 Centre, Vector3 Size)> Cap((Vector3 Centre, Vector3 Size) end, Vector3 inner)
    {
        Vector3 bulge = (end.Centre - inner).Normalized * (MathF.Min(end.Size.X, end.Size.Y) / 2f);
        return CapAngles.Select(float.DegreesToRadians)
            .Select(angle => (end.Centre + bulge * MathF.Sin(angle), end.Size * MathF.Cos(angle)));
    }
}
