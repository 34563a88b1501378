using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the target that the launcher gave, and where to fly without one.</summary>
public sealed class JavelinProjectileInit : GraphAction
{
    internal Variable<JavelinProjectile> _projectile = new();
    internal Variable<IAimTarget?> _target = new();
    internal Variable<Vector3> _targetPosition = new();

    protected override void WhenStarted()
    {
        _target.Value = _projectile.Value.AimTarget;
        _targetPosition.Value = _projectile.Value.BackupTargetPosition;
        End();
    }
}
