using Tarnwick.Engine.Animation;

/// <summary>Walks a body by its clips alone, straight on. No template has one.</summary>
public sealed class SimpleMovementSystem(RigAnimator animator)
{
    private static readonly MotionId Forward = "FORWARD";

    public void Move(Vector2 input) => animator.Set(Forward, input.Y);
}
