/*
 * Listens to the arms' clip events from creation on, and plays the whoosh clip once for each event
 * named by WhooshEvent; events with other names make no sound here.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;

/// <summary>The sound of the first-person arms as they swing.</summary>
public sealed class FPPActionsAudio : Component
{
    private const string WhooshEvent = "ID_WHOOSH";

    [Authored] internal IAnimatorEventsProvider _animatorEventsProvider = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _whooshAudioClip;

    protected override void WhenCreated() => _animatorEventsProvider.AnimatorEvent += Hear;

    private void Hear(ClipEvent clipEvent)
    {
        if (clipEvent.Name == WhooshEvent)
            _audioSource.PlayOnce(_whooshAudioClip);
    }
}
