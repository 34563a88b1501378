namespace CodeBase.Infrastructure.Systems.HitSystem.Reactors;

using Game.HitReactionSystem;

/// <summary>Damages what was struck, by the count of its parameters and the striker's size.</summary>
public sealed class DealDamageAfterHit : HitReactor
{
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ReactOnHit(HitData reactData) =>
        reactData.Collider.Get<IDamageable>()?.TakeDamage(
            new Damage(MathF.Round(_damageParameters.DamageCount * reactData.HitNormal.Length())));
}
