/*
 * Assembles a head from a PersonLook by laying features on the surface of one skull outline, which
 * is the same for every physique. For joins skull and hair first, then either flattens them for a
 * blank face or adds ears, nose, eyes, mouth and whiskers. Features are placed by height and by
 * angle around the head, with 0 at the front, so a change to the outline moves them along with it.
 */
namespace Tarnwick.Data.People;

using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A person's head, with its face and hair.</summary>
internal static class Heads
{
    /// <summary>How deep a blank head is, beside any other: so flat that hats and masks reach past the face that is drawn on it.</summary>
    public const float BlankDepth = 0.4f;

    /// <summary>Low enough to hide behind a wide picture.</summary>
    private const float BlankHeight = 0.8f;

    private const float EyeX = 0.037f;
    private const float HairThickness = 0.011f;

    private static BodyOutline Skull => Physique.Head;

    public static Shape For(PersonLook look)
    {
        Shape head = Skull.Slice(Skull.Bottom, Skull.Top).Matte(look.Skin) + Hair(look.HairStyle).Matte(look.Hair);
        // Moving the skull's bottom to the origin before scaling keeps the neck end in place: the
        // top drops from 1.798 to about 1.748. The hair is already joined on, so it flattens too.
        if (look.Expression == Expression.Blank)
            return head.At(0, -Skull.Bottom, 0).Scale(1, BlankHeight, BlankDepth).At(0, Skull.Bottom, 0);

        Shape ears = Blob(0.009f, 0.022f, 0.015f).Yaw(-20).At(Skull.Point(94, 1.662f, 0.003f)).MirrorX();
        Shape nose = Blob(0.013f, 0.018f, 0.016f).Rotate(-15, 0, 0).At(Skull.Front(0, 1.646f));
        return head + ears.Matte(look.Skin) + nose.Matte(Color.Lerp(look.Skin, Palette.Coral, 0.15f))
            + Eye(look).MirrorX() + Mouth(look) + Whiskers(look.FacialHair).Matte(look.Hair);
    }

    /// <summary>
    /// A unit sphere is scaled, so x, y and z are half the blob's size along each axis.
    /// </summary>
    private static Shape Blob(float x, float y, float z, int sides = 8) => Sphere(1, sides).Scale(x, y, z);

    private static Shape Eye(PersonLook look)
    {
        // White, iris and glint reach 0.006, 0.008 and 0.0092 forward, so each shows in front of
        // the one before.
        Shape eye = Blob(0.0175f, 0.0155f, 0.006f, sides: 12).Matte(Palette.White)
            + Blob(0.0115f, 0.0138f, 0.005f, sides: 10).At(-0.002f, 0.001f, 0.003f).Matte(look.Eyes)
            + Blob(0.003f, 0.003f, 0.002f, sides: 6).At(0.001f, 0.005f, 0.0072f).Matte(Palette.White);
        (float inner, float outer) = look.Expression == Expression.Stern ? (-0.011f, 0.003f) : (0f, -0.004f);
        // A stern brow slopes down towards the nose, from 1.715 to 1.701; any other is a slight
        // arch that peaks in the middle.
        Shape brow = Line(0.004f, 0.001f, (EyeX - 0.018f, Landmarks.Brow + inner), (EyeX, Landmarks.Brow + 0.002f),
            (EyeX + 0.02f, Landmarks.Brow + outer));
        return eye.Yaw(17).At(Skull.Front(EyeX, Landmarks.Eyes, -0.001f)) + brow.Matte(look.Hair.Darker());
    }

    private static Shape Mouth(PersonLook look)
    {
        const float HalfWidth = 0.027f;

        float curl = look.Expression switch { Expression.Smile => 0.011f, Expression.Stern => -0.004f, _ => 0.003f };
        // The beard is 0.009 thick and covers the mouth's height, so the mouth is raised by 0.011
        // to stay visible.
        float lift = look.FacialHair == FacialHair.Beard ? HairThickness : 0f;
        // Five points on a parabola: a smile's curl of 0.011 lifts the ends by 0.0066 and lowers
        // the middle by 0.0044. A negative curl turns the corners down.
        IEnumerable<(float, float)> corners =
            Enumerable.Range(-2, 5).Select(step => (step * HalfWidth / 2, Landmarks.Mouth + curl * (step * step / 4f - 0.4f)));
        return Line(0.0034f, lift, [.. corners]).Matte(Color.Lerp(look.Skin, Palette.Blood, 0.5f).Darker(0.35f));
    }

