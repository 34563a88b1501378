using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the character is on its feet.</summary>
public sealed class RagdollBalanced : GraphCondition<RagdollCharacterController>
{
    protected override bool Check() => Agent.IsBalanced;
}
