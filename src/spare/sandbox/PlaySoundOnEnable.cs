namespace CodeBase.Gameplay.Helpers;

using Tarnwick.Engine.Audio;

/// <summary>Plays one of its clips each time it is enabled. It is on no template.</summary>
public sealed class PlaySoundOnEnable : Component
{
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal List<SoundClip> _sounds = [];

    protected override void WhenEnabled()
    {
        if (_sounds.Count > 0)
            _audioSource.PlayOnce(Chance.Pick(_sounds));
    }
}
