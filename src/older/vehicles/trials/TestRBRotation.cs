using Tarnwick.Engine.Physics;

/// <summary>A turntable, for trying things out on a moving floor.</summary>
public sealed class TestRBRotation : Component
{
    [Authored] internal Body _rb = null!;

    /// <summary>In degrees a second.</summary>
    [Authored] internal float _speed;

    protected override void EachPhysicsStep() =>
        _rb.MoveRotation(_rb.Transform.LocalRotation * Quaternion.Around(Vector3.Up, _speed * Clock.DeltaTime));
}
