namespace CodeBase.Gameplay.Entities.Beings.AI;

using Tarnwick.Toolkit.Graphs;

/// <summary>Whether the target is unset or destroyed.</summary>
public sealed class LostTarget : GraphCondition
{
    public Variable<IAimTarget?> Target = new();

    protected override bool Check() => !Target.Value.IsValid();
}
