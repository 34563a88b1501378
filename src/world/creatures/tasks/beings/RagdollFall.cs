namespace CodeBase.Gameplay.Entities.Creature.Conditions;

using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the creature is down.</summary>
public sealed class RagdollFall : GraphCondition<Creature>
{
    protected override bool Check() => Agent.IsRagdollFalling;
}
