using Tarnwick.Toolkit.Tweens;

/// <summary>Spins its object about its own Z axis: a saw, a fan, a propeller.</summary>
public sealed class SimpleRotator : Component
{
    [Authored] internal float _fullRotateTime = 1f;
    [Authored] internal bool _startOnEnable;

    public void StartRotate()
    {
        StopRotate();
        Transform.TweenTurn(new Vector3(0f, 0f, 360f), _fullRotateTime).Eased(Ease.Linear).Looped();
    }

    public void StopRotate() => Tween.KillAll(Transform);

    protected override void WhenEnabled()
    {
        if (_startOnEnable)
            StartRotate();
    }
}
