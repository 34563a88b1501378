/*
 * Chooses the target afresh on each update from what the turret can see, aims at it, and asks for
 * a burst once the barrel is within the allowed angle. It can ask on every update, because
 * TryAttack does nothing until the turret is ready.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Follows a target, and fires whenever the barrel is on it. Ends when there is none left.</summary>
public sealed class TurretAttack : GraphAction
{
    internal Variable<Turret> _turret = new();
    internal Variable<float> _attackMaxAngle = new();
    internal Variable<AimTargetFrame?> _target = new();

    protected override void WhenStarted()
    {
        if (_target.Value is { IsValid: true } frame)
            _turret.Value.AimAt(frame.Target.PositionToAimAt());
        else
            End();
    }

    protected override void EachUpdate()
    {
        Turret turret = _turret.Value;
        _target.Value = turret.MakeVisibleAndAliveTargetSet().Retarget(_target.Value);
        // Passed on even when null, so that the turret does not keep a target that was lost.
        turret.SetAttackAimTarget(_target.Value?.Target);
        if (turret.AttackAimTarget is not { } target)
        {
            End();
            return;
        }

        turret.AimAt(target.PositionToAimAt());
        if (turret.MakeAimToTargetAngle() <= _attackMaxAngle.Value)
            turret.TryAttack();
    }
}
