/*
 * Makes plants and rocks from a few shared shapes, and the hills they stand on. A height function
 * from HillsAround feeds both Hills, which turns it into a mesh, and Woods, which sets plants at
 * that height; given different functions, the plants would float or be buried. The shared shapes
 * are made once and then varied by scale, yaw and colour, mostly drawn from the caller's Random.
 */
namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Trees, rocks and hills.</summary>
internal static class Nature
{
    /// <summary>
    /// Hills cuts its mesh off at half this depth, -1.5, so the cut edge is out of sight under the
    /// lawn.
    /// </summary>
    private const float SunkenFloor = -3;
    private const int HillCells = 64;

    // How much the lawn's pattern darkens it on average. The plain hills match that where they come through it.
    private const float LawnShade = 0.89f;

    private static readonly Color Pasture = Color.Lerp(Leaf, Pine, 0.55f);
    private static readonly Color Crag = Color.Lerp(Rock, Slate, 0.45f);
    /// <summary>
    /// Repeats act as weights: Leaf comes up 3 times in 9, Orange and Pink once each.
    /// </summary>
    private static readonly Color[] Foliage = [Leaf, Leaf, Green, Lime, Leaf, Green, Lime, Orange, Pink];

    private static readonly Shape Lump = Lumpy(Sphere(1, 8));

    private static readonly Shape SmallLump = Lumpy(Sphere(1, 6));

    private static readonly Shape Trunk = Box(0.34f, 3.4f, 0.34f, 0).At(0, 1.3f, 0).Matte(DarkWood).Wall(Surfaces.Wood);

    private static readonly Shape Tier = Cone(1, 1, 0, 6);

    public static Shape Tree(Random random)
    {
        Color color = random.Pick(Foliage);
        Shape crown = Lump.Scale(1.9f).At(0, 4.3f, 0).Matte(color)
                      + SmallLump.Scale(1.35f).At(1.3f, 3.5f, 0.3f).Matte(color.Darker(0.08f))
                      + SmallLump.Scale(1.25f).At(-1.1f, 3.7f, -0.6f).Matte(color.Lighter(0.1f));
        return (Trunk + crown.Leaves()).Yaw(random.Between(0, 360)).Scale(random.Between(0.9f, 1.3f));
    }

    public static Shape Fir(Random random)
    {
        var color = Color.Lerp(Pine, Leaf, random.Between(0, 0.5f));
        Shape crown = Merge(Enumerable.Range(0, 3).Select(i =>
            Tier.Scale(2.2f - i * 0.5f, 3, 2.2f - i * 0.5f).Yaw(i * 25).At(0, 3 + i * 1.5f, 0).Matte(color.Lighter(i * 0.05f))));
        return (Trunk + crown.Leaves()).Yaw(random.Between(0, 360)).Scale(random.Between(0.9f, 1.5f));
    }

    public static Shape Bush(Random random) =>
        SmallLump.Scale(0.9f, 0.7f, 0.9f).Scale(random.Between(0.7f, 1.2f)).Yaw(random.Between(0, 360)).At(0, 0.35f, 0).Matte(Leaf);

    /// <summary>
    /// Stretched before it is turned, so that the long side can point any way; the other way round,
    /// each boulder would lie along X.
    /// </summary>
    public static Shape Boulder(Random random) =>
        SmallLump.Scale(1.4f, 0.9f, 1).Scale(random.Between(0.7f, 2)).Yaw(random.Between(0, 360)).Matte(Rock).Wall();

