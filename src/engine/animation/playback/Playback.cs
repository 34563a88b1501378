/*
 * Moves a motion through time and hands its clips to the mixer. Begin resets the instance for a
 * new run, and each Advance gathers the clips and their shares afresh, then moves two clocks:
 * seconds for clips that keep their own pace, and Progress, counted in cycles, which the other
 * clips share. AddTo and CollectEvents read what the last Advance left, so after Begin alone they
 * add nothing.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>One run through a motion. Reused: <see cref="Serial"/> tells its runs apart.</summary>
internal sealed class Playback
{
    private readonly List<WeightedClip> _clips = new(8);
    private Motion? _motion;
    private float _seconds;
    private float _previousSeconds;
    private float _previousProgress;
    private float _cyclesPerSecond;

    public int Serial { get; private set; }

    public float Weight { get; set; }

    public float Speed { get; set; }

    public float Progress { get; private set; }

    public void Begin(Motion? motion, float progress)
    {
        Serial++;
        _motion = motion;
        _clips.Clear();
        // Only a lone clip has a length to convert by: progress 0.5 of a 2 second clip starts at 1
        // second.
        _seconds = _previousSeconds = motion is MotionClip clip ? progress * clip.Seconds : 0f;
        Progress = _previousProgress = progress;
        Weight = 0f;
        Speed = 1f;
    }

    /// <summary>Whether the moment was passed between two progresses. The start counts, the end is left to the next frame.</summary>
    public static bool Passes(float from, float to, float moment, bool loops) =>
        (loops ? moment + MathF.Ceiling(from - moment) : moment) is var next && next >= from && next < to;

    public bool Passed(float moment, bool loops) => Passes(_previousProgress, Progress, moment, loops);

    public void Advance(RigAnimator animator, float seconds)
    {
        _clips.Clear();
        _motion?.Gather(animator, 1f, _clips);
        _cyclesPerSecond = CyclesPerSecond();
        (_previousSeconds, _previousProgress) = (_seconds, Progress);
        _seconds += seconds * Speed;
        // Progress is not wrapped, so it runs on past 1; ClipLayer relies on that to notice the
        // end.
        Progress += seconds * Speed * _cyclesPerSecond;
    }

    public void AddTo(PoseMixer mixer, float weight)
    {
        foreach ((MotionClip clip, float share) in _clips)
        {
            float progress = clip.KeepsOwnPace ? _seconds / clip.Seconds : Progress;

            // A clip hurried to keep step with the others covers its ground faster too, or its feet would slide.
            float pace = clip.KeepsOwnPace ? Speed : Speed * _cyclesPerSecond * clip.Seconds;
            // A clip that does not loop gets no pace beyond its end, so the root stops moving
            // while the pose is held.
            mixer.Add(clip, clip.Wrap(progress), weight * share, clip.Loops || progress <= 1f ? pace : 0f);
        }
    }

    public void CollectEvents(float weight, List<ClipEvent> events)
    {
        foreach ((MotionClip clip, float share) in _clips)
        {
            (float from, float to) =
                clip.KeepsOwnPace ? (_previousSeconds / clip.Seconds, _seconds / clip.Seconds) : (_previousProgress, Progress);
            foreach (ClipEvent moment in clip.Events)
            {
                if (Passes(from, to, moment.Progress, clip.Loops))
                    events.Add(moment with { Weight = weight * share });
            }
        }
    }

    /// <summary>
    /// The shared clips all take their average length per cycle. Equal shares of a 1 and a 2 second
    /// clip give 1 / 1.5, about 0.67 cycles a second.
    /// </summary>
    private float CyclesPerSecond()
    {
        float weights = 0f, seconds = 0f;
        foreach ((MotionClip clip, float share) in _clips)
        {
            if (clip.KeepsOwnPace)
                continue;

            weights += share;
            seconds += share * clip.Seconds;
        }

        if (seconds > 0f)
            return weights / seconds;

        // With no shared clip the first one sets the rate; with no clips Progress still rises, by
        // 1 a second.
        return _clips.Count > 0 ? 1f / _clips[0].Clip.Seconds : 1f;
    }
}
