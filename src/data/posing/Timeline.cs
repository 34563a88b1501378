/*
 * Runs a Hermite curve through each channel of a list of key poses. The constructor sets the key
 * at 0 and At appends later ones; PoseAt finds the two keys around a time and blends them with the
 * slopes from Slope. PoseAt, and so the function handed to Draft, needs at least two keys.
 */
namespace Tarnwick.Data.Posing;

/// <summary>Key poses at times in seconds. Between them each value runs smoothly and never overshoots, so planted feet stay put.</summary>
public sealed class Timeline
{
    private readonly List<(float Time, KeyPose Pose)> _keys = [];

    public Timeline(KeyPose start) => _keys.Add((0f, WithAllTargets(start)));

    public float Seconds => _keys[^1].Time;

    public Timeline At(float time, KeyPose pose)
    {
        // Keeps times strictly rising, which the search in PoseAt and the divisions by time gaps
        // rely on.
        ArgumentOutOfRangeException.ThrowIfLessThanOrEqual(time, Seconds);
        _keys.Add((time, WithAllTargets(pose)));
        return this;
    }

    public ClipDraft Draft(string name) => new(name, Seconds, progress => PoseAt(progress * Seconds));

    public KeyPose PoseAt(float time)
    {
        // A time before 0 finds index -1 and is raised to 0; the last key has no successor, so the
        // pair starts at Count - 2 at the latest.
        int from = Math.Clamp(_keys.FindLastIndex(key => key.Time <= time), 0, _keys.Count - 2);
        ((float Time, KeyPose Pose) start, (float Time, KeyPose Pose) end) = (_keys[from], _keys[from + 1]);
        float span = end.Time - start.Time;
        float share = Math.Clamp((time - start.Time) / span, 0f, 1f);
        var channels = new Vector3[start.Pose.Channels.Length];
        for (int i = 0; i < channels.Length; i++)
            channels[i] = Hermite(start.Pose.Channels[i], Slope(from, i) * span, end.Pose.Channels[i], Slope(from + 1, i) * span, share);

        return new KeyPose(start.Pose.Skeleton, channels);
    }

    /// <summary>
    /// Slopes are per whole span, not per second, hence the factor in PoseAt.
    /// </summary>
    internal static Vector3 Hermite(Vector3 from, Vector3 fromSlope, Vector3 to, Vector3 toSlope, float share)
    {
        float rest = 1f - share;
        return from + (to - from) * (share * share * (3f - 2f * share)) + (fromSlope * rest - toSlope * share) * (share * rest);
    }

    /// <summary>Gives free limbs the target they are at, so that a neighbouring key which places them has somewhere to come from.</summary>
    private static KeyPose WithAllTargets(KeyPose pose)
    {
        var solved = new SolvedPose(pose);
        for (int limb = 0; limb < pose.Skeleton.Limbs.Count; limb++)
        {
            if (pose.TargetWeight(limb) <= 0f)
                pose = pose.WithLimb(limb, solved.InModel(pose.Skeleton.Limbs[limb].End).Position, weight: 0f, swivel: 0f);
        }

        return pose;
    }

    /// <summary>
    /// Rates of 1 and 3 give 2 * 3 / 4 = 1.5; opposite signs or a zero give 0, which levels the
    /// curve at a peak. The end keys are level too.
    /// </summary>
    private Vector3 Slope(int key, int channel)
    {
        if (key == 0 || key == _keys.Count - 1)
            return Vector3.Zero;

        (Vector3 before, Vector3 after) = (Rate(key - 1), Rate(key));
        return new Vector3(Mean(before.X, after.X), Mean(before.Y, after.Y), Mean(before.Z, after.Z));

        Vector3 Rate(int from) =>
            (_keys[from + 1].Pose.Channels[channel] - _keys[from].Pose.Channels[channel]) / (_keys[from + 1].Time - _keys[from].Time);

        // The harmonic mean is what rules out overshoot.
        static float Mean(float a, float b) => a * b > 0f ? 2f * a * b / (a + b) : 0f;
    }
}
