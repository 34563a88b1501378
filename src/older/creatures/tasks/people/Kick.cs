using Tarnwick.Toolkit.Graphs;

/// <summary>Kicks once, if the character is on its feet.</summary>
public sealed class Kick : GraphAction<RagdollCharacterController>
{
    protected override void WhenStarted()
    {
        Agent.Kick();
        End();
    }
}
