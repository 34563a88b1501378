/*
 * Takes a single reading of a transform's position; if the object moves later, the variable keeps
 * the old place.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes where an object is.</summary>
public sealed class TransformGetPosition : GraphAction
{
    internal Variable<Transform> _transform = new();
    internal Variable<Vector3> _position = new();

    protected override void WhenStarted()
    {
        _position.Value = _transform.Value.Position;
        End();
    }
}
