/*
 * Answers each shot by asking the effect pool for particles and a sound at the shot's initial
 * position, with the particles turned along its direction.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>A flash and a bang from the shared pools, where the shot starts.</summary>
public sealed class PlayMuzzleFlashAfterShot : ShotReactor
{
    [Authored] internal ParticleEmitter? _muzzleEffect;
    [Authored] internal SoundSource? _muzzleAudioSource;
    [Authored] internal SoundClip? _muzzleClip;

    public override string Name => "PLAY MUZZLE FLASH";

    public override void ReactOnShot(ShotData shotData)
    {
        EffectPool.PlayParticles(_muzzleEffect, shotData.InitialPosition, shotData.Direction);
        // The source only lends its reach to the pooled sound; without one the clip stays silent.
        if (_muzzleAudioSource is not null)
            EffectPool.PlaySound(_muzzleClip, shotData.InitialPosition, reach: _muzzleAudioSource);
    }
}
