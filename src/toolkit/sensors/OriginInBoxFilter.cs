namespace Tarnwick.Toolkit.Sensors;

/// <summary>Keeps an object only while its origin is in a box round the sensor, however far its colliders reach.</summary>
public sealed class OriginInBoxFilter : ISensorFilter
{
    public Vector3 HalfExtents { get; set; }

    public bool Process(Detection detection, Sensor sensor)
    {
        var offset = Vector3.Abs(sensor.Transform.Pose.Inverted * detection.Object.Transform.Position);
        return offset.X <= HalfExtents.X && offset.Y <= HalfExtents.Y && offset.Z <= HalfExtents.Z;
    }
}
