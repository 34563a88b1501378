using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Opens fire with all of a helicopter's guns, or ceases it. The guns stay that way after the task has ended.</summary>
public sealed class HelicopterControlAttack : GraphAction
{
    internal Variable<Helicopter> _helicopter = new();
    internal Variable<bool> _isActive = new();
    internal Variable<AimTargetFrame?> _targetFrame = new();

    /// <summary>Does not open fire on a target that is further to the side than <see cref="_angleYawMax"/>.</summary>
    internal Variable<bool> _angleYawMaxIsEnabled = new();
    internal Variable<float> _angleYawMax = new();

    protected override void WhenStarted()
    {
        if (_isActive.Value)
            OpenFire(_helicopter.Value);
        else
            _helicopter.Value.ControlShotAll(false);

        End();
    }

    private void OpenFire(Helicopter helicopter)
    {
        helicopter.AttackTargetFrame = _targetFrame.Value;
        if (_targetFrame.Value is not { IsValid: true } frame)
            return;

        float yaw = VectorUtility.MakeYawAngleAbs(
            helicopter.Transform.Forward, frame.Target.PositionToAimAt() - helicopter.Transform.Position);
        if (!_angleYawMaxIsEnabled.Value || yaw <= _angleYawMax.Value)
            helicopter.ControlShotAll(true);
    }
}
