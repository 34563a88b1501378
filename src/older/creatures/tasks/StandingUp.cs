using Tarnwick.Toolkit.Graphs;

/// <summary>A condition that graphs may name. It never holds. It is in no graph.</summary>
public sealed class StandingUp : GraphCondition<CharacterActiveRagdoll>
{
    protected override bool Check() => false;
}
