using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Paths;

/// <summary>Flies a body straight to where it is sent, whatever is in the way.</summary>
public sealed class FlyingMovementPathFollower : WaypointFollower
{
    public FlyingMovement Movement { get; set; } = null!;

    public override void SeekAndThenSetPath(Route request) => GoStraight(request);

    protected override void BeginMove(Vector3 waypoint, float speed)
    {
        (Movement._movementMode, Movement.StrafeMoveSpeedEqualsMoveSpeedIsEnabled) = (MovementMode.Strafing, true);
        Movement.MoveTarget.Position = waypoint;
        Movement.Move(new Vector2(0f, speed));
    }

    protected override void StopMove()
    {
        Movement.StrafeMoveSpeedEqualsMoveSpeedIsEnabled = false;

        // A move only eases towards its input, so a single one of zero would leave the body drifting for ever.
        Movement.Stop(immediate: false);
    }
}
