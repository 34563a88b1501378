using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;

/// <summary>How a follower steers a body that its clips carry.</summary>
internal static class RootMotionSteering
{
    /// <summary>Such a body has only two paces. At this speed factor and below it takes the slower.</summary>
    private const float WalkingSpeed = 0.5f;

    public static void HeadFor(this RootMotionMovement movement, Vector3 waypoint, float speed)
    {
        movement._movementMode = MovementMode.Strafing;
        movement.IsWalking = speed <= WalkingSpeed;
        movement.MoveTarget.Position = movement.LookTarget.Position = waypoint;
        movement.Move(new Vector2(0f, speed));
    }

    public static void Halt(this RootMotionMovement movement)
    {
        (movement._movementMode, movement.IsWalking) = (MovementMode.Directional, false);
        movement.Move(Vector2.Zero);
    }
}
