namespace Tarnwick.Engine.Rendering;

/// <summary>A value that each particle picks for itself. Written as <c>2f</c> or <c>(1f, 3f)</c>.</summary>
public readonly record struct RandomRange(float Min, float Max)
{
    public static implicit operator RandomRange(float value) => new(value, value);

    public static implicit operator RandomRange((float Min, float Max) range) => new(range.Min, range.Max);

    internal float Pick(Random random) => Min + (Max - Min) * random.NextSingle();
}
