using Tarnwick.Engine.Physics;

/// <summary>Turns a body towards a rotation by torque. Nothing uses it.</summary>
public static class RigidbodyUtility
{
    public static void AddTorqueAccelerationToLookAtRotation(this Body body, Quaternion target, bool resetAngularVelocity) =>
        body.AddTorqueAccelerationToLookAtLocalRotation(target * Quaternion.Inverse(body.Rotation), resetAngularVelocity);

    /// <summary>The turn's angles are taken from 0 up to 360, so a small negative turn pushes the body the long way round.</summary>
    public static void AddTorqueAccelerationToLookAtLocalRotation(this Body body, Quaternion turn, bool resetAngularVelocity)
    {
        body.AddTorque(turn.Angles, ForceKind.Acceleration);
        if (resetAngularVelocity)
            body.AngularVelocity = Vector3.Zero;
    }
}
