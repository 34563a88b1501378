using Tarnwick.Toolkit.Sensors;

/// <summary>Makes a sensor keep only the aim targets that pass a filter.</summary>
public sealed class AimTargetFilterSignalProcessor : ISensorFilter
{
    public AimTargetFilter Filter { get; set; } = new();

    public bool Process(Detection detection, Sensor sensor) =>
        AimTargetFrame.TryFromFirstComponentInParent(detection.Object, out AimTargetFrame? frame, baseScore: 1f) && Filter.Match(frame);
}
