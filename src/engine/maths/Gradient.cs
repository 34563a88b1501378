/*
 * Sorts its stops once, then blends between the first stop at or beyond the position and the one
 * before it.
 */
namespace Tarnwick.Engine;

/// <summary>Colours along a line from 0 to 1.</summary>
[Shared]
public sealed class Gradient(params (float At, Color Color)[] stops)
{
    private readonly (float At, Color Color)[] _stops = [.. stops.OrderBy(stop => stop.At)];

    public static Gradient Between(Color from, Color to) => new((0f, from), (1f, to));

    public Color Evaluate(float at)
    {
        for (int i = 1; i < _stops.Length; i++)
        {
            if (at <= _stops[i].At)
                return Color.Lerp(_stops[i - 1].Color, _stops[i].Color, Maths.InverseLerp(_stops[i - 1].At, _stops[i].At, at));
        }

        // Reached past the last stop, with a single stop, or with none.
        return _stops.Length == 0 ? Color.White : _stops[^1].Color;
    }
}
