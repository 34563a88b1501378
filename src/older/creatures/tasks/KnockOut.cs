using Tarnwick.Toolkit.Graphs;

/// <summary>A step that graphs may name. It succeeds and changes nothing. It is in no graph.</summary>
public sealed class KnockOut : GraphAction<CharacterActiveRagdoll>
{
    public override string Description => $"Explode {Agent}";

    protected override void WhenStarted() => End();
}
