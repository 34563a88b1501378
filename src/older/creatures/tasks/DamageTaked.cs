using Game.DamageSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the agent has been hurt since this began to be asked. It is in no graph.</summary>
public sealed class DamageTaked : GraphCondition<DamageSystem>
{
    private bool _isTaken;

    protected override bool Check() => _isTaken;

    protected override void WhenEnabled()
    {
        _isTaken = false;
        Agent.DamageTaked += Note;
    }

    protected override void WhenDisabled() => Agent.DamageTaked -= Note;

    private void Note(Damage damage) => _isTaken = true;
}
