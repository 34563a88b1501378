namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the person was ever hurt while this was being asked. It is never forgotten.</summary>
public sealed class TakedDamage : GraphCondition<Humanoid>
{
    private bool _isTaken;

    protected override bool Check() => _isTaken;

    protected override void WhenEnabled() => Agent.DamageTaken += Note;

    protected override void WhenDisabled() => Agent.DamageTaken -= Note;

    private void Note(Damage damage) => _isTaken = true;
}
