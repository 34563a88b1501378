/// <summary>Takes damage on a collider's object and reports it. It keeps no health itself.</summary>
public sealed class DamageSender : Component, IDamageable
{
    public delegate void DamageTaked(Damage damage, DamageSender damageSender);

    public event DamageTaked? OnDamageTaked;

    public event Action<Damage, IDamageable>? DamageTaken;

    public void TakeDamage(Damage damage)
    {
        Log.Info($"Damage taken {damage.DamageSender} {damage.Collider}");
        OnDamageTaked?.Invoke(damage, this);
        DamageTaken?.Invoke(damage, this);
    }
}
