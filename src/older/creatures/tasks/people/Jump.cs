using Tarnwick.Toolkit.Graphs;

/// <summary>Jumps once, if the character is on its feet.</summary>
public sealed class Jump : GraphAction<RagdollCharacterController>
{
    protected override void WhenStarted()
    {
        Agent.Jump();
        End();
    }
}
