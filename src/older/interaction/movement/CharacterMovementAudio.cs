/*
 * Plays a random footstep clip over and over, at an interval chosen by the character's movement
 * state. A routine started on enabling and stopped on disabling reads the interval, waits it out
 * and then plays. A state without an interval makes no sound.
 */
namespace Game.Character;

using Tarnwick.Engine.Audio;

/// <summary>Footsteps at the pace of the way that a character moves.</summary>
public sealed class CharacterMovementAudio : Component
{
    [Authored] internal CharacterMovement _characterMovement = null!;
    [Authored] internal float _walkingPeriod;
    [Authored] internal float _crouchPeriod;
    [Authored] internal float _strafePeriod;
    [Authored] internal SoundSource _footSteps = null!;
    [Authored] internal SoundClip[] _footStepsClips = [];

    private Routine? _soundRoutine;

    private float Period => _characterMovement.CurentMovementState switch
    {
        MovementState.Walking => _walkingPeriod,
        MovementState.Crouching => _crouchPeriod,
        MovementState.Straifing => _strafePeriod,
        _ => 0f,
    };

    protected override void WhenEnabled() => _soundRoutine = StartRoutine(KeepStepping());

    protected override void WhenDisabled() => _soundRoutine?.Stop();

    private IEnumerator<Wait> KeepStepping()
    {
        while (true)
        {
            // Read once a round, so that the wait and the check after it agree. With 0.5 a step
            // sounds half a second later; with 0 the next frame looks again.
            float period = Period;
            yield return period > 0f ? Wait.Seconds(period) : Wait.NextFrame;
            if (period > 0f && _footStepsClips.Length > 0)
                _footSteps.PlayOnce(Chance.Pick(_footStepsClips));
        }
    }
}
