using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;

/// <summary>The walking keys, smoothed, and what an animator is told about them.</summary>
public sealed class KeyboardStride
{
    private const float MovingFrom = 0.4f;

    private static readonly MotionId Moving = "moving", MoveX = "moveX", MoveY = "moveY";

    public static Vector2 Keys => new(InputAxes.Read("Horizontal"), InputAxes.Read("Vertical"));

    public Vector2 Smoothed { get; private set; }

    /// <summary>The share of the way that an approach at this speed covers in this frame, whatever the frame rate.</summary>
    public static float Share(float speed) => 1f - MathF.Exp(-speed * Clock.DeltaTime);

    public void Follow(Vector2 input, Vector2 speeds, RigAnimator animator)
    {
        Smoothed += (input - Smoothed) * new Vector2(Share(speeds.X), Share(speeds.Y));
        animator.Set(Moving, MathF.Max(MathF.Abs(input.X), MathF.Abs(input.Y)) >= MovingFrom);
        animator.Set(MoveX, Smoothed.X);
        animator.Set(MoveY, Smoothed.Y);
    }
}
