namespace Game.AI;

/// <summary>A health that is full whenever it is enabled. Whatever deals the damage lowers it, and raises <see cref="OnDead"/>.</summary>
public sealed class HealthSystem : Component
{
    [Authored] internal float _health = 100f;

    internal float curentHealth;

    public Callback<HealthSystem> OnDead { get; set; } = new();

    public bool IsDead => curentHealth <= 0f;

    protected override void WhenEnabled() => curentHealth = _health;
}
