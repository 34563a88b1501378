using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the character holds something to strike with.</summary>
public sealed class CharacterHasMeleeWeapon : GraphCondition<RagdollCharacterController>
{
    protected override bool Check() => Agent.CurentHittable is not null;
}
