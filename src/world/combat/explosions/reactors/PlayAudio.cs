namespace Game.ExplosionSystem;

using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Impacts;

/// <summary>Plays the bang from the pool, so that it outlasts what exploded.</summary>
public sealed class PlayAudio : ExplodeReactor
{
    /// <summary>Says how far the sound carries.</summary>
    [Authored] internal SoundSource? _audioSource;

    [Authored] internal SoundClip? _clip;
    [Authored] internal float _pitch = 1f;
    [Authored] internal float _volume = 1f;

    public override string Name => "PLAY AUDIO";

    public override void ReactOnExplode(ExplosionData explosionData) =>
        EffectPool.PlaySound(_clip, explosionData.ExplosionPosition, _volume, _pitch, _audioSource);
}
