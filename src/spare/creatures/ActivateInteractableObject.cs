using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>
/// A step that graphs may name. Capability entities have no such switch, so it succeeds and changes nothing. It is in no graph.
/// </summary>
public sealed class ActivateInteractableObject : GraphAction<InteractableObject>
{
    public override string Description => $"Activate {Agent}";

    protected override void WhenStarted() => End();
}
