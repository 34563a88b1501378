namespace Tarnwick.Engine.Audio;

/// <summary>Plays its <see cref="Clip"/>, and any number of one-shots over it, from where its object is.</summary>
[RunOrder(RunOrderAttribute.Engine)]
public sealed class SoundSource : Component
{
    // Sounds are not panned all the way, as one ear alone is unpleasant on headphones.
    private const float WidestPan = 0.8f;

    public SoundClip? Clip { get; set; }

    public bool Loops { get; set; }

    public bool PlaysWhenEnabled { get; set; }

    public bool IsMuted { get; set; }

    /// <summary>From 0 to 1. Like the pitch, it also changes what is already playing.</summary>
    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    /// <summary>1 for a sound in the world, 0 for one that is equally loud everywhere, such as a button's.</summary>
    public float Spatial { get; set; } = 1;

    /// <summary>The sound is at full volume up to here, then halves with each doubling of the distance.</summary>
    public float NearDistance { get; set; } = 5;

    /// <summary>The sound has faded to nothing here.</summary>
    public float FarDistance { get; set; } = 150;

    /// <summary>Whether the clip or a one-shot is sounding. It follows the real clock, so it holds without an audio device.</summary>
    public bool IsPlaying => Mixer.IsPlaying(this);

    /// <summary>Seconds into <see cref="Clip"/>.</summary>
    public float Time => Mixer.MainPlaybackOf(this)?.Elapsed ?? 0;

    /// <summary>Starts <see cref="Clip"/> from its beginning, or from where it was paused.</summary>
    public void Play()
    {
        Playback? current = Mixer.MainPlaybackOf(this);
        if (current is { IsPaused: true } && current.Clip == Clip)
        {
            current.IsPaused = false;
            return;
        }

        current?.Stop();
        if (Clip != null && CanCarryOut(IsRunning))
            Mixer.Start(this, Clip, 1, isMain: true);
    }

    /// <summary>Plays a clip once, over whatever else is playing.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1)
    {
        if (clip != null && CanCarryOut(IsRunning))
            Mixer.Start(this, clip, volume, isMain: false);
    }

    public void Pause() => Mixer.MainPlaybackOf(this)?.IsPaused = true;

    /// <summary>Ends the clip and all one-shots.</summary>
    public void Stop() => Mixer.Stop(this);

    /// <summary>How loud the source is in the left (X) and right (Y) ear.</summary>
    internal Vector2 GainAt(SoundListener? listener)
    {
        float volume = IsMuted ? 0 : Maths.Clamp01(Volume);
        if (listener == null || Spatial <= 0)
            return new Vector2(volume);

        Vector3 offset = Transform.Position - listener.Transform.Position;
        float distance = offset.Length();
        float reach = MathF.Max(MathF.Max(distance, NearDistance), 0.01f);
        float falloff = NearDistance / reach * (1 - Maths.InverseLerp(FarDistance * 0.6f, FarDistance, distance));
        float pan = Vector3.Dot(offset, listener.Transform.Right) / reach * WidestPan;
        Vector2 placed = new Vector2(MathF.Sqrt(1 - pan), MathF.Sqrt(1 + pan)) * falloff;
        return Maths.Lerp(Vector2.One, placed, Spatial) * volume;
    }

    protected override void WhenEnabled()
    {
        if (PlaysWhenEnabled)
            Play();
    }

    protected override void WhenDisabled() => Stop();
}
