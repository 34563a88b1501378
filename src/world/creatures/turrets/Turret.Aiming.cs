/// <summary>Only <see cref="Position"/> turns the pivots.</summary>
public enum TurretAimMode { Relax, Hold, Position }

// Turning the two pivots towards a point.
public partial class Turret
{
    private const float HorizonDistance = 10f;
    private const float MaxRotationSpeed = 123456f;

    /// <summary>While it has further than this to swing, a turret that aims in two stages keeps its barrel level.</summary>
    private const float LevelSwingAngle = 50f;

    /// <summary>Turns about its own up axis.</summary>
    public Transform AimHorizontalTransform { get; set; } = null!;

    /// <summary>Below the horizontal pivot. Turns about its own X axis.</summary>
    public Transform AimVerticalTransform { get; set; } = null!;

    public TurretAimMode AimMode { get; set; }

    public TurretAimStrategyType AimStrategyType { get; set; }

    public Vector3 AimTargetPosition { get; set; }

    /// <summary>In degrees a second.</summary>
    public float AimHorizontalRotationSpeed { get; set; }

    public float AimVerticalRotationSpeed { get; set; }

    /// <summary>The barrel's lowest elevation, in degrees. Positive is up.</summary>
    public float AimRotationLimitXMin { get; set; }

    public float AimRotationLimitXMax { get; set; }

    /// <summary>Aims at far points from the muzzle, and not from the pivot.</summary>
    public bool AimMuzzleCorrectionIsEnabled { get; set; } = true;

    public float AimMuzzleCorrectionDistanceThreshold { get; set; } = 2f;

    public void AimAt(Vector3 targetPosition) => (AimTargetPosition, AimMode) = (targetPosition, TurretAimMode.Position);

    public void AimAtHorizon() => AimAt(AimVerticalTransform.Position + AimHorizontalTransform.Forward * HorizonDistance);

    /// <summary>Lowers the barrel as far as it goes, without swinging it.</summary>
    public void AimAtGround()
    {
        Quaternion lowered = AimHorizontalTransform.Rotation * Quaternion.FromAngles(-AimRotationLimitXMin, 0f, 0f);
        AimAt(AimVerticalTransform.Position + lowered * Vector3.Forward * HorizonDistance);
    }

    /// <summary>Swings the aim point round the turret.</summary>
    public void AimAtRotatedTargetPosition(Quaternion rotation) =>
        AimAt(AimHorizontalTransform.Position + rotation * (AimTargetPosition - AimHorizontalTransform.Position));

    public void RelaxAim() => AimMode = TurretAimMode.Relax;

    public void HoldAim() => AimMode = TurretAimMode.Hold;

    public void SetAimRotationSpeedAndClamp(float rotationSpeed) =>
        AimHorizontalRotationSpeed = AimVerticalRotationSpeed = Maths.Clamp(rotationSpeed, 0f, MaxRotationSpeed);

    /// <summary>The degrees by which the barrel misses the aim point.</summary>
    public float MakeAimToTargetAngle() => Maths.Angle(AimVerticalTransform.Forward, AimTargetPosition - AimVerticalTransform.Position);

    /// <summary>The metres by which the barrel's line misses the aim point.</summary>
    public float MakeAimToTargetDistance() => Vector3.Distance(MakeAimPosition(AimTargetPosition), AimTargetPosition);

    public Vector3 MakeAimPosition(float distance) => AimVerticalTransform.Position + AimVerticalTransform.Forward * distance;

    public Vector3 MakeAimPosition(Vector3 targetPosition) =>
        MakeAimPosition(Vector3.Distance(AimVerticalTransform.Position, targetPosition));

    public Transform MakeAimBeginTransform() =>
        AimMuzzleCorrectionIsEnabled && MuzzleTransform.IsAlive()
        && Vector3.Distance(Transform.Position, AimTargetPosition) > AimMuzzleCorrectionDistanceThreshold
            ? MuzzleTransform
            : AimVerticalTransform;

    /// <summary>Turns the pivots as far as they can in one physics step.</summary>
    public void AimFixedUpdate()
    {
        Quaternion yaw = MakeTargetYaw();
        Quaternion pitch = AimStrategyType == TurretAimStrategyType.AimBothAtSameTime ? MakeTargetPitchAt(yaw) : MakeTargetPitch();
        Turn(AimHorizontalTransform, yaw, AimHorizontalRotationSpeed);

        bool staysLevel = AimStrategyType == TurretAimStrategyType.AimHorizontalThenVertical
            && Maths.Angle(AimHorizontalTransform.LocalRotation, yaw) > LevelSwingAngle;
        Turn(AimVerticalTransform, staysLevel ? Quaternion.Identity : pitch, AimVerticalRotationSpeed);
    }

    private static void Turn(Transform pivot, Quaternion target, float speed) =>
        pivot.LocalRotation = Maths.RotateTowards(pivot.LocalRotation, target, speed * Clock.Step);

    private Vector3 MakeAimDirection() => AimTargetPosition - MakeAimBeginTransform().Position;

    private Quaternion MakeTargetYaw()
    {
        Vector3 bearing = AimHorizontalTransform.Parent!.DirectionToLocal(MakeAimDirection()).Horizontal;
        return Quaternion.FromAngles(0f, bearing.HasDirection ? bearing.Yaw : AimHorizontalTransform.LocalRotation.Angles.Y, 0f);
    }

    private Quaternion MakeTargetPitch()
    {
        Vector3 direction = AimHorizontalTransform.DirectionToLocal(MakeAimDirection());
        float elevation = MathF.Atan2(direction.Y, direction.Z) * Maths.RadiansToDegrees;
        return Quaternion.FromAngles(-Maths.Clamp(elevation, AimRotationLimitXMin, AimRotationLimitXMax), 0f, 0f);
    }

    /// <summary>The pitch that will be needed once the turret has swung to the given yaw.</summary>
    private Quaternion MakeTargetPitchAt(Quaternion yaw)
    {
        Quaternion present = AimHorizontalTransform.LocalRotation;
        AimHorizontalTransform.LocalRotation = yaw;
        Quaternion pitch = MakeTargetPitch();
        AimHorizontalTransform.LocalRotation = present;
        return pitch;
    }
}
