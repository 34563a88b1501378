using Tarnwick.Toolkit.Graphs;

/// <summary>Sweeps a turret round until it sees a target.</summary>
public sealed class TurretSeek : GraphAction
{
    /// <summary>A turret whose up axis rises no more than this many degrees has fallen over, and does not sweep.</summary>
    private const float LeastUprightAngle = 15f;

    internal Variable<Turret> _turret = new();
    internal Variable<float> _rotationSpeed = new();
    internal Variable<AimTargetFrame?> _target = new();

    protected override void WhenStarted() => _turret.Value.AimAtHorizon();

    protected override void EachUpdate()
    {
        Turret turret = _turret.Value;
        _rotationSpeed.Value = MathF.Min(_rotationSpeed.Value, turret.AimHorizontalRotationSpeed);
        if (VectorUtility.MakePitchAngle(turret.AimHorizontalTransform.Up) > LeastUprightAngle)
            turret.AimAtRotatedTargetPosition(Quaternion.Around(Vector3.Up, _rotationSpeed.Value * Clock.DeltaTime));

        if (turret.MakeVisibleAndAliveTargetSet() is not [var nearest, ..])
            return;

        _target.Value = nearest;
        End();
    }
}
