/*
 * Calls ForceKill on the creature held in the variable and ends within the same start.
 */
using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Ends a creature's health.</summary>
public sealed class CreatureKill : GraphAction
{
    internal Variable<Creature> _creature = new();

    protected override void WhenStarted()
    {
        _creature.Value.ForceKill();
        End();
    }
}
