namespace Tarnwick.Toolkit.Graphs;

/// <summary>The vocabulary of behaviour trees. Meant for <c>using static</c>.</summary>
public static class Nodes
{
    /// <summary>One after another; fails as soon as one does.</summary>
    public static GraphNode InOrder(params GraphNode[] steps) => new Series(steps, Outcome.Success, reconsiders: false);

    /// <summary>Tries each in turn until one succeeds.</summary>
    public static GraphNode FirstOf(params GraphNode[] choices) => new Series(choices, Outcome.Failure, reconsiders: false);

    /// <summary>Like <see cref="FirstOf"/>, but an earlier choice that becomes possible interrupts a later one.</summary>
    public static GraphNode ByPriority(params GraphNode[] choices) => new Series(choices, Outcome.Failure, reconsiders: true);

    /// <summary>All at once, until all have succeeded or one fails.</summary>
    public static GraphNode Together(params GraphNode[] branches) => new SideBySide(branches, endsWithFirst: false);

    /// <summary>All at once, until the first ends.</summary>
    public static GraphNode Race(params GraphNode[] branches) => new SideBySide(branches, endsWithFirst: true);

    /// <summary>Fails, interrupting the body, when the condition does not hold.</summary>
    public static GraphNode While(GraphCondition condition, GraphNode body) => new Guarded(condition, body);

    /// <summary>Starts the body again, on the next update, each time it ends.</summary>
    public static GraphNode Forever(GraphNode body) => new Reinterpreted(body, Outcome.Running, Outcome.Running);

    /// <summary>Succeeds however the body ends.</summary>
    public static GraphNode Optional(GraphNode body) => new Reinterpreted(body, Outcome.Success, Outcome.Success);

    public static GraphNode Until(GraphCondition condition) => new Reinterpreted(condition, Outcome.Success, Outcome.Running);

    /// <summary>Succeeds when the body has run that long without ending.</summary>
    public static GraphNode AtMost(float seconds, GraphNode body) => Race(body, Pause(seconds));

    public static GraphNode Pause(float seconds) => Pause(seconds, seconds);

    /// <summary>Waits for a time that is drawn anew at each start.</summary>
    public static GraphNode Pause(float shortest, float longest) => new Pausing(shortest, longest);

    /// <summary>Runs until it is interrupted.</summary>
    public static GraphNode Idle() => Until(Is(() => false));

    public static GraphNode Do(Action action) => Is(() =>
    {
        action();
        return true;
    });

    public static GraphCondition Is(Func<bool> question) => new Asking(question);

    /// <summary>Holds once it has been enabled for that long: a time limit for a state.</summary>
    public static GraphCondition After(float seconds) => new Timer(seconds);

    private sealed class Asking(Func<bool> question) : GraphCondition
    {
        protected override bool Check() => question();
    }

    private sealed class Timer(float seconds) : GraphCondition
    {
        private float _due;

        protected override void WhenEnabled() => _due = Clock.Time + seconds;

        protected override bool Check() => Clock.Time >= _due;
    }

    private sealed class Pausing(float shortest, float longest) : GraphAction
    {
        private float _duration;

        protected override void WhenStarted() => _duration = Chance.Range(shortest, longest);

        protected override void EachUpdate()
        {
            if (Elapsed >= _duration)
                End();
        }
    }
}
