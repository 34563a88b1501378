namespace Pelloran.Ironrut;

/// <summary>A receiver that the game's own weapons reach too. Only explosions count, and each the same.</summary>
public abstract class BlastReceiverUnit : Damage_Control_00_Base_Unit, IDamageable
{
    private const float BlastDamage = 1000f;

    public event Action<Damage, IDamageable>? DamageTaken;

    public void TakeDamage(Damage damage)
    {
        if (damage.DamageType != DamageType.Explosion)
            return;

        Get_Damage(BlastDamage, Bullet_Control_Unit.ArmourPiercing);
        DamageTaken?.Invoke(damage, this);
    }
}
