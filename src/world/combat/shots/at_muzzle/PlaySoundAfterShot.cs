using Tarnwick.Engine.Audio;

/// <summary>The report of a shot: one clip, or any of several.</summary>
public sealed class PlaySoundAfterShot : ShotReactor
{
    [Authored] internal SoundSource? _audioSource;
    [Authored] internal SoundClip[] _shotClips = [];

    public override string Name => "PLAY SOUND";

    public override void ReactOnShot(ShotData shotData)
    {
        if (_shotClips.Length > 0)
            _audioSource?.PlayOnce(Chance.Pick(_shotClips));
    }
}
