namespace Tarnwick.Toolkit.Cameras;

public enum AxisSpeedMode
{
    /// <summary>Degrees per unit of input, whatever the frame time.</summary>
    InputGain,

    /// <summary>Degrees a second at an input of 1.</summary>
    Rate,
}

/// <summary>One angle of an <see cref="OrbitAim"/>, in degrees, and how it returns to its centre when left alone.</summary>
public sealed class OrbitAxis
{
    private float _idleTime;
    private float _recenterSpeed;

    public float Value { get; set; }

    public float Min { get; set; } = -180f;

    public float Max { get; set; } = 180f;

    public AxisSpeedMode SpeedMode { get; set; }

    public float MaxSpeed { get; set; } = 2.5f;

    public bool IsRecentering { get; set; }

    /// <summary>Where recentring ends, measured from the target's heading or from level.</summary>
    public float Center { get; set; }

    /// <summary>Seconds without look input before recentring begins.</summary>
    public float RecenterDelay { get; set; } = 1.5f;

    public float RecenterTime { get; set; } = 0.4f;

    private bool Wraps => Max - Min >= 360f;

    /// <summary>Skips the delay.</summary>
    public void RecenterNow() => _idleTime = RecenterDelay;

    /// <summary>Stops a recentring under way; the delay starts again.</summary>
    public void CancelRecentering() => _idleTime = _recenterSpeed = 0f;

    internal void Set(float degrees) => Value = Wraps ? Wrap(degrees) : Math.Clamp(Wrap(degrees), Min, Max);

    internal void Advance(float input, bool isIdle, float centerBase, float deltaTime)
    {
        float value = Value + input * MaxSpeed * (SpeedMode == AxisSpeedMode.Rate ? deltaTime : 1f);
        if (!isIdle)
            CancelRecentering();
        else if (IsRecentering && (_idleTime += Clock.DeltaTime) >= RecenterDelay)
            value = Maths.SmoothDampAngle(value, centerBase + Center, ref _recenterSpeed, RecenterTime, deltaTime: deltaTime);

        Value = Wraps ? Wrap(value) : Math.Clamp(value, Min, Max);
    }

    private static float Wrap(float degrees) => MathF.IEEERemainder(degrees, 360f);
}
