/// <summary>Anything that takes damage. It reports each damage with itself as the receiver.</summary>
public interface IDamageable
{
    event Action<Damage, IDamageable>? DamageTaken;

    void TakeDamage(Damage damage);
}
