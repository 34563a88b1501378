using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>The dust or sparks, and the noise, of a bare wheel for as long as it rolls on the ground.</summary>
public sealed class DiskParticles : Component
{
    private const float MinSpeed = 0.5f;

    [Authored] internal Wheel _wheel = null!;
    [Authored] internal WheelCollider _wheelCollider = null!;
    [Authored] internal ParticleEmitter _diskParticles = null!;
    [Authored] internal SoundSource _frisctionSource = null!;

    protected override void EachFrame()
    {
        bool isRolling = !_wheel.Detached && _wheelCollider.IsGrounded && _wheelCollider.Body?.Velocity.Length() > MinSpeed;
        if (isRolling == _diskParticles.IsEmitting)
            return;

        if (isRolling)
        {
            _diskParticles.Play();
            _frisctionSource.Play();
        }
        else
        {
            _diskParticles.Stop();
            _frisctionSource.Stop();
        }
    }
}
