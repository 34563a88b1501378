using Tarnwick.Engine.Physics;

/// <summary>Lights a motor a moment after launch. It is on no template.</summary>
public sealed class EnableConstantForceAfterTime : Component
{
    [Authored] internal SteadyForce _constantForce = null!;
    [Authored] internal float _delay;

    protected override void WhenStarted() => StartRoutine(EnableInTime());

    private IEnumerator<Wait> EnableInTime()
    {
        yield return Wait.Seconds(_delay);
        _constantForce.IsEnabled = true;
    }
}
