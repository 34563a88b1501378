namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the person is standing, or getting up.</summary>
public sealed class RagdollReceivedBalance : GraphCondition<Humanoid>
{
    protected override bool Check() => !Agent.IsRagdollFalling;
}
