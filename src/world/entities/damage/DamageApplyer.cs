namespace Game.DamageSystem;

using Tarnwick.Engine.Physics;

/// <summary>Takes its senders' damage off the health of a plain object, and can end that health on a hard collision.</summary>
public sealed class DamageApplyer : DamageListener
{
    [Authored] internal HealthContainer? _healthContainer;
    [Authored] internal List<DamageSender> _damageSenders = [];
    [Authored] internal bool _killAfterCollision;
    [Authored] internal float _collisionMagnitude = 15f;

    protected override IEnumerable<DamageSender> Senders => _damageSenders;

    private HealthContainer Health => _healthContainer ??= Require<HealthContainer>();

    protected override void WhenDamaged(Damage damage, DamageSender sender) => Health.DecreaseHealthCount(damage.Points);

    protected override void WhenContactBegins(Contact contact)
    {
        float strength = contact.Impulse.Length() * Clock.DefaultStep;
        if (!_killAfterCollision || strength <= _collisionMagnitude)
            return;

        Log.Info($"Final magnitude: {strength}");
        Health.DecreaseHealthCount(Health.CurentHealth);
    }
}
