namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the person's health has run out.</summary>
public sealed class HumanoidDead : GraphCondition<Humanoid>
{
    protected override bool Check() => Agent.IsDead;
}
