namespace Tarnwick.Engine.Physics;

/// <summary>
/// Lets the body turn about <see cref="Joint.Axis"/> and nothing else. Angles are in degrees from the rest pose, and count
/// the way <c>Quaternion.Around(Axis, angle)</c> turns the body.
/// </summary>
public sealed class Hinge : Joint
{
    public HingeLimits? Limits { get; set; }

    public HingeSpring? Spring { get; set; }

    /// <summary>Takes the place of the spring while it is set.</summary>
    public HingeMotor? Motor { get; set; }

    /// <summary>From -180 to 180.</summary>
    public float Angle => new SwingTwist(Turn).Twist * Maths.RadiansToDegrees;

    private protected override void Describe(ref JointSettings settings)
    {
        settings.TurnX = Limits is null ? AxisFreedom.Free : AxisFreedom.Limited;
        if (Limits is { } limits)
        {
            settings.TwistMin = new AxisLimit(limits.Min, limits.Bounciness);
            settings.TwistMax = new AxisLimit(limits.Max, limits.Bounciness);
        }

        if (Motor is { } motor)
        {
            settings.TargetSpin = Vector3.Right * (motor.Speed * Maths.DegreesToRadians);
            settings.TwistDrive = new AxisDrive(0f, float.PositiveInfinity, motor.MaxTorque);
        }
        else if (Spring is { } spring)
        {
            settings.TargetRotation = Quaternion.Around(Vector3.Right, spring.TargetAngle);
            settings.TwistDrive = new AxisDrive(spring.Spring, spring.Damper);
        }
    }
}

public readonly record struct HingeLimits(float Min, float Max, float Bounciness = 0f);

/// <summary>The spring and the damper count per radian.</summary>
public readonly record struct HingeSpring(float Spring, float Damper, float TargetAngle = 0f);

/// <summary>The speed is in degrees a second.</summary>
public readonly record struct HingeMotor(float Speed, float MaxTorque);
