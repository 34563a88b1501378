using Tarnwick.Engine.Physics;

/// <summary>A joint's drive, as a template holds it.</summary>
public record struct SerializedJointDrive(float PositionSpring, float PositionDamper, float MaximumForce)
{
    public static implicit operator AxisDrive(SerializedJointDrive drive) =>
        new(drive.PositionSpring, drive.PositionDamper, drive.MaximumForce);
}
