/*
 * Maps progress from 0 to 1 onto a curve, by splitting an Ease value into a shape, which picks a
 * function, and a form, which mirrors it.
 */
namespace Tarnwick.Toolkit.Tweens;

/// <summary>How a tween's progress speeds up and slows down.</summary>
public enum Ease
{
    /// <summary>
    /// Apply does arithmetic on these values, so Linear must stay 0 and each shape must keep its
    /// in, out, in-out order.
    /// </summary>
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InExpo, OutExpo, InOutExpo,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    private const int FormsOfEachShape = 3;

    // In the order of the enumeration. The "out" and "in-out" forms are mirrored from these.
    private static readonly Func<float, float>[] EaseIns =
    [
        t => 1f - MathF.Cos(t * MathF.PI / 2f),
        t => t * t,
        t => t * t * t,
        t => MathF.Pow(2f, 10f * (t - 1f)),
        t => t * t * (2.70158f * t - 1.70158f),
        t => MathF.Pow(2f, 10f * (t - 1f)) * MathF.Cos((t - 1f) * MathF.Tau / 0.3f),
        t => MathF.Abs(MathF.Cos((1f - t) * 3.5f * MathF.PI)) * t * t,
    ];

    public static float Apply(this Ease ease, float t)
    {
        // The ends are exact this way; the InExpo formula gives about 0.001 at 0.
        if (ease == Ease.Linear || t is <= 0f or >= 1f)
            return Maths.Clamp01(t);

        (int shape, int form) = Math.DivRem((int)ease - 1, FormsOfEachShape);
        // InOutQuad is 6, and 5 / 3 gives shape 1, t * t, and form 2, so 0.75 becomes 1 - 0.25 / 2
        // = 0.875.
        Func<float, float> easeIn = EaseIns[shape];
        return form switch
        {
            0 => easeIn(t),
            1 => 1f - easeIn(1f - t),
            _ => t < 0.5f ? easeIn(2f * t) / 2f : 1f - easeIn(2f - 2f * t) / 2f,
        };
    }
}
