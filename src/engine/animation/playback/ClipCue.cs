namespace Tarnwick.Engine.Animation;

/// <summary>A clip ready to be played by a <see cref="ClipPlayer"/>, with its owner's fade, speed and callbacks.</summary>
public sealed class ClipCue
{
    public const float DefaultFadeSeconds = 0.12f;

    private readonly List<(int Id, float Progress, Action Callback)> _moments = [];
    private int _lastId;

    /// <summary>Raised once when the clip has played through. It then holds its last pose, or loops, until told otherwise.</summary>
    public event Action? Ended;

    /// <summary>Raised when the clip is replaced or stopped before its end; its remaining callbacks never run.</summary>
    public event Action? Interrupted;

    public MotionClip? Clip { get; set; }

    /// <summary>Played in its place on a masked layer, as a pose that begins at the hips has to be changed for other hips.</summary>
    public MotionClip? MaskedClip { get; set; }

    public float FadeSeconds { get; set; } = DefaultFadeSeconds;

    public float Speed { get; set; } = 1f;

    /// <summary>Calls back whenever a play of this cue passes a progress from 0 to 1. Returns an id to remove it by.</summary>
    public int AddCallback(float progress, Action callback)
    {
        int later = _moments.FindIndex(moment => moment.Progress > progress);
        _moments.Insert(later < 0 ? _moments.Count : later, (++_lastId, progress, callback));
        return _lastId;
    }

    public void RemoveCallback(int id) => _moments.RemoveAll(moment => moment.Id == id);

    internal void RaisePassed(Playback playback, ClipRun run)
    {
        // Any callback may stop this play or start another.
        for (int i = 0; i < _moments.Count && run.IsPlaying; i++)
        {
            if (playback.Passed(_moments[i].Progress, Clip is { Loops: true }))
                _moments[i].Callback();
        }
    }

    internal void RaiseEnded() => Ended?.Invoke();

    internal void RaiseInterrupted() => Interrupted?.Invoke();
}
