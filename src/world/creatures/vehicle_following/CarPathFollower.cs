/*
 * Works a car's steering, gas and brake from a wanted direction and speed, with one fixed strength
 * for gas and one for brake.
 */
using Core.Systems.InteractableSystem;

/// <summary>Drives a car along a route.</summary>
public sealed class CarPathFollower : WheeledPathFollower
{
    private const float Gas = 0.7f;
    private const float Brake = 0.5f;

    public Car Car { get; set; } = null!;

    public float PredictionCarSpeedFactor { get; set; }

    protected override float PredictionSeconds => PredictionCarSpeedFactor;

    protected override float Throttle => Car.Acceleration;

    public override void BeginTurn(Vector3 direction) => Car.Horizontal = direction.X;

    public override void BeginMove(float targetSpeed)
    {
        float speed = FlatSignedSpeed;
        // When 10 is wanted, a speed of 8 gives gas and 12 gives brake, with the other released.
        // Equal speeds leave both as they were.
        if (targetSpeed != speed)
            (Car.Acceleration, Car.BrakeReverse) = targetSpeed > speed ? (Gas, 0f) : (0f, Brake);
    }

    public override void StopMove()
    {
        base.StopMove();
        (Car.Acceleration, Car.BrakeReverse) = (0f, 0f);
    }
}
