using Tarnwick.Engine.Audio;

/// <summary>The click of an empty gun: one clip, or any of several.</summary>
public sealed class PlaySoundAfterShotNoAmmo : ShotNoAmmoReactor
{
    [Authored] internal SoundSource? _audioSource;
    [Authored] internal SoundClip[] _shotClips = [];

    public override string Name => "PLAY SOUND";

    public override void ReactOnShotAttempt()
    {
        if (_shotClips.Length > 0)
            _audioSource?.PlayOnce(Chance.Pick(_shotClips));
    }
}
