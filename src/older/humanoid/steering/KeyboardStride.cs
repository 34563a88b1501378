/*
 * Eases the raw key axes towards their current values, separately for each axis, and passes the
 * result to the animator.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;

/// <summary>The walking keys, smoothed, and what an animator is told about them.</summary>
public sealed class KeyboardStride
{
    private const float MovingFrom = 0.4f;

    private static readonly MotionId Moving = "moving", MoveX = "moveX", MoveY = "moveY";

    public static Vector2 Keys => new(InputAxes.Read("Horizontal"), InputAxes.Read("Vertical"));

    public Vector2 Smoothed { get; private set; }

    public void Follow(Vector2 input, Vector2 speeds, RigAnimator animator)
    {
        var share = new Vector2(Maths.EasedShare(speeds.X, Clock.DeltaTime), Maths.EasedShare(speeds.Y, Clock.DeltaTime));
        Smoothed += (input - Smoothed) * share;
        // Judged by the raw keys, so it changes at once while the smoothed values still glide. An
        // input of (0.3, -0.5) counts as moving, since 0.5 reaches 0.4.
        animator.Set(Moving, MathF.Max(MathF.Abs(input.X), MathF.Abs(input.Y)) >= MovingFrom);
        animator.Set(MoveX, Smoothed.X);
        animator.Set(MoveY, Smoothed.Y);
    }
}
