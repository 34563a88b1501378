using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a time has reached another. It is in no graph.</summary>
public sealed class TimeCheck : GraphCondition
{
    internal Variable<float> _time = new();
    internal Variable<float> _targetTime = new();

    public override string Description => FormattableString.Invariant($"In {_targetTime.Value - _time.Value:F2} seconds");

    protected override bool Check() => _time.Value >= _targetTime.Value;
}
