using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Removes the agent from the world. It is in no graph.</summary>
public sealed class DestroyInteractableObject : GraphAction<InteractableObject>
{
    public override string Description => $"Destroy {Agent}";

    protected override void WhenStarted()
    {
        Agent.Destroy();
        End();
    }
}
