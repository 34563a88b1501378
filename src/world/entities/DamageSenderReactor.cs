/// <summary>Runs what its template wired whenever one sender takes damage.</summary>
public sealed class DamageSenderReactor : DamageListener
{
    [Authored] internal DamageSender? _damageSender;

    public Callback DoWhenDamageTaked { get; set; } = new();

    protected override IEnumerable<DamageSender> Senders => [_damageSender ?? Require<DamageSender>()];

    protected override void WhenDamaged(Damage damage, DamageSender sender) => DoWhenDamageTaked.Invoke();
}
