namespace Tarnwick.Engine;

/// <summary>The game's random numbers. Seeded, so that a run can be repeated.</summary>
public static class Chance
{
    private static Random _source = new(0);

    /// <summary>From 0 to 1.</summary>
    public static float Value => _source.NextSingle();

    public static Vector3 OnUnitSphere
    {
        get
        {
            float height = Range(-1f, 1f);
            Vector2 around = OnUnitCircle * MathF.Sqrt(1f - height * height);
            return new Vector3(around.X, height, around.Y);
        }
    }

    public static Vector3 InUnitSphere => OnUnitSphere * MathF.Cbrt(Value);

    public static Vector2 OnUnitCircle
    {
        get
        {
            (float sine, float cosine) = MathF.SinCos(Value * MathF.Tau);
            return new Vector2(cosine, sine);
        }
    }

    public static Vector2 InUnitCircle => OnUnitCircle * MathF.Sqrt(Value);

    public static Quaternion Rotation => Quaternion.Looking(OnUnitSphere, OnUnitSphere);

    public static void Seed(int seed) => _source = new Random(seed);

    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>
    /// From <paramref name="min"/> up to, but not including, <paramref name="top"/>; <paramref name="min"/> when they are equal.
    /// </summary>
    public static int Range(int min, int top) => min <= top ? _source.Next(min, top) : _source.Next(top, min) + 1;

    public static T Pick<T>(IReadOnlyList<T> choices) => choices[Range(0, choices.Count)];

    /// <summary>One of the eight corners of a box.</summary>
    public static Vector3 CornerOf(Vector3 min, Vector3 max) =>
        new(Value < 0.5f ? min.X : max.X, Value < 0.5f ? min.Y : max.Y, Value < 0.5f ? min.Z : max.Z);
}
