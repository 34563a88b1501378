using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;

/// <summary>A ball that the player can roll about.</summary>
public sealed class TestBall : Core.Systems.InteractableSystem.InteractableObject
{
    [Authored] internal float _speed;
    [Authored] internal float _jumpForce;
    [Authored] internal float _dashForce;

    public VirtualCamera FreeLookCamera { get; set; } = null!;

    /// <summary>Spins the ball about the axis.</summary>
    public void Move(Vector3 axis) => Rigidbody!.AddTorque(axis * _speed);

    public void Jump() => Rigidbody!.AddForce(Vector3.Up * _jumpForce, ForceKind.Impulse);

    public void Dash(Vector3 direction) => Rigidbody!.AddForce(direction * _dashForce, ForceKind.Impulse);
}
