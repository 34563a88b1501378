/// <summary>Damages the struck body's object and then the struck collider's: twice over where they are the same.</summary>
public class DealDamageAfterShot : ShotReactor
{
    [Authored] internal DamageParameters _damageParameters = null!;

    public override string Name => "DEAL DAMAGE";

    public override void ReactOnShot(ShotData shotData)
    {
        if (shotData.ShotCollider.IfAlive() is not { } collider)
            return;

        Damage damage = _damageParameters.At(collider, shotData.ShotPoint, shotData.ShotNormal);
        collider.Body?.Get<IDamageable>()?.TakeDamage(damage);
        collider.Get<IDamageable>()?.TakeDamage(damage);
    }
}
