using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the nearest target is a giant.</summary>
public sealed class IsTargetTitan : GraphCondition
{
    internal Variable<TargetCollector> _targetCollector = new();

    protected override bool Check() => _targetCollector.Value.NearestObject?.TargetRoot.IfAlive()?.WorldScale.X > PuppetBlows.GiantScale;
}
