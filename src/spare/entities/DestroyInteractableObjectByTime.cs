namespace Core.Systems.InteractableSystem;

using Tarnwick.Toolkit.Graphs;

/// <summary>A graph action that has its entity destroyed after a delay, and does not wait for that. It is in no graph.</summary>
public sealed class DestroyInteractableObjectByTime : GraphAction<InteractableObject>
{
    public Variable<float> DestroyDelay { get; init; } = 0f;

    public override string Description => $"Destroy {Agent}";

    protected override void WhenStarted()
    {
        Agent.DestroySelf(DestroyDelay.Value);
        End();
    }
}
