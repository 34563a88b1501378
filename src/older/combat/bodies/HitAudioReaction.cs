/*
 * Plays a character's voice through one mouth source, driven by two events. Damage starts a cry,
 * or the last cry once health has ended, and a detached limb can start moaning that lasts until
 * health ends. The cry and the moan are routines, kept in fields so that a new event can tell
 * whether one was started.
 */
namespace Game.HitReactionSystem;

using Game.Character;
using Game.DamageSystem;
using Game.DismembermentSystem;
using Tarnwick.Engine.Audio;

/// <summary>A puppet character's voice: cries of pain, a last cry, and moaning over a lost limb.</summary>
public sealed class HitAudioReaction : Component
{
    private const float MoanSeconds = 2.5f;

    [Authored] internal HealthContainer _healthContainer = null!;
    [Authored] internal CharacterDamageSystem _characterDamageSystem = null!;
    [Authored] internal IDismembermentSystem? _dismembermentSystem;
    [Authored] internal SoundSource _mouthSource = null!;
    [Authored] internal SoundClip[] _hitClips = [];
    [Authored] internal SoundClip[] _deadClips = [];

    /// <summary>For a death by fists or a blunt blow.</summary>
    [Authored] internal SoundClip[] _deadSilentClips = [];
    [Authored] internal SoundClip[] _detachLimbMoanClips = [];
    [Authored] internal float _playDelay = 0.2f;
    [Authored] internal float _cooldown = 0.2f;
    [Authored] internal bool _reactOnDismemberLimb;

    private Routine? _crying;
    private Routine? _moaning;
    private bool _deathPlayed;

    /// <summary>
    /// Starts a cry without asking whether one is running; that check is in OnDamageTaked.
    /// </summary>
    public void ProcessDamageSound() => _crying = StartRoutine(Cry());

    protected override void WhenCreated()
    {
        _characterDamageSystem.DamageTaked += OnDamageTaked;
        _dismembermentSystem?.LimbDetached += LimbDetachedReact;
    }

    private void OnDamageTaked(Damage damage, IDamageable receiver)
    {
        if (_healthContainer.IsHealthEnded)
            PlayDeath(damage.DamageType);
        else if (_crying is not { IsRunning: true })
            ProcessDamageSound();
    }

    private void PlayDeath(DamageType cause)
    {
        // Damage can still arrive after death, and the last cry must not sound again.
        if (_deathPlayed)
            return;

        _deathPlayed = true;
        // Cuts off a looping moan, which would otherwise sound on until its routine next wakes.
        _mouthSource.Stop();
        _mouthSource.PlayOnce(Chance.Pick(cause is DamageType.Punch or DamageType.Hit ? _deadSilentClips : _deadClips));
    }

    private void LimbDetachedReact(HumanBodyPart part)
    {
        if (_reactOnDismemberLimb && !_healthContainer.IsHealthEnded)
            _moaning ??= StartRoutine(Moan());
    }

    private IEnumerator<Wait> Cry()
    {
        yield return Wait.Seconds(_playDelay);
        _mouthSource.PlayOnce(Chance.Pick(_hitClips));
        yield return Wait.Seconds(_cooldown);
    }

    private IEnumerator<Wait> Moan()
    {
        while (!_healthContainer.IsHealthEnded)
        {
            // A fresh clip is picked every 2.5 seconds: a shorter one repeats until then, a longer
            // one is cut off.
            _mouthSource.Stop();
            (_mouthSource.Clip, _mouthSource.Loops) = (Chance.Pick(_detachLimbMoanClips), true);
            _mouthSource.Play();
            yield return Wait.Seconds(MoanSeconds);
        }

        // Bleeding to death is no damage, so no last cry has ended the loop.
        _mouthSource.Loops = false;
    }
}
