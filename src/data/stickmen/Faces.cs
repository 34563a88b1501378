/*
 * Paints cartoon faces from discs and lines and hands them out by name as textures. Coordinates
 * and sizes are shares of the picture, from 0 to 1, with Y growing upwards. Face lays down the
 * outlined skin, then the features are drawn in the order they are chained, later ones covering
 * earlier ones. A face is painted when first asked for and then kept, so callers share one
 * texture.
 */
namespace Tarnwick.Data.Stickmen;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;

/// <summary>Round cartoon faces, for the stickmen that come with the game and as samples to make one's own from.</summary>
public static class Faces
{
    private const int Size = 256;
    private const float Stroke = 0.035f;

    /// <summary>
    /// The keys serve as file names in SampleFaces and are looked up by StickmenContent for the
    /// built-in stickmen, so a renamed face must be renamed there too.
    /// </summary>
    private static readonly OrderedDictionary<string, Lazy<Texture>> Painted = new()
    {
        ["Sunny"] = Face(Yellow, face => face.Eyes().Cheeks().Arc(0.5f, 0.46f, 0.22f, 205f, 335f)),
        ["Grumbles"] = Face(Red, face => face.Eyes().Pair(0.24f, 0.72f, 0.44f, 0.64f).Arc(0.5f, 0.14f, 0.2f, 50f, 130f)),
        ["Shades"] = Face(
            Orange,
            face => face.Pair(0.3f, 0.58f, 0.38f, 0.58f, 0.2f)
                .Pair(0.08f, 0.64f, 0.5f, 0.64f)
                .Arc(0.56f, 0.44f, 0.17f, 235f, 335f)),
        ["Whiskers"] = Face(Silver, face => face.Eyes().Disc(new(0.5f, 0.44f), 0.045f, Pink).Arc(0.43f, 0.38f, 0.07f, 200f, 360f)
            .Arc(0.57f, 0.38f, 0.07f, 180f, 340f).Pair(0.1f, 0.45f, 0.3f, 0.42f, 0.015f).Pair(0.13f, 0.33f, 0.3f, 0.37f, 0.015f)),
        ["Blinky"] = Face(Lime, face => face.Eye(0.5f, 0.6f, 0.19f).Arc(0.5f, 0.42f, 0.18f, 220f, 320f)),
        ["Gasp"] = Face(Sky, face => face.Eyes().Disc(new(0.5f, 0.28f), 0.11f, Black).Disc(new(0.5f, 0.23f), 0.05f, Coral)),
        ["Dozy"] = Face(
            Pink,
            face => face.Arc(0.34f, 0.6f, 0.08f, 200f, 340f).Arc(0.66f, 0.6f, 0.08f, 200f, 340f)
                .Cheeks().Disc(new(0.52f, 0.3f), 0.04f, Black)),
        ["Bolt"] = Face(Teal, face => face.Eye(0.33f, 0.6f, 0.12f).Eye(0.67f, 0.6f, 0.08f)
            .Pair(0.32f, 0.3f, 0.5f, 0.3f, 0.12f)
            .Pair(0.34f, 0.3f, 0.5f, 0.3f, 0.06f, White)),
    };

    public static IEnumerable<string> Names => Painted.Keys;

    /// <summary>
    /// An unknown name throws.
    /// </summary>
    public static Texture Named(string name) => Painted[name].Value;

    /// <summary>
    /// The skin disc is smaller than the black one by Stroke, which leaves an outline of that
    /// width; outside it the picture stays transparent.
    /// </summary>
    private static Lazy<Texture> Face(Color skin, Func<TexturePainter, TexturePainter> features) => new(() =>
        features(new TexturePainter(Size, Black.WithAlpha(0f)).Disc(new(0.5f), 0.49f, Black).Disc(new(0.5f), 0.49f - Stroke, skin))
            .ToTexture("Face", repeats: false));

    private static TexturePainter Eyes(this TexturePainter face) => face.Eye(0.35f, 0.58f, 0.09f).Eye(0.65f, 0.58f, 0.09f);

    /// <summary>
    /// The pupil sits slightly low and the glint up and to the right within it. Both scale with the
    /// radius, but the black rim is 0.015 at any size.
    /// </summary>
    private static TexturePainter Eye(this TexturePainter face, float x, float y, float radius) =>
        face.Disc(new(x, y), radius + 0.015f, Black).Disc(new(x, y), radius, White).Disc(new(x, y - radius * 0.15f), radius * 0.55f, Black)
            .Disc(new(x + radius * 0.2f, y + radius * 0.1f), radius * 0.16f, White);

    private static TexturePainter Cheeks(this TexturePainter face) =>
        face.Disc(new(0.2f, 0.42f), 0.06f, Coral).Disc(new(0.8f, 0.42f), 0.06f, Coral);

    /// <summary>A line and its mirror image.</summary>
    private static TexturePainter Pair(
        this TexturePainter face, float fromX, float fromY, float toX, float toY, float width = Stroke, Color? color = null) =>
        face.Line(new(fromX, fromY), new(toX, toY), width, color ?? Black)
            .Line(new(1f - fromX, fromY), new(1f - toX, toY), width, color ?? Black);

    /// <summary>
    /// Angles run anticlockwise from the right, so a span around 270 is a smile and one around 90 a
    /// frown. Sunny's 205 to 335 is cut into steps of 16.25 degrees and is lowest at 270, where y =
    /// 0.46 - 0.22 = 0.24.
    /// </summary>
    private static TexturePainter Arc(this TexturePainter face, float x, float y, float radius, float fromDegrees, float toDegrees)
    {
        const int Segments = 8;
        // The result of Line is ignored, so this relies on Line drawing into the painter it is
        // called on.
        for (int i = 0; i < Segments; i++)
            face.Line(PointAt(i), PointAt(i + 1), Stroke, Black);
        return face;

        Vector2 PointAt(int index)
        {
            (float sine, float cosine) = MathF.SinCos(Maths.Lerp(fromDegrees, toDegrees, (float)index / Segments) * Maths.DegreesToRadians);
            return new Vector2(x + cosine * radius, y + sine * radius);
        }
    }
}
