namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the person has health left.</summary>
public sealed class HumanoidAlive : GraphCondition<Humanoid>
{
    protected override bool Check() => !Agent.IsDead;
}
