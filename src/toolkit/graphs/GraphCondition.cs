namespace Tarnwick.Toolkit.Graphs;

/// <summary>
/// A task that answers a question. As a node it succeeds or fails at once. It is enabled before its first check and stays so
/// until the state or branch that holds it is left, so that it can listen for events in between.
/// </summary>
public abstract class GraphCondition : GraphTask
{
    private bool _isEnabled;

    public static GraphCondition operator !(GraphCondition condition) => new Combined([condition], wanted: false, needsAll: true);

    public static GraphCondition operator &(GraphCondition a, GraphCondition b) => new Combined([a, b], wanted: true, needsAll: true);

    public static GraphCondition operator |(GraphCondition a, GraphCondition b) => new Combined([a, b], wanted: true, needsAll: false);

    protected abstract bool Check();

    protected virtual void WhenEnabled() { }

    protected virtual void WhenDisabled() { }

    internal bool Holds(GraphOwner owner)
    {
        Enable(owner);
        return Check();
    }

    internal void Enable(GraphOwner owner)
    {
        if (_isEnabled)
            return;

        Prepare(owner);
        _isEnabled = true;
        WhenEnabled();
    }

    internal override Outcome Update(GraphOwner owner) => Holds(owner) ? Outcome.Success : Outcome.Failure;

    internal override void Interrupt()
    {
        if (!_isEnabled)
            return;

        _isEnabled = false;
        WhenDisabled();
    }

    private sealed class Combined(GraphCondition[] parts, bool wanted, bool needsAll) : GraphCondition
    {
        protected override void WhenEnabled() => Array.ForEach(parts, part => part.Enable(Owner));

        protected override void WhenDisabled() => Array.ForEach(parts, part => part.Interrupt());

        protected override bool Check()
        {
            foreach (GraphCondition part in parts)
            {
                if ((part.Holds(Owner) == wanted) != needsAll)
                    return !needsAll;
            }

            return needsAll;
        }
    }
}

/// <summary>A condition on an agent: the one it is given, or else the nearest component of that type on the graph's owner.</summary>
public abstract class GraphCondition<TAgent> : GraphCondition where TAgent : class
{
    public TAgent Agent { get => field ??= FindAgent<TAgent>(); init; }
}
