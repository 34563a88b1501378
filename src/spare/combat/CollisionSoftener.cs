using Tarnwick.Engine.Physics;

/// <summary>Limits how violently a body is pushed out of what it overlaps. It is on no template.</summary>
public sealed class CollisionSoftener : Component
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _maxDepenetrationVelocity;

    protected override void WhenEnabled() => _rigidbody.MaxDepenetrationSpeed = _maxDepenetrationVelocity;
}