    /// <summary>The height of hills that start at the edge of a level rectangle and grow into mountains.</summary>
    public static Func<float, float, float> HillsAround(float halfWidth, float halfLength, float tallest) => (x, z) =>
    {
        // Distance to the rectangle, 0 inside it. With half sizes of 70, the point (100, 110) is
        // 30 and 40 beyond the sides and so 50 away.
        float outside = Vector2.Max(new Vector2(MathF.Abs(x) - halfWidth, MathF.Abs(z) - halfLength), Vector2.Zero).Length();
        float rolling = Noise.Perlin(x * 0.009f + 40.3f, z * 0.009f + 17.7f);
        float ridges = Noise.Perlin(x * 0.0045f + 11.1f, z * 0.0045f + 63.4f) + 0.22f * Noise.Perlin(x * 0.02f + 90.5f, z * 0.02f + 70.5f);
        // Inside the rectangle both rises are 0, which relies on InverseLerp clamping, and the
        // ground stays at -3. At 50 out, with rolling at 0.5, it is -3 + 0.33 * (5 + 15) = 3.6;
        // the mountains add nothing until 110.
        return SunkenFloor + Rise(outside, 0, 130) * (5 + rolling * rolling * 60)
               + Rise(outside, 110, 420) * ridges * ridges * tallest * 1.6f;

        static float Rise(float distance, float from, float to)
        {
            float t = Maths.InverseLerp(from, to, distance);
            return t * t * (3 - 2 * t);
        }
    };

    /// <summary>Those hills, rising through the level lawn.</summary>
    public static Shape Hills(float halfWidth, float halfLength, Func<float, float, float> heightAt, float snowLine) =>
        Terrain(new Vector2(-halfWidth, -halfLength), new Vector2(halfWidth, halfLength), HillCells, heightAt, crease: 1)
            .Above(SunkenFloor / 2)
            .Shade((point, normal) =>
            {
                var green = Color.Lerp(Grass.Shaded(LawnShade), Pasture, Maths.InverseLerp(0, snowLine * 0.5f, point.Y));
                // Either height or steepness bares the rock. With a snow line of 110, level ground
                // is half rock at 77, and a slope of about 49 degrees, where normal.Y is 0.65, is
                // wholly rock at any height below the snow.
                float bare = Maths.InverseLerp(snowLine * 0.55f, snowLine * 0.85f, point.Y) + Maths.InverseLerp(0.8f, 0.65f, normal.Y);
                return Color.Lerp(Color.Lerp(green, Crag, bare), White, Maths.InverseLerp(snowLine * 0.95f, snowLine * 1.1f, point.Y));
            })
            .Land(Surfaces.Earth, concave: true);

    /// <summary>Clumps of trees and boulders over a rectangle, wherever there is room.</summary>
    public static IEnumerable<Shape> Woods(Random random, int clumps, Vector2 halfSize, Func<float, float, float> heightAt,
        Func<float, float, bool> isFree)
    {
        const int ClumpSize = 6;
        const float ClumpRadius = 20;
        const float TreeLine = 50;
        for (int clump = 0; clump < clumps; clump++)
        {
            Vector2 centre = halfSize * new Vector2(random.Between(-1, 1), random.Between(-1, 1));
            for (int i = 0; i < ClumpSize; i++)
            {
                float x = centre.X + random.Between(-ClumpRadius, ClumpRadius);
                float z = centre.Y + random.Between(-ClumpRadius, ClumpRadius);
                // Sunk by 0.6 so that no foot hangs over a slope. The minimum of 0 puts plants on
                // the lawn where the hills run beneath it.
                float y = MathF.Max(0, heightAt(x, z) - 0.6f);
                // Where y is 0 a full clump runs boulder, fir, tree, fir, tree, fir; higher up,
                // firs alone follow the boulder. A refused spot makes no draws for its plant, so
                // changing isFree also alters the plants after it.
                if (y < TreeLine && isFree(x, z))
                    yield return (i == 0 ? Boulder(random) : y == 0 && i % 2 == 0 ? Tree(random) : Fir(random)).Scale(1.5f).At(x, y, z);
            }
        }
    }

    /// <summary>
    /// The shift depends on the point alone, so corners shared by several faces move together and
    /// the ball stays closed.
    /// </summary>
    private static Shape Lumpy(Shape ball) =>
        ball.Warp(point => point * (0.85f + 0.3f * Noise.Perlin(point.X * 2.3f + point.Y + 7, point.Z * 2.3f - point.Y + 3)), crease: 1);
}
