/*
 * Turns events of the animator and of the character controller into one-shot sounds, which share a
 * single source. The handlers are attached once, on creation; from then on those events alone
 * drive the code, and it keeps no state between them.
 */
using Game.Character;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;

/// <summary>The sounds of a puppet character's legs: steps, crouching and jumps.</summary>
public sealed class MovementSounds : Component
{
    /// <summary>Of two blended gaits only the stronger is heard, or each step would sound twice.</summary>
    private const float FaintestStep = 0.5f;

    [Authored] internal IAnimatorEventsProvider _animatorEventsProvider = null!;
    [Authored] internal RagdollCharacterController _characterMovement = null!;
    [Authored] internal SoundSource _footstepSoundSource = null!;
    [Authored] internal SoundClip[] _footstepSounds = [];
    [Authored] internal SoundClip? _crouchClip;
    [Authored] internal SoundClip? _standClip;
    [Authored] internal SoundClip? _jumpClip;

    protected override void WhenCreated()
    {
        _animatorEventsProvider.AnimatorEvent += OnAnimatorEvent;
        _characterMovement.CrouchChanged += OnCrouchChanged;
        _characterMovement.Jumped += OnJumped;
    }

    private void OnAnimatorEvent(ClipEvent moment)
    {
        // The comparison is strict, so of two weights that add up to 1 at most one can pass: with
        // 0.7 and 0.3 only the first sounds, with 0.5 each neither does.
        if (moment is { Name: CharacterEvents.Step, Weight: > FaintestStep })
            _footstepSoundSource.PlayOnce(Chance.Pick(_footstepSounds));
    }

    private void OnCrouchChanged(bool isCrouching) => _footstepSoundSource.PlayOnce(isCrouching ? _crouchClip : _standClip);

    private void OnJumped() => _footstepSoundSource.PlayOnce(_jumpClip);
}
