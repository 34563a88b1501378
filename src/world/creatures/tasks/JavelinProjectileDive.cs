using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Flies straight at the target, and tells the missile's fuse how far off it is.</summary>
public sealed class JavelinProjectileDive : GraphAction
{
    internal Variable<JavelinProjectile> _projectile = new();
    internal Variable<Vector3> _targetPosition = new();

    protected override void EachUpdate()
    {
        Vector3 way = _targetPosition.Value - _projectile.Value.Position;
        _projectile.Value.SetTargetDirectionOverride(way.Normalized);
        _projectile.Value.SetTargetDistance(way.Length());
    }
}
