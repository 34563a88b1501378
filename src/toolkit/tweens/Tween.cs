namespace Tarnwick.Toolkit.Tweens;

public enum LoopKind { Restart, BackAndForth }

/// <summary>A change spread over time. It runs from the moment it is made, and dies with its target.</summary>
[NotCopied]
public abstract partial class Tween
{
    public const int Forever = -1;

    private Func<float, float>? _curve;
    private Action? _completed;
    private Action? _updated;
    private float _delay;
    private int _loops = 1;
    private LoopKind _loopKind;
    private float _elapsed;
    private int _loopsDone;
    private bool _hasEnded;

    private protected Tween(float duration, Ease ease)
    {
        Duration = MathF.Max(duration, 0f);
        Ease = ease;
        TweenRunner.Add(this);
    }

    /// <summary>Of one loop, without the delay.</summary>
    public float Duration { get; private protected set; }

    public bool IsRunning => !_hasEnded && (Target is null || Target.IsAlive());

    public bool IsPaused { get; set; }

    internal object? Target { get; private set; }

    internal TweenClock Timing { get; private set; }

    /// <summary>A tween in a sequence is moved by the sequence alone.</summary>
    internal bool IsInSequence { get; set; }

    internal float TotalDuration => _loops == Forever ? float.PositiveInfinity : _delay + Duration * _loops;

    private Ease Ease { get; set; }

    public Tween Eased(Ease ease) => With(() => Ease = ease);

    public Tween Eased(Curve curve) => With(() => _curve = curve.Evaluate);

    public Tween Delayed(float seconds) => With(() => _delay = seconds);

    public Tween Looped(int count = Forever, LoopKind kind = LoopKind.Restart) => With(() => (_loops, _loopKind) = (count, kind));

    /// <summary>Goes on at full speed during pause and slow motion.</summary>
    public Tween InRealTime() => With(() => Timing = TweenClock.RealTime);

    public Tween OnPhysicsSteps() => With(() => Timing = TweenClock.PhysicsSteps);

    /// <summary>Runs late in the frame, so that it shows on top of animation.</summary>
    public Tween AfterAnimation() => With(() => Timing = TweenClock.AfterAnimation);

    /// <summary>Names what the tween changes: it can be killed or completed by that target, and dies with it.</summary>
    public Tween Of(object target) => With(() => Target = target);

    /// <summary>Called when the tween reaches its end; not when it is killed.</summary>
    public Tween Then(Action completed) => With(() => _completed += completed);

    public Tween EachUpdate(Action updated) => With(() => _updated += updated);

    /// <summary>Stops where it is.</summary>
    public void Kill() => _hasEnded = true;

    /// <summary>Jumps to the end. An endless tween has none, and goes on.</summary>
    public void Complete(bool withCallbacks = true)
    {
        if (!IsRunning || _loops == Forever)
            return;

        if (!withCallbacks)
            _completed = null;
        Seek(TotalDuration);
    }

    /// <summary>An await ends when the tween does, however it ends.</summary>
    public Wait.Awaiter GetAwaiter() => Wait.While(() => IsRunning).GetAwaiter();

    internal void Advance(float seconds)
    {
        if (IsRunning && !IsPaused)
            Seek(_elapsed + seconds);
    }

    internal void Seek(float time)
    {
        _elapsed = time;
        if (!IsRunning || time < _delay)
            return;

        bool isOver = time >= TotalDuration;
        float laps = Duration > 0f ? (time - _delay) / Duration : 1f;
        for (int loop = isOver ? _loops - 1 : (int)laps; _loopsDone < loop && IsRunning; _loopsDone++)
        {
            ShowLoop(1f);
            if (_loopKind == LoopKind.Restart)
                BeginLoop();
        }

        ShowLoop(isOver ? 1f : laps - _loopsDone);
        _updated?.Invoke();
        if (isOver && IsRunning)
        {
            _hasEnded = true;
            _completed?.Invoke();
        }
    }

    /// <summary>Readies a tween in a looping sequence to play again.</summary>
    internal void Rewind()
    {
        (_elapsed, _loopsDone, _hasEnded) = (0f, 0, false);
        BeginLoop();
    }

    private protected virtual void BeginLoop()
    {
    }

    /// <param name="progress">Eased: 0 at the start and 1 at the end, possibly beyond them in between.</param>
    private protected abstract void Show(float progress);

    private void ShowLoop(float fraction)
    {
        if (_loopKind == LoopKind.BackAndForth && _loopsDone % 2 == 1)
            fraction = 1f - fraction;
        Show(_curve?.Invoke(fraction) ?? Ease.Apply(fraction));
    }

    private Tween With(Action change)
    {
        change();
        return this;
    }
}
