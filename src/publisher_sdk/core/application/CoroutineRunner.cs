namespace OstrelSDK.Module.Core;

/// <summary>Runs the SDK's routines on its own object, which outlives every scene.</summary>
public sealed class CoroutineRunner : Component, ICoroutineRunner
{
    public Routine? Run(IEnumerator<Wait> routine) => StartRoutine(routine);

    public Routine? Run(float delay, Action action) => this.StartCoroutineWithDelay(delay, action);

    public void Stop(Routine? routine) => routine?.Stop();
}
