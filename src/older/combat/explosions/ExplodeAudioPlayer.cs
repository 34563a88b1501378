/*
 * Moves the sound source to the centre of the explosion before playing the clip once, so the sound
 * comes from there wherever the source stood.
 */
namespace Game.ExplodeableSystem;

using Tarnwick.Engine.Audio;

/// <summary>Plays a clip where the blast is.</summary>
public sealed class ExplodeAudioPlayer : ExplosionReactor
{
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _audioClip;

    public override string Name => "PLAY AUDIO";

    public override void ExplodedReact(ExplosionData explosion)
    {
        _audioSource.Transform.Position = explosion.ExplosionPosition;
        _audioSource.PlayOnce(_audioClip);
    }
}
