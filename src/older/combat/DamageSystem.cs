namespace Game.DamageSystem;

/// <summary>Takes the damage of a ragdoll character's senders off its health, and remembers who did it.</summary>
public sealed class DamageSystem : DamageListener
{
    [Authored] internal HealthContainer? _healthContainer;
    [Authored] internal CharacterActiveRagdoll? _characterActiveRagdoll;
    [Authored] internal List<DamageSender> _damageSenders = [];

    /// <summary>Raised after the health was lowered.</summary>
    public event Action<Damage>? DamageTaked;

    public Transform? LastDamageSender { get; private set; }

    protected override IEnumerable<DamageSender> Senders => _damageSenders;

    private HealthContainer Health => _healthContainer ??= Require<HealthContainer>();

    protected override void WhenDamaged(Damage damage, DamageSender sender)
    {
        Health.DecreaseHealthCount(damage.Points);
        if (Health.IsHealthEnded)
            _characterActiveRagdoll?.Dead(true);

        LastDamageSender = damage.DamageSender;
        DamageTaked?.Invoke(damage);
    }
}
