namespace Tarnwick.Toolkit.Graphs;

/// <summary>A behaviour as content: a function that builds its nodes afresh for each owner.</summary>
public sealed class Graph(Func<GraphOwner, GraphNode> build) : Asset
{
    /// <summary>Whether the root starts again once it has ended.</summary>
    public bool Repeats { get; init; } = true;

    internal GraphNode BuildFor(GraphOwner owner) => build(owner);
}
