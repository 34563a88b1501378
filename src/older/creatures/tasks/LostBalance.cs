using Tarnwick.Toolkit.Graphs;

/// <summary>Despite its name, holds while the character is on its feet. Negate it to ask for a fall. It is in no graph.</summary>
public sealed class LostBalance : GraphCondition<RagdollCharacterController>
{
    protected override bool Check() => Agent.IsBalanced;
}
