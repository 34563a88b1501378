namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the person has been knocked off their feet.</summary>
public sealed class RagdollLostBalance : GraphCondition<Humanoid>
{
    protected override bool Check() => Agent.IsRagdollFalling;
}
