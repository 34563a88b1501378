/*
 * Ends the struck entity's health, lifting its immortality first so that this cannot stand in the
 * way.
 */
using Game.InteractiveSystem;

/// <summary>Kills even an immortal.</summary>
public sealed class SyringeKill : SyringeBase
{
    protected override void Inject(InteractableObject target)
    {
        target.GetInteractive<IImmortable>()?.SetNotImmortal();
        target.GetInteractive<IHealth>()?.EndHealth();
    }
}
