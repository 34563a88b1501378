/// <summary>Gathers the reports of all senders under one root into one event. It is on no template.</summary>
public sealed class DamageablesObserver : DamageListener
{
    [Authored] internal Transform? _damageSendersRoot;
    [Authored] internal DamageSender[] _damageSenders = [];

    public event Action<Damage, DamageSender>? OnDamageTaked;

    protected override IEnumerable<DamageSender> Senders => _damageSenders;

    public void FindDamageSenders() => _damageSenders = [.. (_damageSendersRoot ?? Transform).GetAllInChildren<DamageSender>()];

    protected override void WhenDamaged(Damage damage, DamageSender sender) => OnDamageTaked?.Invoke(damage, sender);
}
