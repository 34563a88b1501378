using Tarnwick.Toolkit.Graphs;

/// <summary>Writes a copy of a vector with its height changed.</summary>
public sealed class Vector3SetYForward : GraphAction
{
    internal Variable<Vector3> _vector = new();
    internal Variable<float> _y = new();
    internal Variable<Vector3> _result = new();
    internal Arithmetic _operation;

    protected override void WhenStarted()
    {
        _result.Value = _vector.Value with { Y = _operation.Apply(_vector.Value.Y, _y.Value) };
        End();
    }
}
