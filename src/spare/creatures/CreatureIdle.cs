using Tarnwick.Toolkit.Graphs;

/// <summary>Ends at once: the body of a state that only branches. It is in no graph.</summary>
public sealed class CreatureIdle : GraphAction
{
    protected override void WhenStarted() => End();
}
