namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>Raises a gun so that its shell falls on the target. Positive angles lower the muzzle.</summary>
public sealed class Cannon_Vertical_Unit : GunLayingUnit
{
    private const float FarthestThrow = 45f;
    private const float Overhead = 0.01f;

    /// <summary>Given as a size; from the start on, it is the lowest angle, and so negative.</summary>
    public float Max_Elevation = 13f;

    public float Max_Depression = 7f;

    /// <summary>Lobs the shell on the steep arc.</summary>
    public bool Upper_Course;

    public Bullet_Generator_Unit? BulletGenerator;

    public Cannon_Vertical_Unit() => (Speed_Mag, Acceleration_Time, Deceleration_Time) = (5f, 0.1f, 0.1f);

    public float angleX => Angle;

    protected override Bullet_Generator_Unit? Generator { get => BulletGenerator; set => BulletGenerator = value; }

    protected override Vector3 Axis => _localDirectionContainer.Right;

    protected override float ManualRate => aimingScript.Cannon_Turn_Rate;

    /// <summary>Degrees above the plane of the turret at which a shell reaches the target.</summary>
    public float Auto_Elevation_Angle()
    {
        float basePitch = VectorUtility.MakePitchAngle(Transform.Parent!.DirectionToWorld(_localDirectionContainer.Forward));
        return BallisticAngle(aimingScript.Target_Position - Transform.Position) - basePitch;
    }

    /// <summary>Degrees above the plane of the turret at which the target is seen.</summary>
    public float Manual_Elevation_Angle() =>
        VectorUtility.MakePitchAngle(Transform.Parent!.PointToLocal(aimingScript.Target_Position) - Transform.LocalPosition);

    public override void Turret_Destroyed_Linkage()
    {
        Transform.LocalAngles = Transform.LocalAngles with { X = Max_Depression };
        base.Turret_Destroyed_Linkage();
    }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        Angle = Maths.DeltaAngle(0f, Transform.LocalAngles.X);
        (Max_Elevation, Max_Depression) = (Angle - Max_Elevation, Angle + Max_Depression);
    }

    protected override float AngleToTarget() => -(Auto_Elevation_Angle() + Angle + aimingScript.Adjust_Angle.Y);

    protected override void KeepWithinLimits()
    {
        aimingScript.TargetPositionClamp |= Angle < Max_Elevation || Angle > Max_Depression;
        Angle = Maths.Clamp(Angle, Max_Elevation, Max_Depression);
    }

    // In double precision: for a fast shell, the flat arc is the small difference of two large numbers.
    private float BallisticAngle(Vector3 way)
    {
        double distance = way.XZ.Length();
        double drop = PhysicsWorld.Gravity.Y * distance * distance / (2d * bulletVelocity * bulletVelocity);
        if (distance < Overhead || drop == 0d || !double.IsFinite(drop))
            return VectorUtility.MakePitchAngle(way);

        double middle = -distance / drop / 2d;
        double discriminant = middle * middle - (drop - way.Y) / drop;
        if (discriminant < 0d)
            return FarthestThrow;

        return (float)Math.Atan(middle + Math.Sqrt(discriminant) * (Upper_Course ? 1d : -1d)) * Maths.RadiansToDegrees;
    }
}
