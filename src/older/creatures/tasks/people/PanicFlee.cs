using Tarnwick.Toolkit.Graphs;

/// <summary>Runs blindly on, a little to the right of where it was facing. It never ends by itself.</summary>
public sealed class PanicFlee : GraphAction
{
    private const float VeerDegrees = 10f;
    private const float LookAhead = 10f;

    internal Variable<IMoveable> _moveable = new();

    /// <summary>None for a body that turns to where it goes by itself.</summary>
    internal Variable<IRotateable?> _rotateable = new();
    internal Variable<Transform> _moveableRoot = new();

    private Vector3 _direction;

    protected override void WhenStarted() =>
        _direction = (Quaternion.FromAngles(0f, VeerDegrees, 0f) * _moveableRoot.Value.Forward).Normalized;

    protected override void EachUpdate()
    {
        _rotateable.Value?.RotateTo(_moveableRoot.Value.Position + _direction * LookAhead);
        _moveable.Value.Move(_direction, local: false);
    }

    protected override void WhenStopped() => _moveable.Value.Move(Vector3.Zero, local: false);
}
