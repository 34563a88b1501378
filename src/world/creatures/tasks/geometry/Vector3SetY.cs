/*
 * Writes the result back to the variable it was read from, so a further start builds on the last
 * height.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Changes the height of a vector.</summary>
public sealed class Vector3SetY : GraphAction
{
    internal Variable<Vector3> _vector = new();
    internal Variable<float> _y = new();
    internal Arithmetic _operation;

    protected override void WhenStarted()
    {
        _vector.Value = _vector.Value with { Y = _operation.Apply(_vector.Value.Y, _y.Value) };
        End();
    }
}
