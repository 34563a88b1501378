namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Things to climb, drive up and fall off. They stand on the origin, and slopes start there and rise towards +Z.</summary>
internal static class Structures
{
    public const float StepRise = 0.2f;
    public const float StepRun = 0.34f;

    /// <summary>How far paint floats over what it is painted on: enough not to flicker, too little to see.</summary>
    public const float PaintLift = 0.025f;

    /// <summary>How far grass, sand and the like lie above solid ground: enough to be told apart from high up, but not to hide a sword.</summary>
    public const float Layer = 0.018f;

    private const float RailHeight = 1.05f;
    private const float StoreyHeight = 3;

    public static Shape Block(float width, float height, float length, float? bevel = null) =>
        Box(width, height, length, bevel).At(0, height / 2, 0);

    public static Shape Marking(float width, float length, Color color) => Sheet(width, length).At(0, PaintLift, 0).Matte(color);

    public static Shape Disc(float radius, Color color) => Sheet(Outline.Circle(radius, 40)).At(0, PaintLift, 0).Matte(color);

    public static Shape Hoop(float radius, float width, Color color) =>
        Sheet([.. Outline.Arc(0, 0, radius, 0, 180, 24), .. Outline.Arc(0, 0, radius - width, 180, 0, 24)])
            .MirrorZ().At(0, PaintLift, 0).Matte(color);

    public static Shape Chevron(float width, Color color) =>
        Sheet([(0, 0.35f), (0.5f, -0.1f), (0.5f, -0.35f), (0, 0.1f), (-0.5f, -0.35f), (-0.5f, -0.1f)])
            .Scale(width).At(0, PaintLift, 0).Matte(color);

    public static Shape Target(float radius) =>
        Merge(Enumerable.Range(0, 4).Select(i => Hoop(radius * (5 - i) / 5, radius / 5, i % 2 == 0 ? Red : White))) + Disc(radius / 5, Red);

    /// <summary>A block with a pale top to stand on.</summary>
    public static Shape Platform(float width, float height, float length, Color color) =>
        Block(width, height, length).Paint(color, Finishes.Panelled).Floor()
        + Sheet(width - 0.5f, length - 0.5f).At(0, height + Layer, 0).Paint(color.Lighter(0.55f), Finishes.Panelled);

    public static Shape Ramp(float width, float height, float length, Color color)
    {
        float slope = MathF.Sqrt(height * height + length * length);
        float arrow = MathF.Min(width * 0.45f, 3);
        Shape paint = Chevron(arrow, White).Row(Math.Max(1, (int)(slope / arrow / 1.2f)), 0, 0, arrow)
                      + Marking(0.25f, slope, White).At(width / 2 - 0.35f, 0, 0).MirrorX();
        return (Wedge(width, height, length, 0).Paint(color, Finishes.Panelled).Floor()
                + paint.Rotate(-float.RadiansToDegrees(MathF.Atan2(height, length)), 0, 0)).At(0, height / 2, length / 2);
    }

    /// <summary>A ramp that curves up from level to an angle: a kicker at 30 degrees, a quarter pipe near 90.</summary>
    public static Shape CurvedRamp(float width, float radius, float degrees, Color color)
    {
        const float Deck = 1.5f;
        var curve = Outline.Arc(0, radius, radius, -90, degrees - 90, 12);
        Vector2 lip = curve.Points[^1];
        Outline stripe = [.. curve.Move(-PaintLift, PaintLift), .. curve.Reverse()];
        return ExtrudeX([.. curve, (lip.X + Deck, lip.Y), (lip.X + Deck, 0)], width, 0).Paint(color, Finishes.Panelled).Floor(concave: true)
               + ExtrudeX(stripe, 0.3f, 0).Row(3, width / 2 - 0.4f, 0, 0).Matte(White)
               + Rod(V(-width / 2, lip.Y - 0.03f, lip.X + 0.05f), V(width / 2, lip.Y - 0.03f, lip.X + 0.05f), 0.08f).Matte(White);
    }

    /// <summary>Two ramps back to back, with a platform or a gap between them.</summary>
    public static Shape Jump(float width, float height, float slopeLength, float middle, Color color, bool hasGap) =>
        Ramp(width, height, slopeLength, color).At(0, 0, -slopeLength - middle / 2).MirrorZ()
        + (hasGap ? Shape.Empty : Platform(width, height, middle, color));

    public static float StairLength(float height) => MathF.Round(height / StepRise) * StepRun;

