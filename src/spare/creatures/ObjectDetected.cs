using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Sensors;

/// <summary>Whether the sensor has found anything new since this began to be asked. It is in no graph.</summary>
public sealed class ObjectDetected : GraphCondition<Sensor>
{
    private bool _isDetected;

    protected override bool Check() => _isDetected;

    protected override void WhenEnabled()
    {
        _isDetected = false;
        Agent.Detected += Note;
    }

    protected override void WhenDisabled()
    {
        _isDetected = false;
        Agent.Detected -= Note;
    }

    private void Note(Detection detection, Sensor sensor) => _isDetected = true;
}
