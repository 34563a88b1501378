using Tarnwick.Engine.Physics;

/// <summary>Sends a projectile that has no motor off along its forward axis.</summary>
public sealed class MuzzleVelocity : Component
{
    [Authored] internal float _speed;

    protected override void WhenStarted() => Require<Body>().Velocity += Transform.Forward * _speed;
}
