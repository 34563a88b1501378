using Game.DamageSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the agent's health has run out.</summary>
public sealed class HealthEnded : GraphCondition<HealthContainer>
{
    protected override bool Check() => Agent.IsHealthEnded;
}
