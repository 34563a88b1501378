/*
 * Passes damage to the IDamageable on the very collider that was pierced, and does nothing if the
 * collider is gone or has none.
 */
using Game.InteractiveSystem;

/// <summary>Damages the pierced object, in the name of the entity that pierced it.</summary>
public sealed class DealDamage : PierceReactor
{
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ReactOnPierce(PierceData pierceData)
    {
        if (pierceData.PiercedCollider.IfAlive() is not { } collider || collider.Get<IDamageable>() is not { } victim)
            return;

        // Stays null when the piercer belongs to no interactable; the damage is dealt all the
        // same.
        Transform? sender = (pierceData.Piercer as IInteractive<IInteractable>)?.Interactable.Root;
        Log.Info($"{_damageParameters}");
        Log.Info($"{sender}");
        Log.Info($"{collider}");
        // The direction is turned round, to point back against the piercing.
        victim.TakeDamage(_damageParameters.At(collider, pierceData.PiercePoint, -pierceData.PierceDirection, sender));
    }
}
