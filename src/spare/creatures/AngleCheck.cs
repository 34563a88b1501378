using Tarnwick.Toolkit.Graphs;

/// <summary>Whether an angle is within a range, its ends included. It is in no graph.</summary>
public sealed class AngleCheck : GraphCondition
{
    internal Variable<float> _angle = new();
    internal Variable<float> _min = new();
    internal Variable<float> _max = new();

    protected override bool Check() => _min.Value <= _angle.Value && _angle.Value <= _max.Value;
}
