/*
 * Parks until Notices reports the target, then steers for where the target is heading. InPursuit
 * holds from then on while the target is alive, whether or not it is in view; once the target is
 * gone, the car parks again. Chase gives its inputs to the base class's helpers, which also handle
 * getting stuck.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>Waits on the hand brake until it notices its target, and then chases it for good.</summary>
public sealed class PursuitAIControl : BaseAIControl
{
    private const float RayMargin = 0.1f;

    public Body? TargetRB;

    private float _lastHitTime;

    public PursuitAIConfig PursuitAIConfig { get; private set; } = new();

    public bool InPursuit { get; private set; }

    public Vector3 TargetPoint { get; private set; }

    public Vector3 TurnPredictionPoint { get; private set; }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        // An asset of another kind leaves the default tuning in place.
        PursuitAIConfig = (AIConfigAsset as PursuitAIConfigAsset)?.PursuitAIConfig ?? PursuitAIConfig;
    }

    protected override void DriveForwards()
    {
        if (InPursuit && TargetRB.IsAlive())
        {
            Chase(TargetRB);
            return;
        }

        Park();
        InPursuit = TargetRB.IsAlive() && Notices(TargetRB);
    }

    private void Chase(Body target)
    {
        BaseAIConfig config = BaseAIConfig;
        // The sum multiplies a velocity, so it works as seconds: by default 5.5, which puts the
        // aim 55 metres ahead of a target doing 10 metres a second.
        TargetPoint = target.Position + target.Velocity * (config.OffsetToTargetPoint + config.SpeedFactorToTargetPoint);
        TurnPredictionPoint = target.Position + target.Velocity * (config.OffsetTurnPrediction + config.SpeedFactorToTurnPrediction);

        // Turns round at the lowest speed when the aim is behind the car.
        bool isBehind = Transform.PointToLocal(TargetPoint).Z < 0f;
        HandBrake = false;
        Vertical = ThrottleFor(isBehind ? config.MinSpeed : WantedSpeed(TurnPredictionPoint, config.MaxSpeed));
        SteerTowards(TargetPoint);
        GetFreeIfStuck();
    }

    private bool Notices(Body target)
    {
        Vector3 way = target.Position - Transform.Position;
        if (way.Length() <= PursuitAIConfig.VisibilityAreaIgnoreObstacle)
            return true;
        // The interval is tested first, so a look restarts it even if the target turns out to be
        // behind. The check for closeness above runs on each step.
        if (!IsDue(ref _lastHitTime, PursuitAIConfig.HitDellayTime) || Vector3.Dot(way, Transform.Forward) <= 0f)
            return false;

        Vector3 origin = Transform.Position + way.Normalized * (Car.Size / 2f + RayMargin) + Vector3.Up * PursuitAIConfig.HitPointHeight;
        // The first thing hit must be the target itself; anything else on the mask hides it.
        return Cast.Ray(origin, way.Normalized, out RayHit hit, PursuitAIConfig.VisibilityArea, PursuitAIConfig.ObstacleHitMask)
            && hit.Body == target;
    }
}
