using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>
/// A flash and a bang from the shared pools where the shot starts, or a described effect in their place. It is on no template.
/// </summary>
public sealed class PlayMuzzleFlashAfterShot : ShotReactor
{
    [Authored] internal EffectEntity? _effectEntity;
    [Authored] internal ParticleEmitter? _muzzleEffect;
    [Authored] internal SoundSource? _muzzleAudioSource;
    [Authored] internal SoundClip? _muzzleClip;

    private IEffectsFactory? _effectsFactory;

    public override string Name => "PLAY MUZZLE FLASH";

    /// <summary>Hands over the factory that a described effect needs. It does not start listening.</summary>
    public void Init(IShootable _, IEffectsFactory effectsFactory) => _effectsFactory = effectsFactory;

    public override void ReactOnShot(ShotData shotData)
    {
        if (_effectEntity is not null)
        {
            _effectsFactory?.CreateEffect(_effectEntity, shotData.InitialPosition, Quaternion.Looking(shotData.Direction));
            return;
        }

        EffectPool.PlayParticles(_muzzleEffect, shotData.InitialPosition, shotData.Direction);
        if (_muzzleAudioSource is not null)
            EffectPool.PlaySound(_muzzleClip, shotData.InitialPosition, reach: _muzzleAudioSource);
    }
}
