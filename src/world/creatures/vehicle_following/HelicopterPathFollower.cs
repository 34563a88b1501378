/*
 * Flies a helicopter by the solver's velocity, deciding the level movement and the lift
 * separately.
 */
using Core.Systems.InteractableSystem;

/// <summary>Flies a helicopter to a point.</summary>
public sealed class HelicopterPathFollower : AirVehiclePathFollower
{
    private const float LeastSpeed = 0.1f;

    /// <summary>How far above its path the helicopter may be before it sinks.</summary>
    private const float HeightTolerance = 1f;

    public Helicopter Helicopter { get; set; } = null!;

    public float PredictionHelicopterSpeedFactor { get; set; }

    protected override float PredictionSeconds => PredictionHelicopterSpeedFactor;

    public override void SetPathWithPoint(Vector3 point)
    {
        base.SetPathWithPoint(point);
        // The base call has just started the following, so this check must come after it to stop
        // it again.
        if (Vector3.Distance(PathBeginPosition, point) <= ReachRange)
            StopFollowing();
    }

    public override void StopMove() => Helicopter.StopMoving();

    protected override void Fly(Vector3 velocity)
    {
        // The threshold is tested in world axes, since in a tilted body's axes even a pure climb
        // has a level part.
        float targetSpeed = Solver.TargetVelocity.Horizontal.Length() < LeastSpeed ? 0f : velocity.Horizontal.Length();
        if (targetSpeed > HorizontalSpeed)
            Helicopter.Move(velocity);
        else
            Helicopter.Move(Vector2.Zero);

        // Half a metre above the path gives no lift, two metres above sinks, and any height below
        // it climbs.
        float climb = Solver.PredictedPathPoint.Y - PathBeginPosition.Y;
        Helicopter.Lift(climb switch { > 0f => 1f, < -HeightTolerance => -1f, _ => 0f });
        LastTargetVelocity = Solver.TargetVelocity;
    }
}
