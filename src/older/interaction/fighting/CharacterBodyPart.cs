namespace Game.Character;

using Game.DamageSystem;

/// <summary>How much one type of damage counts.</summary>
public sealed record DamageMultiplier(DamageType DamageType, float Multiplier);

/// <summary>A region of a character's body, which weighs the damage of its receivers by type and takes it off the health.</summary>
public sealed class CharacterBodyPart : IInitiable<HealthContainer>, IDisposable
{
    [Authored] internal DamageMultiplier[] _damageMultipliers = [];
    [Authored] internal List<IDamageable> _damageSenders = [];

    private HealthContainer _healthContainer = null!;

    public event Action<CharacterBodyPart, Damage, IDamageable>? DamageTaked;

    public string BodyPartName { get; set; } = "";

    public void Init(HealthContainer initData)
    {
        _healthContainer = initData;
        _damageSenders.ForEach(sender => sender.DamageTaken += OnDamageTaken);
    }

    public void Dispose() => _damageSenders.ForEach(sender => sender.DamageTaken -= OnDamageTaken);

    private void OnDamageTaken(Damage damage, IDamageable receiver)
    {
        float multiplier = Array.Find(_damageMultipliers, entry => entry.DamageType == damage.DamageType)?.Multiplier ?? 1f;
        _healthContainer.DecreaseHealthCount(Damage.ToPoints(damage.DamageCount * multiplier));
        DamageTaked?.Invoke(this, damage, receiver);
    }
}
