namespace Tarnwick.Toolkit.Graphs;

/// <summary>A task that does something. It runs until it calls <see cref="End"/> or the graph interrupts it.</summary>
public abstract class GraphAction : GraphTask
{
    private Outcome? _unreported;
    private float _startTime;

    public bool IsRunning { get; private set; }

    /// <summary>Game seconds since the task started.</summary>
    protected float Elapsed => Clock.Time - _startTime;

    protected virtual void WhenStarted() { }

    /// <summary>Each frame while running, the frame of the start included.</summary>
    protected virtual void EachUpdate() { }

    /// <summary>Whether it ended by itself or was interrupted.</summary>
    protected virtual void WhenStopped() { }

    /// <summary>Ends the task and stops it at once. May be called from its own start, or from an event between updates.</summary>
    protected void End(bool success = true)
    {
        if (!IsRunning)
            return;

        Interrupt();
        _unreported = success ? Outcome.Success : Outcome.Failure;
    }

    internal override Outcome Update(GraphOwner owner)
    {
        if (_unreported is null && !IsRunning && owner.IsPlaying)
        {
            Prepare(owner);
            (IsRunning, _startTime) = (true, Clock.Time);
            WhenStarted();
        }

        if (IsRunning && owner.IsPlaying)
            EachUpdate();

        Outcome outcome = _unreported ?? Outcome.Running;
        _unreported = null;
        return outcome;
    }

    internal override void Interrupt()
    {
        _unreported = null;
        if (!IsRunning)
            return;

        IsRunning = false;
        WhenStopped();
    }
}

/// <summary>An action on an agent: the one it is given, or else the nearest component of that type on the graph's owner.</summary>
public abstract class GraphAction<TAgent> : GraphAction where TAgent : class
{
    public TAgent Agent { get => field ??= FindAgent<TAgent>(); init; }
}
