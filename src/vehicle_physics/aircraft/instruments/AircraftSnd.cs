/*
 * Gives other code a static way to play cockpit sounds through whichever AircraftSnd was enabled
 * last.
 */
namespace Corvane;

using Tarnwick.Engine.Audio;

/// <summary>Plays the sounds of the cockpit. While none is enabled, they are dropped.</summary>
public sealed class AircraftSnd : Component
{
    public SoundSource audioSource = null!;
    public bool mute;
    public float volume = 1f;
    public SoundClip? clickSND;

    static AircraftSnd() => Runtime.OnReset(static () => current = null);

    public static AircraftSnd? current { get; private set; }

    public static void Play(SoundClip? clip, float loudness = 1f) => current?.playClip(clip, loudness);

    public static void PlayClick() => current?.playClick();

    /// <summary>
    /// Mute stops new sounds only. The volume field is not applied here: playClick passes it as the
    /// loudness, while other callers choose their own.
    /// </summary>
    public void playClip(SoundClip? clip, float loudness)
    {
        if (!mute)
            audioSource.PlayOnce(clip, loudness);
    }

    public void playClick() => playClip(clickSND, volume);

    protected override void WhenCreated() => audioSource ??= Require<SoundSource>();

    protected override void WhenEnabled() => current = this;

    protected override void WhenDisabled()
    {
        // A player enabled later keeps its place when this one goes.
        if (current == this)
            current = null;
    }
}
