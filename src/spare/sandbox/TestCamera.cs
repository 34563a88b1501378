namespace CodeBase.Gameplay.Helpers;

using Tarnwick.Engine.Physics;

/// <summary>Keeps a body moving along +Z, to try a camera on.</summary>
public sealed class TestCamera : Component
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _speed;

    protected override void EachPhysicsStep() => _rigidbody.Velocity = Vector3.Forward * _speed;
}
