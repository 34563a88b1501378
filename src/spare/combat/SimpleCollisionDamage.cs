using Game.DamageSystem;
using Tarnwick.Engine.Physics;

/// <summary>Ends something's health when its object collides fast enough. It is on no template.</summary>
public sealed class SimpleCollisionDamage : Component
{
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal float _magnitude = 1f;

    protected override void WhenContactBegins(Contact contact)
    {
        if (contact.RelativeVelocity.Length() > _magnitude)
            _healthContainer.EndHealth();
    }
}