    private static Shape Line(float radius, float lift, params (float X, float Y)[] points) =>
        Tube([.. points.Select(point => Skull.Front(point.X, point.Y, lift))], radius, sides: 5);

    private static Shape Whiskers(FacialHair kind)
    {
        // One half is modelled right of centre, wide enough to cross the middle, so it meets its
        // mirror image without a gap.
        Shape moustache = Blob(0.02f, 0.0075f, 0.009f).Rotate(0, 14, -14).At(Skull.Front(0.016f, 1.624f, 0.005f)).MirrorX();
        return kind switch
        {
            FacialHair.Moustache => moustache,
            FacialHair.Beard => moustache + Skull.Shell(_ => Skull.Bottom, round => Ramp(round, (25, 1.618f), (80, 1.66f), (105, Skull.Bottom)),
                0.009f),
            _ => Shape.Empty,
        };
    }

    private static Shape Hair(HairStyle style) => style switch
    {
        HairStyle.Short => Cap(HairThickness),
        HairStyle.Quiff => Cap(HairThickness) + Blob(0.07f, 0.03f, 0.06f, sides: 12).Rotate(-12, 0, 8).At(0.006f, 1.783f, 0.058f),
        HairStyle.Curly => Cap(0.02f) + Curls(),
        HairStyle.Bob => Skull.Shell(round => Ramp(round, (36, 1.735f), (68, 1.6f), (180, 1.585f)), _ => Skull.Top, 0.022f),
        HairStyle.Ponytail => Cap(HairThickness) + Blob(0.034f, 0.085f, 0.036f, sides: 10).Rotate(18, 0, 0).At(0, 1.68f, -0.135f),
        HairStyle.Bun => Cap(HairThickness) + Sphere(0.047f, sides: 10).At(0, 1.795f, -0.08f),
        HairStyle.Crest => Blob(0.018f, 0.085f, 0.125f, sides: 12).Rotate(-15, 0, 0).At(0, 1.765f, -0.012f),
        _ => Shape.Empty,
    };

    /// <summary>
    /// The hairline is high over the forehead, passes just above the ear tops at about 1.684, and
    /// falls to 1.615 at the nape.
    /// </summary>
    private static Shape Cap(float thickness) =>
        Skull.Shell(round => Ramp(round, (36, 1.745f), (72, 1.69f), (100, 1.685f), (135, 1.615f)), _ => Skull.Top, thickness);

    /// <summary>
    /// From leaves a gap at the front on both sides: the lowest row spreads its curls from 80 to
    /// 280 degrees in steps of 40, which keeps the face clear.
    /// </summary>
    private static Shape Curls() => Merge(
        from row in new (float Y, int Count, float From)[] { (1.79f, 4, 0), (1.76f, 9, 0), (1.71f, 6, 60) }
        from curl in Enumerable.Range(0, row.Count)
        select Sphere(0.036f, sides: 8).At(Skull.Point(row.From + (360 - 2 * row.From) * (curl + 0.5f) / row.Count, row.Y, 0.008f)));

    /// <summary>A height that runs straight between stops around the head.</summary>
    private static float Ramp(float round, params (float Round, float Y)[] stops)
    {
        // Stops must ascend and number at least two. The clamp keeps a stop on either side, even
        // outside their range. For Cap, 54 falls halfway between 36 and 72 and gives 1.7175.
        int next = Math.Clamp(Array.FindLastIndex(stops, stop => stop.Round <= round) + 1, 1, stops.Length - 1);
        return Maths.Lerp(stops[next - 1].Y, stops[next].Y, Maths.InverseLerp(stops[next - 1].Round, stops[next].Round, round));
    }
}
