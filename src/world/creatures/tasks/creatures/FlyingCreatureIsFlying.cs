using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds from a take-off to the landing.</summary>
public sealed class FlyingCreatureIsFlying : GraphCondition
{
    internal Variable<FlyingCreature> _creature = new();

    protected override bool Check() => _creature.Value.Movement is FlyingMovement;
}
