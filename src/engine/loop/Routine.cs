/*
 * Drives an iterator of waits from one wait to the next. Start runs the steps at once, inside the
 * caller's own call. At a wait that is still pending, Advance hands itself to that wait's
 * schedule, which calls it again later. The stack holds outer steps beneath nested ones, and only
 * the top one moves. A routine ends when the stack runs empty, on Stop, on an exception, or
 * through its owner.
 */
namespace Tarnwick.Engine;

/// <summary>A method that runs a little at a time, yielding a <see cref="Wait"/> in between.</summary>
[NotCopied]
public sealed class Routine
{
    private readonly Stack<IEnumerator<Wait>> _nested = new(1);
    private readonly Component? _owner;
    private readonly int _ownerGeneration;
    private readonly Action _advance;
    private bool _hasEnded;

    private Routine(IEnumerator<Wait> steps, Component? owner)
    {
        _nested.Push(steps);
        _owner = owner;
        // When the owner's generation moves on from this number, IsRunning turns false without a
        // call to Stop.
        _ownerGeneration = owner?.RoutineGeneration ?? 0;
        _advance = Advance;
    }

    public bool IsRunning => !_hasEnded && (_owner is null || (!_owner.IsGone && _owner.RoutineGeneration == _ownerGeneration));

    /// <summary>Starts a routine that belongs to no object. Gives no handle when it ends before its first wait.</summary>
    public static Routine? Start(IEnumerator<Wait> steps) => Start(steps, null);

    public void Stop() => _hasEnded = true;

    internal static Routine? Start(IEnumerator<Wait> steps, Component? owner)
    {
        var routine = new Routine(steps, owner);
        routine.Advance();
        return routine.IsRunning ? routine : null;
    }

    private void Advance()
    {
        try
        {
            if (RunToNextWait() is { } wait)
                wait.Schedule.Add(wait, _advance, this);
            else
                Stop();
        }
        catch (Exception exception)
        {
            Stop();
            Log.Exception(exception, _owner is null ? "A routine failed" : $"A routine of {_owner} failed");
        }
    }

    private Wait? RunToNextWait()
    {
        // Checked anew after each step, since the step itself may have stopped the routine or
        // ended its owner.
        while (IsRunning && _nested.TryPeek(out IEnumerator<Wait>? steps))
        {
            if (!steps.MoveNext())
                _nested.Pop();
            else if (steps.Current.NestedSteps is { } inner)
                _nested.Push(inner);
            else if (!steps.Current.IsOverAtOnce)
                return steps.Current;
        }

        return null;
    }
}
