namespace Game.InteractiveSystem;

using Tarnwick.Engine.Audio;

/// <summary>Makes a sound when its object is picked up, and another when it is let go.</summary>
public sealed class GrabbableAudioPlayer : GrabbableReactor
{
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip _grabAudioClip = null!;
    [Authored] internal SoundClip _ungrabAudioClip = null!;

    public override string Name => "PLAY GRAB AUDIO";

    public override void ReactOnGrab(GrabData grabData) => Play(_grabAudioClip);

    public override void ReactOnUngrab(GrabData grabData) => Play(_ungrabAudioClip);

    /// <summary>A thing is also let go when it is destroyed in the hand, and then makes no sound.</summary>
    private void Play(SoundClip clip)
    {
        if (_audioSource.IsRunning)
            _audioSource.PlayOnce(clip);
    }
}
