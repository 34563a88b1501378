using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the character holds a gun.</summary>
public sealed class CharacterHasFirearm : GraphCondition<RagdollCharacterController>
{
    protected override bool Check() => Agent.CurentShootable is not null;
}
