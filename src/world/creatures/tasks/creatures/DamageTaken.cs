using CodeBase.Gameplay.Entities.Creature.Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds for ever once the creature has been hurt while this was being asked.</summary>
public sealed class DamageTaken : GraphCondition<Creature>
{
    private bool _isTaken;

    protected override bool Check() => _isTaken;

    protected override void WhenEnabled() => Agent.DamageTaken += Note;

    protected override void WhenDisabled() => Agent.DamageTaken -= Note;

    private void Note(DamageData damage) => _isTaken = true;
}
