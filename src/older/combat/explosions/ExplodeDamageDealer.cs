/*
 * Deals one fixed amount to each live collider strictly nearer than the set distance, without
 * falloff. Contacts are not merged, so a collider listed twice is hurt twice.
 */
namespace Game.ExplodeableSystem;

/// <summary>Hurts each collider that is near enough.</summary>
public sealed class ExplodeDamageDealer : ExplosionReactor
{
    [Authored] internal float _damageDistance;
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ExplodedReact(ExplosionData explosion)
    {
        foreach (ExplosionContact contact in explosion.Within(_damageDistance))
            contact.Collider.Get<IDamageable>()?.TakeDamage(new Damage(_damageParameters.DamageCount));
    }
}
