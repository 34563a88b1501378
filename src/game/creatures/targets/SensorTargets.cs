using Tarnwick.Toolkit.Sensors;

/// <summary>Reads what a sensor reports as things to aim at.</summary>
public static class SensorTargets
{
    /// <summary>Nearest first.</summary>
    public static IEnumerable<AimTargetFrame> SensedTargets(this Sensor? sensor)
    {
        if (!sensor.IsAlive())
            yield break;

        foreach (Detection detection in sensor.ByDistance())
        {
            if (AimTargetFrame.TryFromFirstComponentInParent(detection.Object, out AimTargetFrame? frame, baseScore: 1f))
                yield return frame;
        }
    }
}
