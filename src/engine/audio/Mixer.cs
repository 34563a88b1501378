namespace Tarnwick.Engine.Audio;

using System.Runtime.InteropServices;

/// <summary>Sums everything that plays into one stereo signal, for a device or a file to take with <see cref="Render"/>.</summary>
public static class Mixer
{
    public const int SampleRate = 44100;

    private const int MostOneShots = 64;
    private const float Ceiling = 0.95f;

    // The share of the way back to full volume that the limiter goes each sample: about a quarter of a second in all.
    private const float LimiterRelease = 0.0001f;

    private static readonly Lock Gate = new();
    private static readonly List<Playback> Playbacks = [];
    private static readonly Stack<Playback> Spare = [];
    private static float _limiterGain = 1;

    static Mixer()
    {
        FrameLoop.On(FramePhase.Presentation, Advance);
        Runtime.OnReset(Reset);
    }

    public static float Volume { get; set; } = 1;

    /// <summary>Multiplies the pitch of every sound, for slow motion.</summary>
    public static float Pitch { get; set; } = 1;

    /// <summary>Set by whoever calls <see cref="Render"/>. While it is off, sounds only keep time and no samples are made.</summary>
    public static bool IsOpen { get; set; }

    /// <summary>Fills a buffer with the next samples, left and right in turn. It may be called on any thread.</summary>
    public static void Render(Span<float> buffer)
    {
        Span<Vector2> frames = MemoryMarshal.Cast<float, Vector2>(buffer);
        frames.Clear();
        lock (Gate)
        {
            foreach (Playback playback in Playbacks)
                playback.AddTo(frames);

            Limit(frames);
        }
    }

    internal static void Start(SoundSource source, SoundClip clip, float volume, bool isMain)
    {
        float[] samples = IsOpen ? clip.Samples : [];
        Playback playback = Spare.Count > 0 ? Spare.Pop() : new Playback();
        playback.Begin(source, clip, samples, volume, isMain);
        if (!isMain)
            MakeRoomForOneShot();

        lock (Gate)
            Playbacks.Add(playback);
    }

    internal static void Stop(SoundSource source)
    {
        foreach (Playback playback in Playbacks)
        {
            if (playback.Source == source)
                playback.Stop();
        }
    }

    internal static bool IsPlaying(SoundSource source)
    {
        foreach (Playback playback in Playbacks)
        {
            if (playback.Source == source && !playback.IsOver && !playback.IsPaused)
                return true;
        }

        return false;
    }

    internal static Playback? MainPlaybackOf(SoundSource source)
    {
        foreach (Playback playback in Playbacks)
        {
            if (playback.Source == source && playback.IsMain && !playback.IsOver)
                return playback;
        }

        return null;
    }

    private static void MakeRoomForOneShot()
    {
        int count = 0;
        for (int i = Playbacks.Count - 1; i >= 0; i--)
        {
            if (!Playbacks[i].IsMain && !Playbacks[i].IsOver && ++count >= MostOneShots)
                Playbacks[i].Stop();
        }
    }

    private static void Advance()
    {
        lock (Gate)
        {
            for (int i = Playbacks.Count - 1; i >= 0; i--)
            {
                Playback playback = Playbacks[i];
                playback.Advance(Clock.RealDeltaTime);
                if (playback.IsOver && (playback.IsDrained || !IsOpen))
                {
                    Playbacks.RemoveAt(i);
                    playback.LetGo();
                    Spare.Push(playback);
                }
            }
        }
    }

    // Turns everything down at once when the sum would clip, and slowly up again.
    private static void Limit(Span<Vector2> frames)
    {
        float volume = Maths.Clamp01(Volume);
        foreach (ref Vector2 frame in frames)
        {
            float peak = MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)) * volume;
            _limiterGain += (1 - _limiterGain) * LimiterRelease;
            if (peak * _limiterGain > Ceiling)
                _limiterGain = Ceiling / peak;

            frame *= volume * _limiterGain;
        }
    }

    private static void Reset()
    {
        lock (Gate)
        {
            Playbacks.Clear();
            Spare.Clear();
            (Volume, Pitch, _limiterGain) = (1, 1, 1);
        }
    }
}
