/*
 * Ties a saw to a health: Init starts it, and either StopInteract or the end of that health stops
 * it.
 */
using Game.InteractiveSystem;
using CircularSaw = CodeBase.Gameplay.Crafts.CircularSaw;

/// <summary>Runs a creature's saw for as long as the creature lives.</summary>
public sealed class SkibidiManiac : Capability
{
    [Authored] internal IHealth _health = null!;
    [Authored] internal CircularSaw _saw = null!;

    public override string Name => "SKIBIDI MANIAC";

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _health.HealthEnded += StopSaw;
        // The health may have ended before Init subscribed, and then no event would come to stop
        // the saw.
        if (!_health.IsHealthEnded)
            _saw.Activate();
    }

    public override void StopInteract() => _saw.Deactivate();

    public override void Dispose() => _health.HealthEnded -= StopSaw;

    private void StopSaw(IHealth health) => _saw.Deactivate();
}
