using Tarnwick.Toolkit.Graphs;

/// <summary>Stops the character and lowers its arms.</summary>
public sealed class Idle : GraphAction<RagdollCharacterController>
{
    protected override void WhenStarted()
    {
        Agent.StopMoving();
        Agent.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
        End();
    }
}
