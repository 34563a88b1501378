namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the target is beyond a distance from a person's feet, or gone.</summary>
public sealed class TargetTooFar : GraphCondition
{
    public Variable<Humanoid> Humanoid = new();
    public Variable<IAimTarget?> Target = new();
    public Variable<float> Distance = new();

    protected override bool Check() => Target.Value.IfAlive() is not { } target || Humanoid.Value.DistanceTo(target) > Distance.Value;
}
