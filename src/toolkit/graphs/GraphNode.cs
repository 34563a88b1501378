namespace Tarnwick.Toolkit.Graphs;

public enum Outcome { Running, Success, Failure }

/// <summary>A step of a behaviour: a task, or a way of combining other nodes. After it has ended, an update begins it anew.</summary>
public abstract class GraphNode
{
    private protected GraphNode()
    {
    }

    internal abstract Outcome Update(GraphOwner owner);

    /// <summary>Stops whatever is running under this node. Harmless when nothing is.</summary>
    internal abstract void Interrupt();
}
