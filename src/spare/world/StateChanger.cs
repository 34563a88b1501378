using Tarnwick.Toolkit.Graphs;

/// <summary>Says which graph owner runs an object's states: the one beside it, unless another is given. It is on no template.</summary>
public sealed class StateChanger : Component
{
    [Authored] internal GraphOwner? _owner;

    public GraphOwner? Owner => _owner ?? Get<GraphOwner>();
}
