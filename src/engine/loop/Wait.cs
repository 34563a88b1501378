namespace Tarnwick.Engine;

using System.Runtime.CompilerServices;

/// <summary>
/// Something to wait for on the frame loop. A routine yields it; an async method awaits it.
/// An awaited wait belongs to no object: look whether yours is still alive afterwards.
/// </summary>
public readonly struct Wait
{
    private readonly Kind _kind;
    private readonly double _due;
    private readonly object? _subject;

    private Wait(Kind kind, double due = 0, object? subject = null) => (_kind, _due, _subject) = (kind, due, subject);

    private enum Kind { Frame, Seconds, RealSeconds, PhysicsStep, EndOfFrame, Until, While, Routine, Task, Steps }

    public static Wait NextFrame => default;

    /// <summary>Until the next physics step has been simulated and its contacts delivered.</summary>
    public static Wait PhysicsStep => new(Kind.PhysicsStep);

    /// <summary>Until the frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    internal CancellationToken Cancellation { get; private init; }

    internal IEnumerator<Wait>? NestedSteps => _kind == Kind.Steps ? (IEnumerator<Wait>)_subject! : null;

    /// <summary>Conditions that hold already cost no frame.</summary>
    internal bool IsOverAtOnce => _kind is Kind.Until or Kind.While or Kind.Routine or Kind.Task && IsOver;

    internal bool IsOver => Cancellation.IsCancellationRequested || _kind switch
    {
        Kind.Frame => Clock.Frame >= _due,
        Kind.Seconds => Clock.PreciseTime >= _due,
        Kind.RealSeconds => Clock.PreciseRealTime >= _due,
        Kind.Until => ((Func<bool>)_subject!)(),
        Kind.While => !((Func<bool>)_subject!)(),
        Kind.Routine => _subject is not Routine { IsRunning: true },
        Kind.Task => ((Task)_subject!).IsCompleted,
        _ => true,
    };

    internal WaitSchedule Schedule => _kind switch
    {
        Kind.PhysicsStep => WaitSchedule.AfterStep,
        Kind.EndOfFrame => WaitSchedule.AtEndOfFrame,
        _ => WaitSchedule.AfterFrameHooks,
    };

    public static Wait Frames(int count) => new(Kind.Frame, Clock.Frame + count);

    /// <summary>Game seconds, counted from this call.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, Clock.PreciseTime + Shortened(seconds));

    /// <summary>Seconds that pause and slow motion do not stretch, counted from this call.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, Clock.PreciseRealTime + Shortened(seconds));

    public static Wait Until(Func<bool> condition) => new(Kind.Until, subject: condition);

    public static Wait While(Func<bool> condition) => new(Kind.While, subject: condition);

    public static Wait For(Routine? routine) => new(Kind.Routine, subject: routine);

    public static Wait For(Task task) => new(Kind.Task, subject: task);

    /// <summary>Runs other steps as part of this routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, subject: steps);

    /// <summary>Makes an await of this wait throw <see cref="OperationCanceledException"/> once the token is cancelled.</summary>
    public Wait OrCancel(CancellationToken token) => this with { Cancellation = token };

    public Awaiter GetAwaiter() => new(NestedSteps is { } steps ? For(Routine.Start(steps)).OrCancel(Cancellation) : this);

    // So that rounding does not stretch 0.1 s from six frames to seven.
    private static double Shortened(float seconds) => seconds * (1 - 1e-5);

    public readonly struct Awaiter(Wait wait) : INotifyCompletion
    {
        public bool IsCompleted => wait.IsOverAtOnce;

        public void OnCompleted(Action continuation) => wait.Schedule.Add(wait, continuation, null);

        public void GetResult() => wait.Cancellation.ThrowIfCancellationRequested();
    }
}
