namespace Tarnwick.Data.Sound;

/// <summary>A pitch, cut-off or loudness over the seconds of a sound. A plain number will do for one that never changes.</summary>
public sealed class Contour(Func<float, float> valueAt)
{
    public float this[float seconds] => valueAt(seconds);

    public static implicit operator Contour(float value) => new(_ => value);

    /// <summary>Starts at one value and settles on another, about two thirds of the way in every <paramref name="seconds"/>.</summary>
    public static Contour Glide(float from, float to, float seconds) => new(time => to + (from - to) * MathF.Exp(-time / seconds));

    /// <summary>Runs in straight lines through points in time.</summary>
    public static Contour Through(params (float Seconds, float Value)[] points) => new(time =>
    {
        for (int i = 1; i < points.Length; i++)
        {
            if (time < points[i].Seconds)
                return float.Lerp(points[i - 1].Value, points[i].Value, Maths.InverseLerp(points[i - 1].Seconds, points[i].Seconds, time));
        }

        return points[^1].Value;
    });

    /// <summary>Swings by a share of the value, so many times a second: vibrato, sirens, rotor beats.</summary>
    public Contour Wobble(float rate, float share) => new(time => valueAt(time) * (1 + share * MathF.Sin(MathF.Tau * rate * time)));
}
