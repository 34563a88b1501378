/*
 * Drives a car along its path, holding it back behind slower traffic and moving it sideways to
 * pass. DriveForwards sets throttle and steering from the readings stored in the ray fields, then
 * renews those readings when their timers are due, so a frame acts on what earlier casts found.
 * FeelAhead fills the three front hits and the nearest body with its distance; the side hits only
 * tell whether the way back to the line is blocked.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;

/// <summary>Follows a path at its speed limits, and moves aside within its overtaking zones to pass other cars.</summary>
public sealed class RaceAIControl : PositioningAIControl
{
    private const float FollowingGap = 2f;
    private const float UnhurriedShift = 0.2f;

    private RayHit _frontLeft, _frontRight, _frontCentre, _leftSide, _rightSide;
    private float _lastMainHitsTime;
    private float _lastAdditionalHitsTime;

    public RaceAIConfig RaceAIConfig { get; private set; } = new();

    /// <summary>Metres to the right of the line.</summary>
    public float CurrentHorizontalOffset { get; private set; }

    public Body? AheadRB { get => field.IfAlive(); private set; }

    public float DistanceToAheadCollider { get; private set; } = float.MaxValue;

    private float Reach => RaceAIConfig.ObstacleHitDistance;

    /// <summary>
    /// Without an asset of the racing kind, the default tuning stays in force.
    /// </summary>
    protected override void SetUp() => RaceAIConfig = (AIConfigAsset as RaceAIConfigAsset)?.RaceAIConfig ?? RaceAIConfig;

    protected override void DriveForwards()
    {
        HandBrake = false;
        Vertical = ThrottleFor(MathF.Min(SpeedLimit, SpeedInTraffic(WantedSpeed(TurnPredictionPoint.Position, SpeedLimit))));
        ShiftSideways();
        // Where an open path ends the direction is zero, so the offset drops out and the car
        // steers for the point itself.
        SteerTowards(TargetPoint.Position + Vector3.Cross(Transform.Up, TargetPoint.Direction) * CurrentHorizontalOffset);
        GetFreeIfStuck();

        if (IsDue(ref _lastMainHitsTime, RaceAIConfig.MainHitDellayTime))
            FeelAhead();
        if (IsDue(ref _lastAdditionalHitsTime, RaceAIConfig.AdditionalHitDellayTime))
            (_leftSide, _rightSide) = (FeelAlongSide(-1f), FeelAlongSide(1f));
    }

    private float SpeedInTraffic(float wanted)
    {
        if (AheadRB is not { } ahead)
            return wanted;

        // With 30 wanted, 20 ahead and an aggressiveness of 0.5, closeUp is 25. At 9.5 m the gap
        // term is (9.5 - 2) / 15 = 0.5, which gives 27.5. The outer minimum keeps a faster car
        // ahead from raising the speed.
        float closeUp = Maths.Lerp(ahead.Velocity.Length(), wanted, RaceAIConfig.Aggressiveness);
        return MathF.Min(wanted, Maths.Lerp(closeUp, wanted, (DistanceToAheadCollider - FollowingGap) / Reach));
    }

    private void ShiftSideways()
    {
        // The nearer the car ahead, the quicker the move: 3 m of a 15 m reach gives 0.8, or 2.4 m
        // a second at the default rate.
        float urgency = AheadRB is null ? UnhurriedShift : 1f - DistanceToAheadCollider / Reach;
        float step = urgency * Clock.DeltaTime * RaceAIConfig.ChangeHorizontalOffsetSpeed;
        float offset = Maths.MoveTowards(CurrentHorizontalOffset, WantedOffset(), step);
        CurrentHorizontalOffset = Maths.Clamp(offset, -TargetPoint.OvertakeZoneLeft, TargetPoint.OvertakeZoneRight);
    }

    private float WantedOffset()
    {
        // The cases run from most to least blocked. With both corners blocked, the side whose
        // obstacle is farther wins, or a coin decides if OffsetToTargetPoint is zero.
        if (_frontLeft.IsHit && _frontRight.IsHit)
            return Passing(onTheRight: BaseAIConfig.OffsetToTargetPoint != 0f
                ? _frontLeft.Distance < _frontRight.Distance : Chance.Range(0, 2) == 1);
        if (_frontLeft.IsHit || _frontRight.IsHit)
            return Passing(onTheRight: _frontLeft.IsHit);
        if (_frontCentre.IsHit)
            return Passing(onTheRight: CurrentHorizontalOffset > 0f);

        // Right of the line the way back lies to the left, so the left ray decides, and the other
        // way round.
        bool isWayBackBlocked = (CurrentHorizontalOffset > 0f ? _leftSide : _rightSide).IsHit;
        return isWayBackBlocked ? CurrentHorizontalOffset : 0f;
    }

    private float Passing(bool onTheRight) => onTheRight ? TargetPoint.OvertakeZoneRight : -TargetPoint.OvertakeZoneLeft;

    private void FeelAhead()
    {
        (AheadRB, DistanceToAheadCollider) = (null, float.MaxValue);
        // The reset above must come first, because each cast replaces the stored body only when
        // its hit is nearer.
        Vector3 half = Car.Bounds.Extents;
        float corner = half.X + RaceAIConfig.OffsetForMainHitPoints;
        _frontLeft = FeelAheadFrom(-corner, half.Z, Reach);
        _frontRight = FeelAheadFrom(corner, half.Z, Reach);
        _frontCentre = FeelAheadFrom(Car.Bounds.Center.X, half.Z + 1f, Reach / 2f);
    }

    private RayHit FeelAheadFrom(float x, float z, float length)
    {
        RayHit hit = Feel(x, z, new Vector3(-x * RaceAIConfig.OffsetForMainHitDirections, 0f, Reach).Normalized, length);
        if (hit.IsHit && hit.Distance < DistanceToAheadCollider)
            (AheadRB, DistanceToAheadCollider) = (hit.Body, hit.Distance);

        return hit;
    }

    private RayHit FeelAlongSide(float side)
    {
        Vector3 half = Car.Bounds.Extents;
        // The ray starts level with the rear, so it covers the car's whole length and a further
        // Reach beyond the nose.
        return Feel(side * (half.X + RaceAIConfig.OffsetForAdditionalHitPoints), -half.Z, Vector3.Forward, Reach + 2f * half.Z);
    }

    private RayHit Feel(float x, float z, Vector3 direction, float length)
    {
        Vector3 origin = Transform.PointToWorld(new Vector3(x, RaceAIConfig.HitPointHeight, z));
        Cast.Ray(origin, Transform.DirectionToWorld(direction), out RayHit hit, length, AiDetectionMask);
        return hit;
    }
}
