using Tarnwick.Toolkit.Graphs;

/// <summary>Whether there is a target, and it is functional.</summary>
public sealed class AimTargetCheck : GraphCondition
{
    internal Variable<IAimTarget?> _target = new();

    protected override bool Check() => _target.Value.IsFunctional();
}
