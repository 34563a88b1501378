/*
 * Plays random clips on a source from a routine, once or in a loop. Play starts that routine
 * afresh, while TryStop and disabling the component end it without making any call on the source.
 */
using Tarnwick.Engine.Audio;

/// <summary>Plays one of its clips, and then perhaps another after a pause, and so on.</summary>
public sealed class PlayRandomAudioClipWithRandomDelay : Component
{
    private Routine? _playing;

    public bool PlayOnEnableIsEnabled { get; set; }

    public bool LoopIsEnabled { get; set; }

    public bool DelayIsEnabled { get; set; }

    /// <summary>Whether the pause begins only when the clip has ended.</summary>
    public bool DelayClipDurationIsEnabled { get; set; } = true;

    public SoundSource Source { get; set; } = null!;

    public List<SoundClip> Clips { get; set; } = [];

    public float DelayMin { get; set; } = 1f;

    public float DelayMax { get; set; } = 2f;

    public void Play()
    {
        TryStop();
        _playing = StartRoutine(Playing());
    }

    public void TryStop()
    {
        _playing?.Stop();
        _playing = null;
    }

    protected override void WhenEnabled()
    {
        if (PlayOnEnableIsEnabled)
            Play();
    }

    protected override void WhenDisabled() => TryStop();

    private IEnumerator<Wait> Playing()
    {
        do
        {
            float delay = Chance.Range(DelayMin, DelayMax);
            if (Clips.Count > 0)
            {
                Source.Clip = Clips.Random();
                Source.Play();
                // With a roll of 1.5 and a clip of 4 seconds the wait is 5.5 seconds. Without the
                // clip's length it is 1.5, counted from the clip's start.
                delay += DelayClipDurationIsEnabled ? Source.Clip.Length : 0f;
            }

            // Waits in every round, even when there are no clips or no delay, because a loop that
            // never yielded would hang the game.
            yield return DelayIsEnabled ? Wait.Seconds(delay) : Wait.NextFrame;
        }
        while (LoopIsEnabled);
    }
}
