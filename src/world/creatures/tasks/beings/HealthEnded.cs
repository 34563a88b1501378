namespace CodeBase.Gameplay.Entities.Creature.Conditions;

using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds once the creature's health has run out.</summary>
public sealed class HealthEnded : GraphCondition<Creature>
{
    protected override bool Check() => Agent.IsHealthEnded;
}
