/*
 * Carries a person from damage to death. While enabled, it listens to the limbs, and OnDamageTaken
 * takes their points off one shared health. When that runs out, Kill does the immediate work, and
 * the Die routine lets go of what is grabbed and turns the body into a dead ragdoll at the end of
 * the frame.
 */
namespace Core.Systems.InteractableSystem;

using Game.DamageSystem;
using Tarnwick.Engine.Audio;

// One health for the whole body, which the limbs pass their damage on to.
public partial class Humanoid
{
    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal List<SoundClip> _deathClips = [];

    /// <summary>
    /// Kept apart from IsDead, because damage can end the health before Kill runs, and Kill must
    /// still do its work then, once.
    /// </summary>
    private bool _isKilled;

    /// <summary>Also raised, after <see cref="Dead"/>, for the damage that kills.</summary>
    public event Action<Damage>? DamageTaken;

    public event Action? Dead;

    public HealthContainer HealthContainer => _healthContainer;

    public bool IsDead => _healthContainer.IsHealthEnded;

    /// <summary>Kills even an immortal.</summary>
    public void Kill()
    {
        if (_isKilled)
            return;

        // Set before anything is raised, so that a handler of Dead that calls Kill again returns
        // at once.
        _isKilled = true;
        if (!_ragdollDead && _deathClips.Count > 0)
        {
            _mouthAudioSource?.Stop();
            _mouthAudioSource?.PlayOnce(Chance.Pick(_deathClips));
        }

        _healthContainer.ForceEndHealth();
        _interactableTrigger.SetActive(false);
        StartRoutine(Die());
        Dead?.Invoke();
    }

    public bool TryKill()
    {
        if (IsDead)
            return false;

        Kill();
        return true;
    }

    private void OnEnableHealth() => _limbs.ForEach(limb => limb.DamageTaken += OnDamageTaken);

    private void OnDisableHealth() => _limbs.ForEach(limb => limb.DamageTaken -= OnDamageTaken);

    private void OnDamageTaken(Damage damage, IDamageable limb)
    {
        if (IsDead)
            return;

        _healthContainer.DecreaseHealthCount(damage.Points);
        if (IsDead)
            Kill();

        DamageTaken?.Invoke(damage);
    }

    private IEnumerator<Wait> Die()
    {
        Ungrab(changeModes: true);
        yield return Wait.EndOfFrame;
        SetRagdollDead();
    }
}
