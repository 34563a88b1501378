using Tarnwick.Toolkit.Graphs;

/// <summary>Despite its name, holds while the character is on its feet. Graphs negate it to ask for a fall.</summary>
public sealed class LostBalance : GraphCondition<RagdollCharacterController>
{
    protected override bool Check() => Agent.IsBalanced;
}
