using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes a body's velocity. It is in no graph.</summary>
public sealed class RigidbodyGetVelocity : GraphAction
{
    internal Variable<Body> _rigidbody = new();
    internal Variable<Vector3> _velocity = new();

    protected override void WhenStarted()
    {
        _velocity.Value = _rigidbody.Value.Velocity;
        End();
    }
}
