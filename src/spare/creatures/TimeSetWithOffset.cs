using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the time, and a later time. It is in no graph.</summary>
public sealed class TimeSetWithOffset : GraphAction
{
    internal Variable<float> _time = new();
    internal Variable<float> _timeOffset = new();
    internal Variable<float> _timeWithOffset = new();

    protected override void WhenStarted()
    {
        _time.Value = Clock.Time;
        _timeWithOffset.Value = Clock.Time + _timeOffset.Value;
        End();
    }
}
