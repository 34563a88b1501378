/*
 * Turns one parameter of the animator into weights for at most two neighbouring motions. The stops
 * are sorted once on construction, and Gather relies on that order. A stop may itself be a blend,
 * which splits its share again, so the sum stays the weight given.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>Mixes motions laid out along one parameter. A blend of blends covers two.</summary>
public sealed class MotionBlend : Motion
{
    private const float NegligibleWeight = 0.002f;

    private readonly MotionId _parameter;
    private readonly (float At, Motion Motion)[] _stops;

    public MotionBlend(MotionId parameter, params (float At, Motion Motion)[] stops)
    {
        ArgumentOutOfRangeException.ThrowIfZero(stops.Length);
        _parameter = parameter;
        _stops = [.. stops.OrderBy(stop => stop.At)];
    }

    internal override void Gather(RigAnimator animator, float weight, List<WeightedClip> clips)
    {
        float value = animator.Number(_parameter);
        int next = 0;
        // Ends on the first stop at or above the value, else on the last. With stops at 0 and 2, a
        // value of 1.5 gives a share of 0.75; a value below 0 finds the same stop on both sides,
        // and the share is 1.
        while (next < _stops.Length - 1 && _stops[next].At < value)
            next++;

        ((float At, Motion Motion) below, (float At, Motion Motion) above) = (_stops[Math.Max(next - 1, 0)], _stops[next]);
        float share = above.At > below.At ? (value - below.At) / (above.At - below.At) : 1f;
        if (share > 1f - NegligibleWeight)
        {
            above.Motion.Gather(animator, weight, clips);
        }
        else if (share > NegligibleWeight)
        {
            below.Motion.Gather(animator, weight * (1f - share), clips);
            above.Motion.Gather(animator, weight * share, clips);
        }
        else
        {
            below.Motion.Gather(animator, weight, clips);
        }
    }
}
