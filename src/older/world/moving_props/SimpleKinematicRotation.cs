/*
 * Turns the body a step further on each UpdatePhysics call, in proportion to the time that has
 * passed.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Spins a kinematic body about one of its own axes.</summary>
public sealed class SimpleKinematicRotation : Capability, IFixedUpdateable
{
    [Authored] internal Body _rigidbody = null!;

    /// <summary>In degrees a second.</summary>
    [Authored] internal float _rotateSpeed = 10f;
    [Authored] internal Axes _rotateAxis = Axes.Y;

    public override string Name => "SIMPLE KINEMATIC ROTATION";

    public void UpdatePhysics()
    {
        Vector3 axis = _rotateAxis switch
        {
            Axes.X => Vector3.UnitX,
            Axes.Y => Vector3.UnitY,
            Axes.Z => Vector3.UnitZ,
            _ => Vector3.Zero,
        };
        // At 10 degrees a second, a step of 0.02 seconds turns the body by 0.2 degrees.
        _rigidbody.MoveRotation(_rigidbody.Rotation * Quaternion.FromAngles(axis * (_rotateSpeed * Clock.DeltaTime)));
    }
}
