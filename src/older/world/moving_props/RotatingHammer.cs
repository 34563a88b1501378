using Tarnwick.Toolkit.Tweens;

/// <summary>Swings through half a turn and back, as hard one way as the other.</summary>
public sealed class RotatingHammer : LoopingProp
{
    internal const float Sweep = 180f;

    [Authored] internal float _rotateDuration = 1f;
    [Authored] internal float _waitBetweenRotate = 2f;

    protected override Tween Loop(Pose start) => new ToAndFro(_rotateDuration, _waitBetweenRotate, _rotateDuration, _waitBetweenRotate)
        .Swing(_rigidbody, start.Rotation, Sweep, Tween.DefaultEase);
}
