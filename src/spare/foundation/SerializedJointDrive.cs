using Tarnwick.Engine.Physics;

/// <summary>A joint's drive, as a template would hold it. Nothing uses it.</summary>
public record struct SerializedJointDrive(float PositionSpring, float PositionDamper, float MaximumForce, bool UseAcceleration = false)
{
    public static implicit operator AxisDrive(SerializedJointDrive drive) =>
        new(drive.PositionSpring, drive.PositionDamper, drive.MaximumForce) { UsesAcceleration = drive.UseAcceleration };
}
