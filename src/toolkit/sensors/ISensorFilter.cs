namespace Tarnwick.Toolkit.Sensors;

/// <summary>Decides, on every pulse, whether a sensor keeps something that it found.</summary>
public interface ISensorFilter
{
    bool Process(Detection detection, Sensor sensor);
}
