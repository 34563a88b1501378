using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a position is at least so high above a target.</summary>
public sealed class CheckRelativeHeight : GraphCondition
{
    internal Variable<Vector3> _position = new();
    internal Variable<Vector3> _target = new();
    internal Variable<float> _height = new();

    protected override bool Check() => _position.Value.Y >= _target.Value.Y + _height.Value;
}
