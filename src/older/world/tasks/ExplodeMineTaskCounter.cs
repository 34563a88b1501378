/*
 * Listens to the explosive found through its interactable while enabled, and does nothing if there
 * is none.
 */
using Game.ExplosionSystem;
using Game.InteractiveSystem;

/// <summary>Counts its mine going off.</summary>
public sealed class ExplodeMineTaskCounter : TaskCounter
{
    [Authored] internal InteractableObject _interactable = null!;

    protected override TaskID Task => TaskID.Sapper;

    protected override void WhenEnabled() => _interactable.GetInteractive<IExplodeable>()?.Exploded += CountExplosion;

    protected override void WhenDisabled() => _interactable.GetInteractive<IExplodeable>()?.Exploded -= CountExplosion;

    /// <summary>
    /// Drops the explosion's data to fit Count, and gives WhenDisabled the same handler to remove.
    /// </summary>
    private void CountExplosion(ExplosionData explosion) => Count();
}
