namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>Decides when a fallen body has lain long enough.</summary>
public sealed class AutoGetUp : RagdollFeature
{
    private const float StillSpeed = 0.35f;
    private const float RestlessSpeed = 2f;

    private float _stillFor;
    private float _downFor;

    /// <summary>How long the body must lie still.</summary>
    public float Delay { get; set; } = 1f;

    /// <summary>A body that is on the ground but never quite still gets up after this long all the same.</summary>
    public float TimeOut { get; set; } = 5f;

    /// <summary>Starts the wait afresh.</summary>
    public void Reset() => _stillFor = _downFor = 0f;

    internal static bool IsSlowEnough(float speed) => speed < RestlessSpeed;

    /// <summary>Counts a step on the ground, and answers whether it is time.</summary>
    internal bool Count(float speed, float step)
    {
        _stillFor = speed < StillSpeed ? _stillFor + step : 0f;
        _downFor = IsSlowEnough(speed) ? _downFor + step : 0f;
        return _stillFor >= Delay || _downFor >= TimeOut;
    }
}
