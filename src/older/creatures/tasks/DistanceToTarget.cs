using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds while the nearest target is closer to the character than a distance.</summary>
public sealed class DistanceToTarget : GraphCondition
{
    internal Variable<RagdollCharacterController> _character = new();
    internal Variable<TargetCollector> _targetCollector = new();
    internal Variable<float> _distance = new();

    protected override bool Check() => _targetCollector.Value.NearestObject?.TargetRoot.IfAlive() is { } target
        && Vector3.Distance(target.Position, _character.Value.TargetRoot.Position) < _distance.Value;
}
