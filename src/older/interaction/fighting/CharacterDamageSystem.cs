/*
 * Ties the damage reports of the body parts to one shared health container and to the puppet's
 * death. Enabling hands each part the container and subscribes to it, and disabling undoes both. A
 * part lowers the health before it raises its event, so the health check made here already counts
 * the current blow.
 */
namespace Game.Character;

using Game.DamageSystem;

/// <summary>Gathers the damage of a character's body parts, remembers the last, and kills the puppet when the health ends.</summary>
public sealed class CharacterDamageSystem : CharacterSystem
{
    [Authored] internal RagdollCharacterController _character = null!;
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal List<CharacterBodyPart> _characterBodyParts = [];

    /// <summary>Also raised for damage to the dead.</summary>
    public event Action<Damage, IDamageable>? DamageTaked;

    public Transform? LastDamageSender => LastDamage.DamageSender;

    public Damage LastDamage { get; private set; }

    public IDamageable? LastDamageReceiver { get; private set; }

    protected override void WhenEnabled()
    {
        foreach (CharacterBodyPart part in _characterBodyParts)
        {
            part.Init(_healthContainer);
            part.DamageTaked += OnDamageTaked;
        }
    }

    protected override void WhenDisabled()
    {
        foreach (CharacterBodyPart part in _characterBodyParts)
        {
            part.Dispose();
            part.DamageTaked -= OnDamageTaked;
        }
    }

    private void OnDamageTaked(CharacterBodyPart part, Damage damage, IDamageable receiver)
    {
        (LastDamage, LastDamageReceiver) = (damage, receiver);
        // Listeners run after the last damage is stored, and before the puppet is killed.
        DamageTaked?.Invoke(damage, receiver);
        if (_healthContainer.IsHealthEnded)
            _character.Puppet.Kill();
    }
}
