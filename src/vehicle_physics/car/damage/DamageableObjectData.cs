namespace Kestrow;

/// <summary>A piece, and the hardest of the blows that it has taken in one batch.</summary>
public sealed class DamageableObjectData(DamageableObject damageableObject)
{
    public DamageableObject DamageableObject { get; } = damageableObject;

    public float Damage { get; private set; }

    public void TrySetMaxDamage(float damage) => Damage = MathF.Max(Damage, damage);

    public void ApplyDamage()
    {
        if (Damage > 0f)
            DamageableObject.IfAlive()?.SetDamage(Damage);

        Damage = 0f;
    }
}
