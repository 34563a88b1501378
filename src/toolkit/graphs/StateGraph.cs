namespace Tarnwick.Toolkit.Graphs;

/// <summary>
/// A state machine as a node. It begins in the first state added, and ends when a state with no way out ends.
/// A state's body may be any node, a tree or another state machine included.
/// </summary>
public sealed class StateGraph : GraphNode
{
    private readonly List<GraphState> _states = [];
    private readonly List<(GraphCondition Condition, GraphState Next)> _fromAnywhere = [];
    private Outcome _bodyOutcome;

    public GraphState? Current { get; private set; }

    public GraphState Add(string name, GraphNode body)
    {
        _states.Add(new GraphState(name, body));
        return _states[^1];
    }

    /// <summary>A way from every other state, looked at before the state's own.</summary>
    public void FromAnywhere(GraphCondition condition, GraphState next) => _fromAnywhere.Add((condition, next));

    internal override Outcome Update(GraphOwner owner)
    {
        if (Current is null)
            Enter(_states[0], owner);

        // States that end at once are passed in one update, but a circle of them is not run for ever.
        for (int hops = 0; hops <= _states.Count; hops++)
        {
            GraphState state = Current!;
            GraphState? next = FirstOpen(_fromAnywhere, owner, except: state);
            if (next is null && _bodyOutcome == Outcome.Running)
                _bodyOutcome = state.Body.Update(owner);

            next ??= FirstOpen(state.Ways, owner) ?? (_bodyOutcome == Outcome.Running ? null : state.Successor);
            if (next is null)
                return EndIfStuck(state);

            Enter(next, owner);
        }

        return Outcome.Running;
    }

    internal override void Interrupt()
    {
        Leave();
        _fromAnywhere.ForEach(static way => way.Condition.Interrupt());
    }

    private static GraphState? FirstOpen(
        List<(GraphCondition Condition, GraphState Next)> ways, GraphOwner owner, GraphState? except = null)
    {
        foreach ((GraphCondition condition, GraphState next) in ways)
        {
            if (condition.Holds(owner))
                return next == except ? null : next;
        }

        return null;
    }

    private Outcome EndIfStuck(GraphState state)
    {
        if (_bodyOutcome == Outcome.Running || state.Ways.Count > 0 || _fromAnywhere.Count > 0)
            return Outcome.Running;

        Interrupt();
        return _bodyOutcome;
    }

    private void Enter(GraphState state, GraphOwner owner)
    {
        Leave();
        (Current, _bodyOutcome) = (state, Outcome.Running);
        foreach ((GraphCondition condition, _) in state.Ways)
            condition.Enable(owner);
    }

    private void Leave()
    {
        Current?.Body.Interrupt();
        Current?.Ways.ForEach(static way => way.Condition.Interrupt());
        Current = null;
    }
}
