/*
 * Each physics step pulls a body to a target's position like a damped spring and turns it towards
 * the target's rotation.
 */
namespace CodeBase.Gameplay.Helpers;

using Tarnwick.Engine.Physics;

/// <summary>Drags a body towards a target's pose with forces, so that it still collides on the way.</summary>
public sealed class PhysicalFolow : Component
{
    [Authored] internal Transform _target = null!;
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal float holdForce = 200f;
    [Authored] internal float dampingFactor = 20f;

    /// <summary>
    /// The pull grows with the distance and the body's own velocity works against it. With the
    /// default values, 0.1 units off at rest gives a force of 20, and a speed of 1 towards the
    /// point cancels that.
    /// </summary>
    public void AddForceToPoint(Vector3 point) =>
        _rigidbody.AddForce((point - Transform.Position) * holdForce - _rigidbody.Velocity * dampingFactor);

    public void AddForceToRotation(Quaternion rotation)
    {
        Quaternion turn = rotation * _rigidbody.Rotation.Inverted;
        _rigidbody.AddTorque(new Vector3(turn.X, turn.Y, turn.Z) / Clock.Step, ForceKind.VelocityChange);
        _rigidbody.AngularVelocity = Vector3.Zero;
    }

    protected override void EachPhysicsStep()
    {
        AddForceToPoint(_target.Position);
        AddForceToRotation(_target.Rotation);
    }
}
