using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the creature has health left.</summary>
public sealed class CreatureAlive : GraphCondition<Creature>
{
    protected override bool Check() => !Agent.IsHealthEnded;
}
