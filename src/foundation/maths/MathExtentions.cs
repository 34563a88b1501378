/// <summary>Short forms of arithmetic, for the vehicle kits' long formulas.</summary>
public static class MathExtentions
{
    public static int ToInt(this float value) => Maths.RoundToInt(value);

    /// <summary>Wraps a number into min..max, both included.</summary>
    public static int Repeat(int value, int min, int max)
    {
        int length = max - min + 1;
        return min + ((value - min) % length + length) % length;
    }

    public static float Abs(this float value) => MathF.Abs(value);

    public static float Clamp(this float value) => Maths.Clamp01(value);

    /// <summary>When the limits are crossed, the minimum wins.</summary>
    public static float Clamp(this float value, float min, float max) => MathF.Max(MathF.Min(value, max), min);

    public static float AbsClamp(this float value) => MathF.Min(MathF.Abs(value), 1f);
}
