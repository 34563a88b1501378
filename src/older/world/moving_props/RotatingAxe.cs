/*
 * Supplies the tween that LoopingProp starts on enabling and kills on disabling, always turning
 * from the rotation the body was created with.
 */
using Tarnwick.Toolkit.Tweens;

/// <summary>Chops through a quarter turn, and is drawn back slowly.</summary>
public sealed class RotatingAxe : LoopingProp
{
    internal const float Sweep = 90f;

    [Authored] internal float _rotateDuration = 1f;
    [Authored] internal float _rotateBackDuration = 2f;
    [Authored] internal float _waitBetweenRotate = 1f;
    [Authored] internal float _waitAfterRotate = 2f;

    /// <summary>
    /// With the default durations a round takes 1 + 1 + 2 + 2 = 6 seconds.
    /// </summary>
    protected override Tween Loop(Pose start) => new ToAndFro(_rotateDuration, _waitBetweenRotate, _rotateBackDuration, _waitAfterRotate)
        .Swing(_rigidbody, start.Rotation, Sweep, Ease.Linear);
}
