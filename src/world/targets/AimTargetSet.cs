using Tarnwick.Toolkit.Sensors;

/// <summary>The targets that a mounted gun may choose from, and the choice among them.</summary>
public static class AimTargetSet
{
    /// <summary>What the sensor detects and the filter accepts, nearest first. A target with several bodies is listed once.</summary>
    public static List<AimTargetFrame> From(Sensor sensor, AimTargetFilter filter)
    {
        List<AimTargetFrame> candidates = [];
        foreach (Detection detection in sensor.ByDistance())
        {
            if (AimTargetFrame.TryFromFirstComponentInParent(detection.Object, out AimTargetFrame? frame, baseScore: 1f)
                && !candidates.Includes(frame) && filter.Match(frame))
            {
                candidates.Add(frame);
            }
        }

        return candidates;
    }

    /// <summary>Keeps the present target for as long as it is a candidate. Otherwise takes the first, if there is one.</summary>
    public static AimTargetFrame? Retarget(this IEnumerable<AimTargetFrame> candidates, AimTargetFrame? present) =>
        present is not null && candidates.Includes(present) ? present : candidates.FirstOrDefault();

    private static bool Includes(this IEnumerable<AimTargetFrame> candidates, AimTargetFrame frame) =>
        candidates.Any(candidate => candidate.Target == frame.Target);
}
