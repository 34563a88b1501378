using Tarnwick.Toolkit.Graphs;

/// <summary>Strikes once with the held weapon, if the character is on its feet.</summary>
public sealed class Hit : GraphAction<RagdollCharacterController>
{
    protected override void WhenStarted()
    {
        Agent.Hit();
        End();
    }
}
