using Tarnwick.Toolkit.Graphs;

/// <summary>Lets a ragdoll character die. It never ends, so that it serves as a graph's last state. It is in no graph.</summary>
public sealed class Dead : GraphAction<CharacterActiveRagdoll>
{
    public override string Description => $"Dead {Agent}";

    protected override void WhenStarted() => Agent.Dead(false);
}
