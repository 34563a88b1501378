using Tarnwick.Engine.Physics;

/// <summary>Limits how fast a body is pushed out of what it overlaps, so that one spawned inside another does not shoot away.</summary>
public sealed class RigidbodyCollisionSettings : Component
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float _maxDepenetrationVelocity = 0.1f;

    protected override void WhenEnabled() => _rigidbody.MaxDepenetrationSpeed = _maxDepenetrationVelocity;
}
