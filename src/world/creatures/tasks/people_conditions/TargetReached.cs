/*
 * Measures how far a person is from a living target and compares that with a limit, keeping the
 * last measurement for the description text.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a person's feet are nearer to the target than a distance.</summary>
public sealed class TargetReached : GraphCondition
{
    public Variable<Humanoid> Humanoid = new();
    public Variable<IAimTarget?> Target = new();
    public Variable<float> Distance = new();

    private float _lastDistance;

    public override string Description => $"TargetReached ({_lastDistance})";

    protected override bool Check()
    {
        // A missing target counts as not reached, and the last distance stays as it was.
        if (Target.Value.IfAlive() is not { } target)
            return false;

        _lastDistance = Humanoid.Value.DistanceTo(target);
        return _lastDistance < Distance.Value;
    }
}
