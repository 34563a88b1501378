namespace Kestrow;

/// <summary>The tuning of the steering and of the driving aids. Angles are in degrees, speeds in metres a second.</summary>
public sealed class SteerConfig
{
    public float MaxSteerAngle = 25f;
    public bool EnableSteerLimit = true;

    /// <summary>The share of the lock that is left, over the speed.</summary>
    public Curve SteerLimitCurve = Curve.Empty;

    /// <summary>Degrees a second when steering towards the direction of travel, over the angle between the two.</summary>
    public Curve SteerChangeSpeedToVelocity = Curve.Empty;

    public Curve SteerChangeSpeedFromVelocity = Curve.Empty;

    public float MaxVelocityAngleForHelp = 120f;
    public float MinSpeedForHelp = 1.5f;

    /// <summary>How much the wheels steer into a slide by themselves.</summary>
    public float HelpDriftIntensity = 0.8f;

    /// <summary>The turn that steering adds under the hand brake, over the yaw rate.</summary>
    public Curve HandBrakeAngularHelpCurve = Curve.Empty;

    /// <summary>The turn that steering into a slide adds, over the yaw rate.</summary>
    public Curve DriftResistanceCurve = Curve.Empty;

    public float MaxSpeedForMaxAngularHelp = 20f;

    /// <summary>A slide is kept from growing past this; 0 lets the car spin.</summary>
    public float DriftLimitAngle;

    /// <summary>The strength of the anti-lock brakes, 0 to 1.</summary>
    public float ABS;

    /// <summary>The strength of the traction control, 0 to 1.</summary>
    public float TCS;
}
