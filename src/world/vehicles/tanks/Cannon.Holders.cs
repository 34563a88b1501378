namespace CodeBase.Gameplay.Entities._Base;

// Turning the two holders that carry the barrel.
public sealed partial class Cannon
{
    /// <summary>With one holder turning after the other, the barrel rises only within this many degrees of its bearing.</summary>
    private const float RisesWithin = 50f;

    /// <summary>Degrees that are lost in rounding.</summary>
    private const float Arrived = 0.05f;

    public TurretAimStrategyType AimStrategyType { get; set; }

    public Transform HolderHorizontalTransform { get; set; } = null!;

    /// <summary>Its forward axis is the line of the barrel.</summary>
    public Transform HolderVerticalTransform { get; set; } = null!;

    public float HolderRotationSpeed { get; set; } = 500f;

    public float HolderRotationVerticalAngleMin { get; set; } = -45f;

    public float HolderRotationVerticalAngleMax { get; set; } = 60f;

    public bool HolderMuzzleCorrectionIsEnabled { get; set; } = true;

    public float HolderMuzzleCorrectionDistanceThreshold { get; set; } = 2f;

    /// <summary>The carriage's wheels, with their forward axes along the axle.</summary>
    public List<Transform> WheelTransforms { get; set; } = [];

    /// <summary>Degrees that the wheels roll for each degree that the carriage turns.</summary>
    public float WheelSpeed { get; set; } = 1f;

    public bool IsPitchInRange(float pitch) => pitch >= HolderRotationVerticalAngleMin && pitch <= HolderRotationVerticalAngleMax;

    private void UpdateAim()
    {
        if (AimMode == CannonAimMode.AttackAimTarget && AttackAimTarget.IsAlive())
            SetAimTargetPositionToAttackAimTarget();
        else
            AimMode = CannonAimMode.Position;

        TargetDirection =
            DriverIsPlayer ? (AimTargetPosition - SightOrigin()).Normalized : BallisticsTo(AimTargetPosition).LowOrFallbackDirection;
        TurnHolders(NextDirection());
        AimHitPosition = HolderVerticalTransform.Position + HolderVerticalTransform.Forward * AimDefaultDistance;
        if (AimMode == CannonAimMode.Position && MakeAimToTargetAngle() <= Arrived)
            AimStay();
    }

    private Vector3 SightOrigin()
    {
        bool isFar = Vector3.Distance(AimTargetPosition, Transform.Position) > HolderMuzzleCorrectionDistanceThreshold;
        return (HolderMuzzleCorrectionIsEnabled && isFar ? MuzzleTransform ?? HolderVerticalTransform : HolderVerticalTransform).Position;
    }

    // Bearing and pitch are stepped apart: a straight step towards a target right behind would never turn the barrel at all.
    private Vector3 NextDirection()
    {
        Vector3 barrel = HolderVerticalTransform.Forward;
        if (!TargetDirection.HasDirection)
            return barrel;

        float step = HolderRotationSpeed * MathF.Max(Clock.Step, Clock.DeltaTime);
        float pitch = Maths.MoveTowards(VectorUtility.MakePitchAngle(barrel), VectorUtility.MakePitchAngle(TargetDirection), step);
        float yaw = AimStrategyType == TurretAimStrategyType.AimHorizontalThenVertical
            ? TargetDirection.Yaw
            : Maths.MoveTowardsAngle(barrel.Yaw, TargetDirection.Yaw, step);
        return VectorUtility.MakeDirectionFromPitchYaw(WithinLimits(pitch), yaw);
    }

    private float WithinLimits(float pitch) => Maths.Clamp(pitch, HolderRotationVerticalAngleMin, HolderRotationVerticalAngleMax);

    private void TurnHolders(Vector3 direction)
    {
        float step = HolderRotationSpeed * Clock.DeltaTime;
        Vector3 local = HolderHorizontalTransform.Parent!.DirectionToLocal(direction);
        float oldYaw = HolderHorizontalTransform.LocalAngles.Y;
        float wantedYaw = local.Horizontal.HasDirection ? local.Yaw : oldYaw;
        float yaw = Maths.MoveTowardsAngle(oldYaw, wantedYaw, step);

        bool staysLevel = AimStrategyType == TurretAimStrategyType.AimHorizontalThenVertical
            && MathF.Abs(Maths.DeltaAngle(yaw, wantedYaw)) > RisesWithin;
        float pitch = WithinLimits(VectorUtility.MakePitchAngle(local));
        HolderHorizontalTransform.LocalAngles = Vector3.Up * yaw;
        HolderVerticalTransform.LocalAngles =
            Vector3.Right * Maths.MoveTowardsAngle(HolderVerticalTransform.LocalAngles.X, staysLevel ? 0f : -pitch, step);

        foreach (Transform wheel in WheelTransforms)
            wheel.Turn(Vector3.Forward * (-Maths.DeltaAngle(oldYaw, yaw) * WheelSpeed));
    }
}