    /// <param name="isOpen">Bare treads, which can be walked under, in place of a solid flight.</param>
    public static Shape Stairs(float width, float height, Color color, bool isOpen = false) =>
        Merge(Enumerable.Range(1, (int)MathF.Round(height / StepRise)).Select(step =>
        {
            float thickness = isOpen ? StepRise * 1.5f : step * StepRise;
            return Box(width, thickness, StepRun, 0).At(0, step * StepRise - thickness / 2, (step - 0.5f) * StepRun)
                .Matte(step % 2 == 0 ? color : color.Lighter(0.25f));
        })).Floor();

    public static Shape Railing(Vector3 from, Vector3 to, Color color)
    {
        int gaps = Math.Max(1, (int)(Vector3.Distance(from, to) / 1.6f));
        Vector3 up = V(0, RailHeight, 0);
        return (Beam(from + up, to + up, 0.08f, 0.08f, 0).Wall(Surfaces.Metal) + Beam(from + up / 2, to + up / 2, 0.05f, 0.05f, 0)
                + Merge(Enumerable.Range(0, gaps + 1).Select(i => Block(0.06f, RailHeight, 0.06f, 0).At(from + (to - from) * i / gaps))))
            .Matte(color);
    }

    /// <summary>Stairs that zigzag up between four posts, entered from -Z, with a diving board at every second landing.</summary>
    public static Shape StairTower(int flights, Color frame, Color steps, bool hasBoards = true)
    {
        const float Landing = 2.2f;
        const float HalfWidth = 2.1f;
        float half = StairLength(StoreyHeight) / 2;
        float height = flights * StoreyHeight + RailHeight;
        float end = half + Landing;
        Shape flight = Stairs(HalfWidth - 0.1f, StoreyHeight, steps, isOpen: true).At(HalfWidth / 2, 0, -half)
                       + Railing(V(HalfWidth, 0, -half), V(HalfWidth, StoreyHeight, half), frame)
                       + Box(HalfWidth * 2, 0.3f, Landing).At(0, StoreyHeight - 0.15f, half + Landing / 2).Matte(frame).Floor();
        Shape rail = Railing(V(-HalfWidth, StoreyHeight, end), V(HalfWidth, StoreyHeight, end), frame);
        Shape board = Box(1.4f, 0.16f, 5).At(0, StoreyHeight - 0.08f, end + 2.5f).Matte(White).Floor(Surfaces.Wood);
        return Block(0.35f, height, 0.35f).At(HalfWidth + 0.1f, 0, end).MirrorX().MirrorZ().Matte(frame).Wall(Surfaces.Metal)
               + Merge(Enumerable.Range(0, flights).Select(i =>
                   (flight + (i % 2 == 0 ? rail : hasBoards ? board : Shape.Empty)).Yaw(180 * i).At(0, i * StoreyHeight, 0)));
    }

    /// <summary>A striped ring on a post, to fly or jump through along Z.</summary>
    public static Shape StuntRing(float radius, float height, Color color)
    {
        const int Segments = 16;
        Shape segment = Tube(Outline.Arc(0, 0, radius, 0, 360f / Segments, 2).AtZ(0), radius * 0.09f);
        return (Stripes(Segments, color, White, i => segment.Rotate(0, 0, 360f * i / Segments)).At(0, height, 0)
                + Block(0.4f, height - radius, 0.4f).Matte(Slate)).Wall(Surfaces.Metal);
    }

    /// <summary>A gate with a name on both sides.</summary>
    public static Shape Gate(string name, float width, float height, Color color) =>
        (Block(0.9f, height, 0.9f).At(width / 2, 0, 0).MirrorX().Matte(White) + Box(width + 2, 2, 1.1f).At(0, height + 1, 0).Matte(color))
        .Wall()
        + Lettering.Upright(name, 1.25f).At(0, height + 1, -0.57f).Glow(White).Around(2);

    public static Shape Container(Color color) =>
        Block(2.5f, 2.6f, 6).Matte(color).Floor(Surfaces.Metal)
        + Block(2.6f, 2.2f, 0.2f, 0).At(0, 0.2f, 0).Row(11, 0, 0, 0.5f).Matte(color.Darker(0.12f))
        + Block(0.06f, 2.3f, 6.1f, 0).At(0, 0.15f, 0).Row(4, 0.5f, 0, 0).Matte(Silver);

    public static Shape Flag(Color color) =>
        Cylinder(0.06f, 6, 6, 0).At(0, 3, 0).Matte(White) + ExtrudeZ([(0, 5.9f), (2, 5.3f), (0, 4.7f)], 0.03f, 0).Matte(color);
}
