/*
 * Steers for a point between the near target and the bend further on, and picks a speed from the
 * bend, the path's limit and any car in front. In a sharp bend taken too fast it swaps the foot
 * brake for the hand brake until the car slides. A ray cast at intervals supplies the car in
 * front, and its result is kept between casts.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>Follows a path, and throws the car into sharp bends with the hand brake.</summary>
public sealed class DriftAIControl : PositioningAIControl
{
    private const float SlidingAngle = 15f;
    private const float TooFastShare = 0.1f;
    private const float RayMargin = 0.5f;

    private float _lastMainHitTime;

    public DriftAIConfig DriftAIConfig { get; private set; } = new();

    public Vector3 TargetPointResult => (TargetPoint.Position + TurnPredictionPoint.Position) / 2f;

    /// <summary>
    /// A body destroyed since the last ray reads as null.
    /// </summary>
    public Body? AheadRB { get => field.IfAlive(); private set; }

    public float DistanceToAheadRB { get; private set; } = float.MaxValue;

    /// <summary>
    /// Backs out at full power, however light the throttle was.
    /// </summary>
    protected override float ReverseDrive => 1f;

    protected override void SetUp() => DriftAIConfig = (AIConfigAsset as DriftAIConfigAsset)?.DriftAIConfig ?? DriftAIConfig;

    protected override void DriveForwards()
    {
        float speed = WantedSpeed(TargetPointResult, BaseAIConfig.MaxSpeed);
        // Blends from the other car's speed at distance 0 to its own at full ray length: 10 ahead,
        // 40 wanted and 7.5 of 15 away give 25.
        if (AheadRB is { } ahead)
            speed = MathF.Min(speed, Maths.Lerp(ahead.Velocity.Length(), speed, DistanceToAheadRB / DriftAIConfig.ObstacleHitDistance));

        float throttle = ThrottleFor(MathF.Min(speed, SpeedLimit));
        // The hand brake also needs a throttle below -0.1, which means going over a tenth too
        // fast: at 40, a wanted speed under 36.
        bool startsSlide = MathF.Abs(AngleTo(TargetPointResult)) > BaseAIConfig.LookAngleSppedFactor && Car.VelocityAngle < SlidingAngle;
        HandBrake = startsSlide && throttle < -TooFastShare;
        Vertical = startsSlide ? Maths.Clamp01(throttle) : throttle;
        SteerTowards(TargetPointResult);
        GetFreeIfStuck();

        // Comes after the driving, so a new hit counts from the next step.
        if (IsDue(ref _lastMainHitTime, DriftAIConfig.HitDellayTime))
            FeelAhead();
    }

    private void FeelAhead()
    {
        // Halfway between the nose and the direction of travel, which differ in a slide.
        Vector3 direction = (Transform.Forward + Car.RB.Velocity.Normalized) / 2f;
        Vector3 origin = Transform.PointToWorld(Vector3.Up * DriftAIConfig.HitPointHeight) + direction * (Car.Size / 2f + RayMargin);
        (AheadRB, DistanceToAheadRB) =
            Cast.Ray(origin, direction.Normalized, out RayHit hit, DriftAIConfig.ObstacleHitDistance, AiDetectionMask)
            ? (hit.Body, hit.Distance)
            : (null, float.MaxValue);
    }
}
