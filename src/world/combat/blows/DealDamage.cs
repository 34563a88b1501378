/*
 * Builds the damage from the parameters, the collider, the point and the normal, and does nothing
 * if the collider is gone or has no IDamageable.
 */
namespace Game.WeaponSystem;

/// <summary>Damages the struck collider's object.</summary>
public sealed class DealDamage : HitReactor
{
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ReactOnHit(HitData hitData)
    {
        if (hitData.Collider.IfAlive() is { } collider)
            collider.Get<IDamageable>()?.TakeDamage(_damageParameters.At(collider, hitData.Point, hitData.Normal));
    }
}
