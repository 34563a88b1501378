using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the way that an object faces. It is in no graph.</summary>
public sealed class TransformGetDirection : GraphAction
{
    internal Variable<Transform> _transform = new();
    internal Variable<Vector3> _direction = new();

    protected override void WhenStarted()
    {
        _direction.Value = _transform.Value.Forward;
        End();
    }
}
