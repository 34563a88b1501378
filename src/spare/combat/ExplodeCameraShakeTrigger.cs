using Tarnwick.Toolkit.Cameras;

/// <summary>Shakes the view each time it is enabled, towards a random corner of a box. It is on no template.</summary>
public sealed class ExplodeCameraShakeTrigger : Component
{
    [Authored] internal ShakeSource _impulseSource = null!;
    [Authored] internal Vector3 _randomVelocityMin = -Vector3.One;
    [Authored] internal Vector3 _randomVelocityMax = Vector3.One;

    protected override void WhenEnabled() => _impulseSource.Shake(Chance.CornerOf(_randomVelocityMin, _randomVelocityMax));
}
