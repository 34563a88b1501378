namespace Kestrow;

/// <summary>How a motorbike keeps its balance.</summary>
public sealed class BikeConfig
{
    /// <summary>Degrees of lean over the speed.</summary>
    public Curve SpeedRollAngle = Curve.Empty;

    /// <summary>The roll rate over the degrees by which the lean is off.</summary>
    public Curve RollAngualrLimit = Curve.Empty;

    public float WheelOffsetInMaxRoll = 0.1f;
    public float MaxHeightDiffWheelsForChangeCom = 1f;
    public float MaxPitchAngularInAir = 2f;
    public float MaxYawAngularInAir = 2f;
    public float MaxReverseSpeedForCrash = 5f;

    /// <summary>The square of the change of velocity within one step that counts as a crash.</summary>
    public float MaxSqrGForceForCrash = 100f;

    /// <summary>Radians a second at which a crash rolls it to the side that it leans to. Left upright, it could stand for long.</summary>
    public float CrashRollRate;

    public float TargetReverseSpeed = 3f;
}
