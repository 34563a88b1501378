using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Lays a cannon on a target and fires, until there is none left. Stopping the guns is up to the graph.</summary>
public sealed class CannonAttack : GraphAction
{
    internal Variable<Cannon> _cannon = new();
    internal Variable<float> _attackMaxAngle = new();
    internal Variable<AimTargetFrame?> _target = new();

    protected override void WhenStarted()
    {
        if (_target.Value is { IsValid: true } frame)
            _cannon.Value.AimAt(frame.Target);
        else
            End();
    }

    protected override void EachUpdate()
    {
        Cannon cannon = _cannon.Value;
        _target.Value = cannon.MakeVisibleAndAliveTargetSet().Retarget(_target.Value);
        cannon.AimAt(_target.Value?.Target);
        if (_target.Value is null)
            End();
        else if (cannon.MakeAimToTargetAngle() <= _attackMaxAngle.Value)
            cannon.ControlShotAll(true);
    }
}
