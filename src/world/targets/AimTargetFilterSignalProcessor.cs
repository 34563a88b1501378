using Tarnwick.Toolkit.Sensors;

/// <summary>Makes a sensor keep only the aim targets that pass a filter.</summary>
public sealed class AimTargetFilterSignalProcessor : ISensorFilter
{
    public AimTargetFilter Filter { get; set; } = new();

    public bool Process(Detection detection, Sensor sensor) => Filter.Match(detection.Object.IfAlive()?.GetInParents<IAimTarget>());
}
