using Tarnwick.Toolkit.Graphs;

/// <summary>Punches once, if the character is on its feet.</summary>
public sealed class Punch : GraphAction<RagdollCharacterController>
{
    protected override void WhenStarted()
    {
        Agent.Punch();
        End();
    }
}
