namespace Kestrow;

/// <summary>The tuning of an engine.</summary>
public sealed class EngineConfig
{
    public float MaxMotorTorque = 150f;

    /// <summary>The share of the torque, over thousands of revolutions a minute.</summary>
    public Curve MotorTorqueFromRpmCurve = Curve.Empty;

    public float MaxRPM = 7000f;
    public float MinRPM = 700f;

    /// <summary>How fast the revs follow the wheels while they rise under throttle.</summary>
    public float RPMEngineToRPMWheelsFast = 15f;

    public float RPMEngineToRPMWheelsSlow = 4f;

    /// <summary>In metres a second; 0 is none. The torque fades from half of it.</summary>
    public float SpeedLimit;

    public float CutOffRPM = 6800f;
    public float TargetCutOffRPM = 6400f;
    public float CutOffTime = 0.1f;

    public bool EnableTurbo;
    public float TurboIncreaseSpeed = 3f;
    public float TurboDecreaseSpeed = 10f;
    public float TurboAdditionalTorque = 0.2f;

    public bool EnableBoost;

    /// <summary>In seconds. It is never refilled.</summary>
    public float BoostAmount = 2f;

    public float BoostAdditionalPower = 1f;
    public float ProbabilityBackfire = 0.2f;
    public float RPMToNextGear = 6500f;
    public float RPMToPrevGearDiff = 500f;
}
