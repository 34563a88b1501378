using Game.DamageSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the agent has more than so much health. It is in no graph.</summary>
public sealed class HealthGreaterThan : GraphCondition<HealthContainer>
{
    internal float value;

    protected override bool Check() => Agent.CurentHealth > value;
}
