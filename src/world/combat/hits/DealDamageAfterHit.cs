namespace CodeBase.Infrastructure.Systems.HitSystem.Reactors;

using Game.HitReactionSystem;

/// <summary>Damages what was struck, by the count of its parameters and the striker's size.</summary>
public sealed class DealDamageAfterHit : HitReactor
{
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ReactOnHit(HitData reactData)
    {
        // Rounded, as a whole number of points must not fall short of itself by a normal's last digit.
        float size = MathF.Round(reactData.HitNormal.Length(), 2);
        reactData.Collider.Get<IDamageable>()?.TakeDamage(new Damage(_damageParameters.DamageCount * size));
    }
}
