/// <summary>The base of components that hear a group of damage senders while they are enabled.</summary>
public abstract class DamageListener : Component
{
    private DamageSender[] _heard = [];

    /// <summary>Read on each enable: a sender that is added later is not heard until the next.</summary>
    protected abstract IEnumerable<DamageSender> Senders { get; }

    protected abstract void WhenDamaged(Damage damage, DamageSender sender);

    protected override void WhenEnabled()
    {
        // Colliders that share an object share its sender, whose damage still counts once.
        _heard = [.. Senders.Distinct()];
        foreach (DamageSender sender in _heard)
            sender.OnDamageTaked += WhenDamaged;
    }

    protected override void WhenDisabled()
    {
        foreach (DamageSender sender in _heard)
            sender.OnDamageTaked -= WhenDamaged;
    }
}
