/*
 * Asks only whether the target is valid, not whether it can be seen.
 */
namespace CodeBase.Gameplay.Entities.Beings.AI;

using Tarnwick.Toolkit.Graphs;

/// <summary>Whether there is a target.</summary>
public sealed class FoundTarget : GraphCondition
{
    public Variable<IAimTarget?> Target = new();

    protected override bool Check() => Target.Value.IsValid();
}
