using Game.AI;

/// <summary>Ends the oldest health when an entity's own has ended.</summary>
public sealed class DeathRelay : Component
{
    [Authored] internal IHealth _health = null!;
    [Authored] internal HealthSystem _healthSystem = null!;

    protected override void WhenCreated() => _health.HealthEnded += Relay;

    private void Relay(IHealth health)
    {
        _healthSystem.curentHealth = 0f;
        _healthSystem.OnDead.Invoke(_healthSystem);
    }
}
