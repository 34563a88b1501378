using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a tank has not been knocked out.</summary>
public sealed class TankIsFunctional : GraphCondition
{
    internal Variable<Tank> _tank = new();

    protected override bool Check() => _tank.Value.IsFunctional;
}
