namespace Game.ExplosionSystem;

using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Sets off the agent's charge, if it has one. It is in no graph.</summary>
public sealed class ExplodeAction : GraphAction<InteractableObject>
{
    public override string Description => $"Explode {Agent}";

    protected override void WhenStarted()
    {
        Agent.GetInteractive<IExplodeable>()?.Explode();
        End();
    }
}
