using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds unless the creature has been knocked over.</summary>
public sealed class RagdollStanding : GraphCondition<Creature>
{
    protected override bool Check() => !Agent.IsRagdollFalling;
}
