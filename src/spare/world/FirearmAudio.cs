using Tarnwick.Engine.Audio;

/// <summary>Plays a shot each time a gun's model is shoved. It is on no template.</summary>
public sealed class FirearmAudio : Component
{
    [Authored] internal PhysicalAnimator _physicalAnimator = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _audioClip;

    protected override void WhenEnabled() => _physicalAnimator.Pushed.Invoked += Play;

    protected override void WhenDisabled() => _physicalAnimator.Pushed.Invoked -= Play;

    private void Play() => _audioSource.PlayOnce(_audioClip);
}
