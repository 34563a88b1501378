/*
 * Turns the body's speed into a ratio from 0 to 1 each frame, and sets pitch and volume from it.
 * Standing below the lowest speed means silence.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>The rush of air past a body, louder and higher the faster it goes.</summary>
public sealed class WindAudio : Component
{
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal SoundSource? _audioSource;
    [Authored] internal float _minSpeed;
    [Authored] internal float _maxSpeed;
    [Authored] internal float _minPitch;
    [Authored] internal float _maxPitch;
    [Authored] internal float _maxVolume;

    protected override void EachFrame()
    {
        if (!_audioSource.IsAlive())
            return;

        // With bounds of 10 and 30, a speed of 15 gives 0.25 and 40 gives 1. Equal bounds give 0,
        // which avoids a division by zero.
        float ratio = _minSpeed == _maxSpeed ? 0f : Maths.Clamp01((_rigidbody.Velocity.Length() - _minSpeed) / (_maxSpeed - _minSpeed));
        (_audioSource.Pitch, _audioSource.Volume, _audioSource.Loops) = (Maths.Lerp(_minPitch, _maxPitch, ratio), ratio * _maxVolume, true);
        if (_audioSource is { IsPlaying: false, IsRunning: true })
            _audioSource.Play();
    }
}
