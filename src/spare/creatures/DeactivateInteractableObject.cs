using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>
/// A step that graphs may name. Capability entities have no such switch, so it succeeds and changes nothing. It is in no graph.
/// </summary>
public sealed class DeactivateInteractableObject : GraphAction<InteractableObject>
{
    public override string Description => $"Deactivate {Agent}";

    protected override void WhenStarted() => End();
}
