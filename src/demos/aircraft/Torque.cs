/*
 * Adds the same torque, RotationDirection times TorqueSpeed, to Rb on each HandlePhysics call.
 */
namespace HelicopterPhysics.Physics;

/// <summary>A test rig: a steady twist.</summary>
public sealed class Torque : HelicopterBaseRigidbodyController
{
    /// <summary>
    /// Multiplies the torque; it does not set the turning rate reached.
    /// </summary>
    public float TorqueSpeed = 2f;
    public Vector3 RotationDirection = Vector3.Up;

    protected override void HandlePhysics() => Rb.AddTorque(RotationDirection * TorqueSpeed);
}
