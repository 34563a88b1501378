/*
 * Turns a wanted speed and direction into the bike's throttle and steering wishes, which
 * InputUpdate then carries to the bike on each physics step.
 */
using Core.Systems.InteractableSystem;

/// <summary>Rides a bike along a route.</summary>
public sealed class BikePathFollower : WheeledPathFollower
{
    private const float LeastSpeed = 0.05f;
    private const float ToleratedError = 0.1f;
    private const float LargeError = 5f;
    private const float GentleThrottle = 0.35f;
    private const float GentleBrake = -0.2f;

    public Bike Bike { get; set; } = null!;

    public float PredictionBikeSpeedFactor { get; set; }

    protected override float PredictionSeconds => PredictionBikeSpeedFactor;

    protected override float Throttle => Bike.WishThrottleValue;

    public override void BeginTurn(Vector3 direction) => Bike.WishSteerValue = direction.X;

    public override void BeginMove(float targetSpeed)
    {
        float error = targetSpeed - FlatSignedSpeed;
        // Near enough to the wanted speed, the throttle is left alone and does not flip between
        // gas and brake. A wanted speed of about zero gets no such tolerance, so a bike rolling at
        // 0.08 is still braked.
        if (MathF.Abs(targetSpeed) >= LeastSpeed && MathF.Abs(error) <= ToleratedError)
            return;

        // When 10 is wanted, a speed of 4 gives full throttle, 8 gives 0.35, 12 gives -0.2 and 16
        // gives -1.
        Bike.WishThrottleValue = error switch
        {
            > LargeError => 1f,
            > 0f => GentleThrottle,
            < -LargeError => -1f,
            < 0f => GentleBrake,
            _ => Bike.WishThrottleValue,
        };
    }

    public override void StopMove()
    {
        base.StopMove();
        (Bike.WishThrottleValue, Bike.WishSteerValue, Bike.WishUseTurbo) = (0f, 0f, false);
    }

    // Also when it is not following, so that the eased controls settle.
    protected override void EachPhysicsStep()
    {
        base.EachPhysicsStep();
        Bike.InputUpdate(Clock.Step);
    }
}
