using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while a flying creature has health left.</summary>
public sealed class FlyingCreatureIsAlive : GraphCondition
{
    internal Variable<FlyingCreature> _creature = new();

    protected override bool Check() => !_creature.Value.IsHealthEnded;
}
