/*
 * Writes a higher jump power and a longer fall check delay into the motor, and listens to its jump
 * and landing events while active. Both events lead to Thump, which moves the particles to the
 * root before playing them.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Puppets;

/// <summary>Raises a character's jump, and marks each take-off and landing with dust and a thump.</summary>
public sealed class MegaJump : Component, IActivatiable
{
    /// <summary>
    /// Deactivate writes these two constants back; the values that the motor had before Activate
    /// are not kept.
    /// </summary>
    private const float UsualJumpPower = 4.5f;
    private const float UsualFallCheckDelay = 1.2f;

    [Authored] internal Transform _root = null!;
    [Authored] internal ParticleEmitter _jumpParticles = null!;
    [Authored] internal CharacterMotor _character = null!;
    [Authored] internal float _jumpForce = 6.5f;
    [Authored] internal float _checkGroundTime = 3f;
    [Authored] internal SoundSource _footSource = null!;
    [Authored] internal SoundClip? _jumpClip;

    public bool IsActive { get; private set; }

    public void Activate()
    {
        // Without this, a second call would subscribe Thump twice, and a single Deactivate would
        // leave one subscription behind.
        if (IsActive)
            return;

        _character.Jumped += Thump;
        _character.Landed += Thump;
        (_character.JumpPower, _character.FallCheckDelay, IsActive) = (_jumpForce, _checkGroundTime, true);
    }

    public void Deactivate()
    {
        _character.Jumped -= Thump;
        _character.Landed -= Thump;
        (_character.JumpPower, _character.FallCheckDelay, IsActive) = (UsualJumpPower, UsualFallCheckDelay, false);
    }

    private void Thump()
    {
        _jumpParticles.Transform.Pose = _root.Pose;
        _jumpParticles.Play();
        _footSource.PlayOnce(_jumpClip);
    }
}
