using Tarnwick.Toolkit.Tweens;

/// <summary>A shooting target that slides to and fro until it is hit.</summary>
public sealed class MovingTarget : TargetTrap
{
    [Authored] internal float _moveForwardDuration = 1f;
    [Authored] internal float _moveBackwardDuration = 1f;
    [Authored] internal float _waitBetweenMove = 2f;

    /// <summary>The far end, in the body's own space.</summary>
    [Authored] internal Vector3 _targetPosition;

    private Vector3 _startPosition;
    private Tween? _sequence;

    protected override void WhenCreated() => _startPosition = _rigidbody.Transform.Position;

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (IsDown)
            return;

        var timing = new ToAndFro(_moveForwardDuration, _waitBetweenMove, _moveBackwardDuration, _waitBetweenMove);
        _sequence = timing.Slide(_rigidbody, _startPosition, _targetPosition);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _sequence?.Kill();
    }

    protected override void WhenHit() => _sequence?.Kill();
}
