namespace Tarnwick.Toolkit.Graphs;

/// <summary>A state of a <see cref="StateGraph"/>, with its ways out.</summary>
public sealed class GraphState
{
    internal GraphState(string name, GraphNode body) => (Name, Body) = (name, body);

    public string Name { get; }

    internal GraphNode Body { get; }

    internal List<(GraphCondition Condition, GraphState Next)> Ways { get; } = [];

    internal GraphState? Successor { get; private set; }

    /// <summary>Leaves for another state as soon as the condition holds, interrupting the body. Earlier ways win.</summary>
    public GraphState When(GraphCondition condition, GraphState next)
    {
        Ways.Add((condition, next));
        return this;
    }

    /// <summary>Goes on to another state once the body has ended. Gives that state, so that a chain reads in order.</summary>
    public GraphState Then(GraphState next) => Successor = next;
}
