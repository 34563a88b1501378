/*
 * Keeps pause and slow motion mutually exclusive: switching one on first switches the other off
 * through its own setter. The nested call passes false, so the two setters cannot recurse
 * endlessly.
 */
namespace CodeBase.Gameplay.GameplayControllers;

using Tarnwick.Engine.Input;

public sealed partial class SandboxGameplayController
{
    public bool IsPaused { get; private set; }

    public bool IsSlowed { get; private set; }

    /// <summary>Pausing ends slow motion.</summary>
    public void SetPause(bool pause)
    {
        Log.Info($"[Sandbox] SetPause({pause}) | IsPaused was: {IsPaused} | IsActive: {IsActive} | TimeScale: {Clock.Scale}");
        if (pause && IsSlowed)
            SetSlow(false);

        // The time service is told to unpause only if a pause was on, so a repeated false leaves
        // the clock alone but still raises StateChanged.
        if (pause)
            _timeService.Pause();
        else if (IsPaused)
            _timeService.Unpause();

        IsPaused = pause;
        Log.Info($"[Sandbox] SetPause done | IsPaused now: {IsPaused} | TimeScale: {Clock.Scale}");
        StateChanged?.Invoke(IsActive);
    }

    /// <summary>Slowing ends a pause.</summary>
    public void SetSlow(bool slow)
    {
        Log.Info($"[Sandbox] SetSlow({slow}) | IsSlowed was: {IsSlowed} | IsActive: {IsActive} | TimeScale: {Clock.Scale}");
        if (slow && IsPaused)
            SetPause(false);

        if (slow)
            _timeService.Slow();
        else if (IsSlowed)
            _timeService.Unslow();

        IsSlowed = slow;
        Log.Info($"[Sandbox] SetSlow done | IsSlowed now: {IsSlowed} | TimeScale: {Clock.Scale}");
        StateChanged?.Invoke(IsActive);
    }

    private void RestoreTime()
    {
        // Deactivate relies on these calls to announce its change of IsActive, even when time
        // already runs normally.
        SetPause(false);
        SetSlow(false);
    }

    private void PauseOnPerformed(ActionContext context) => SetPause(!IsPaused);
}
