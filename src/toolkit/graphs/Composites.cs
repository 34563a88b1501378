namespace Tarnwick.Toolkit.Graphs;

/// <summary>Runs children one after another for as long as they end with <paramref name="goOnAfter"/>.</summary>
internal sealed class Series(GraphNode[] children, Outcome goOnAfter, bool reconsiders) : GraphNode
{
    private int _current;

    internal override Outcome Update(GraphOwner owner)
    {
        for (int i = reconsiders ? 0 : _current; i < children.Length; i++)
        {
            // The branch that gives way stops before the urgent one starts, or its stopping would undo that start.
            if (i < _current && children[i] is Guarded guarded && guarded.IsOpen(owner))
                children[_current].Interrupt();

            Outcome outcome = children[i].Update(owner);
            if (outcome == goOnAfter)
                continue;

            if (i < _current)
                children[_current].Interrupt();
            _current = outcome == Outcome.Running ? i : 0;
            return outcome;
        }

        _current = 0;
        return goOnAfter;
    }

    internal override void Interrupt()
    {
        _current = 0;
        Array.ForEach(children, static child => child.Interrupt());
    }
}

/// <summary>Runs children side by side, until one fails or, as asked, the first or all have succeeded.</summary>
internal sealed class SideBySide(GraphNode[] children, bool endsWithFirst) : GraphNode
{
    private readonly bool[] _hasEnded = new bool[children.Length];

    internal override Outcome Update(GraphOwner owner)
    {
        for (int i = 0; i < children.Length; i++)
        {
            Outcome outcome = _hasEnded[i] ? Outcome.Running : children[i].Update(owner);
            if (outcome == Outcome.Running)
                continue;

            _hasEnded[i] = true;
            if (endsWithFirst || outcome == Outcome.Failure || !_hasEnded.Contains(false))
            {
                Interrupt();
                return outcome;
            }
        }

        return Outcome.Running;
    }

    internal override void Interrupt()
    {
        Array.Clear(_hasEnded);
        Array.ForEach(children, static child => child.Interrupt());
    }
}

/// <summary>Runs its child only while a condition holds.</summary>
internal sealed class Guarded(GraphCondition condition, GraphNode child) : GraphNode
{
    public bool IsOpen(GraphOwner owner) => condition.Holds(owner);

    internal override Outcome Update(GraphOwner owner)
    {
        if (IsOpen(owner))
            return child.Update(owner);

        child.Interrupt();
        return Outcome.Failure;
    }

    internal override void Interrupt()
    {
        child.Interrupt();
        condition.Interrupt();
    }
}

/// <summary>Reports something else when its child succeeds or fails.</summary>
internal sealed class Reinterpreted(GraphNode child, Outcome success, Outcome failure) : GraphNode
{
    internal override Outcome Update(GraphOwner owner) => child.Update(owner) switch
    {
        Outcome.Success => success,
        Outcome.Failure => failure,
        _ => Outcome.Running,
    };

    internal override void Interrupt() => child.Interrupt();
}
