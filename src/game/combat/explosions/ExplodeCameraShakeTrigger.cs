using Tarnwick.Toolkit.Cameras;

/// <summary>Shakes the view each time it is enabled, towards a random corner of a box.</summary>
public sealed class ExplodeCameraShakeTrigger : Component
{
    [Authored] internal ShakeSource _impulseSource = null!;
    [Authored] internal Vector3 _randomVelocityMin = -Vector3.One;
    [Authored] internal Vector3 _randomVelocityMax = Vector3.One;

    protected override void WhenEnabled() => _impulseSource.Shake(new Vector3(EitherEnd(0), EitherEnd(1), EitherEnd(2)));

    private float EitherEnd(int axis) => Chance.Value < 0.5f ? _randomVelocityMin[axis] : _randomVelocityMax[axis];
}
