using Core.Systems.InteractableSystem;

/// <summary>Flies an aeroplane to a point at full throttle, and pulls up whenever it is about to be too low.</summary>
public sealed class AircraftPathFollower : AirVehiclePathFollower
{
    private const float MaxPitch = 80f;
    private const float MaxYaw = 44f;
    private const float ClimbDistance = 50f;

    public Aircraft Aircraft { get; set; } = null!;

    public float PredictionAircraftSpeedFactor { get; set; }

    /// <summary>A height in the world, whatever the ground.</summary>
    public float MinHeight { get; set; }

    /// <summary>The seconds for which the present rate of sinking is carried forward.</summary>
    public float HeightPredictionAircraftSpeedFactor { get; set; }

    public Vector3 LastSolverTargetVelocity => Solver.TargetVelocity;

    protected override float PredictionSeconds => PredictionAircraftSpeedFactor;

    /// <summary>Heads for a point at that height, a little way ahead.</summary>
    public void SetPathToReachHeight(float height) =>
        SetPathWithPoint((PathBeginPosition + NoseTransform.Forward.Horizontal.Normalized * ClimbDistance) with { Y = height });

    /// <param name="direction">In the body's own axes.</param>
    public void BeginMove(Vector3 direction)
    {
        Aircraft.Move(direction);
        Aircraft.Lift(1f);
    }

    public override void StopMove()
    {
        Aircraft.Move(Vector2.Zero);
        Aircraft.Lift(0f);
    }

    protected override void Fly(Vector3 velocity)
    {
        float lowest = BodyTransform.Position.Y + MathF.Min(0f, Rigidbody.Velocity.Y * HeightPredictionAircraftSpeedFactor);
        Vector3 direction = lowest < MinHeight
            ? BodyTransform.DirectionToLocal(Vector3.Up)
            : VectorUtility.MakeDirectionFromPitchYaw(
                Maths.Clamp(VectorUtility.MakePitchAngle(velocity), -MaxPitch, MaxPitch), Maths.Clamp(velocity.Yaw, -MaxYaw, MaxYaw));

        BeginMove((direction * velocity.Length()).Normalized);
        LastTargetVelocity = BodyTransform.Rotation * direction * velocity.Length();
    }
}
