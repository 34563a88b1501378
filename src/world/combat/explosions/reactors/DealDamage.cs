/*
 * Gives a fresh Damage to the IDamageable on the collider itself, not on its parents, so a body
 * with several such colliders in range is hurt several times.
 */
namespace Game.ExplosionSystem;

/// <summary>Damages every collider that is near enough, each on its own.</summary>
public sealed class DealDamage : ScalableExplodeReactor
{
    [Authored] internal float _damageDistance;
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        foreach (ExplosionContact contact in explosionData.ExplosionContacts)
        {
            // An earlier pass of this loop can have destroyed the collider, hence IfAlive.
            if (contact.DistanceToExplosionCenter < _damageDistance)
                contact.Collider.IfAlive()?.Get<IDamageable>()?.TakeDamage(new Damage(_damageParameters));
        }
    }

    protected override void Grow(float ratio) => _damageDistance *= ratio;
}
