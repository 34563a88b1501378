/*
 * Stores the clock's time once, at the moment the action starts, and ends.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the time.</summary>
public sealed class TimeSet : GraphAction
{
    internal Variable<float> _time = new();

    protected override void WhenStarted()
    {
        _time.Value = Clock.Time;
        End();
    }
}
