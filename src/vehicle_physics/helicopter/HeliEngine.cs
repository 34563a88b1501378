namespace HelicopterPhysics.Gameplay;

/// <summary>An engine that follows its throttle with a lag.</summary>
public sealed class HeliEngine : Component
{
    public float MaxHP = 140f;
    public float MaxRPM = 2700f;

    /// <summary>The share of the way to the wanted power that is covered in a second.</summary>
    public float PowerDelay = 2f;
    public Curve PowerCurve = Curve.Linear((0f, 0f), (1f, 1f));

    public float CurrentHP { get; private set; }

    public float CurrentRPM { get; private set; }

    public float NormalizedRPM => Maths.InverseLerp(0f, MaxRPM, CurrentRPM);

    public void UpdateEngine(float throttle)
    {
        float power = PowerCurve.Evaluate(throttle);
        CurrentHP = Maths.Lerp(CurrentHP, power * MaxHP, Clock.Step * PowerDelay);
        CurrentRPM = Maths.Lerp(CurrentRPM, power * MaxRPM, Clock.Step * PowerDelay);
    }
}
