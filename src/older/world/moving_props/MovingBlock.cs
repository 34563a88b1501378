using Tarnwick.Toolkit.Tweens;

/// <summary>A block that slides to and fro: a ferry, a lift or a ram.</summary>
public sealed class MovingBlock : LoopingProp
{
    [Authored] internal float _moveForwardDuration = 1f;
    [Authored] internal float _moveBackwardDuration = 1f;
    [Authored] internal float _waitBetweenMove = 2f;
    [Authored] internal float _waitBetweenMoveBack = 0.1f;

    /// <summary>The far end, in the body's own space.</summary>
    [Authored] internal Vector3 _targetPosition;

    protected override Tween Loop(Pose start) =>
        new ToAndFro(_moveForwardDuration, _waitBetweenMoveBack, _moveBackwardDuration, _waitBetweenMove)
            .Slide(_rigidbody, start.Position, _targetPosition);
}
