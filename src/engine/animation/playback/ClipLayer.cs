namespace Tarnwick.Engine.Animation;

/// <summary>One layer of a <see cref="ClipPlayer"/>. It plays one cue at a time.</summary>
public sealed class ClipLayer
{
    private ClipCue? _cue;
    private bool _hasEnded;

    public BoneMask? Mask { get; set; }

    public float Weight { get; set; } = 1f;

    /// <summary>Shown while no cue plays, so that a pose such as carrying is switched by the weight alone.</summary>
    public MotionClip? RestingClip { get; set; }

    public bool IsPlaying => Current is not null;

    internal PlaybackStack Stack { get; } = new();

    internal Playback? Current { get; private set; }

    /// <summary>Fades the cue in from its start, and gives the layer full weight. A cue without a clip plays nothing.</summary>
    public ClipRun Play(ClipCue cue)
    {
        if (cue.Clip is null)
            return default;

        ClipCue? interrupted = Release();
        (_cue, _hasEnded, Weight) = (cue, false, 1f);
        Current = Stack.Start(Mask is null ? cue.Clip : cue.MaskedClip ?? cue.Clip, cue.FadeSeconds, progress: 0f);
        Current.Speed = cue.Speed;
        var run = new ClipRun(this, Current);
        interrupted?.RaiseInterrupted();
        return run;
    }

    /// <summary>Lets what is below show again.</summary>
    public void Stop(float fadeSeconds = ClipPlayer.ReturnSeconds)
    {
        if (Current is null && fadeSeconds > 0f)
            return;

        ClipCue? interrupted = Release();
        Stack.Start(RestingClip, fadeSeconds, progress: 0f);
        interrupted?.RaiseInterrupted();
    }

    internal void Advance(RigAnimator animator, float seconds)
    {
        if (Stack.IsEmpty && RestingClip is not null)
            Stack.Start(RestingClip, fadeSeconds: 0f, progress: 0f);

        Stack.Advance(animator, seconds);
    }

    internal void RaiseCallbacks()
    {
        if (Current is not { } playback || _cue is not { } cue)
            return;

        var run = new ClipRun(this, playback);
        cue.RaisePassed(playback, run);
        if (run.IsPlaying && !_hasEnded && playback.Progress > 1f)
        {
            _hasEnded = true;
            cue.RaiseEnded();
        }
    }

    /// <summary>Forgets the playing cue, and returns it if it was cut short.</summary>
    private ClipCue? Release()
    {
        ClipCue? interrupted = _hasEnded ? null : _cue;
        (_cue, Current) = (null, null);
        return interrupted;
    }
}
