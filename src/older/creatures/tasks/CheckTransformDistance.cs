using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while two things are both there, and closer together than a distance.</summary>
public sealed class CheckTransformDistance : GraphCondition
{
    internal Variable<Transform?> _firstTransform = new();
    internal Variable<Transform?> _secondTransform = new();
    internal Variable<float> _distance = new();

    protected override bool Check() => _firstTransform.Value.IfAlive() is { } first && _secondTransform.Value.IfAlive() is { } second
        && Vector3.Distance(first.Position, second.Position) < _distance.Value;
}
