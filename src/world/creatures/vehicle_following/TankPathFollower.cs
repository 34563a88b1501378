using CodeBase.Gameplay.Entities._Base;

/// <summary>Drives a tank from one point of a route to the next, turning almost on the spot between them.</summary>
public sealed class TankPathFollower : GroundVehiclePathFollower
{
    private const float LeastThrottle = 0.01f;

    public Tank Tank { get; set; } = null!;

    public float FullNormalizedSpeed { get; set; }

    public float SlowNormalizedSpeed { get; set; }

    /// <summary>The tank drives straight on while its point is within this many degrees, or twice as many when it is near.</summary>
    public float MoveMaxAngle { get; set; }

    /// <summary>The throttle on the outer track while turning.</summary>
    public float TurningThrottle { get; set; } = 0.07f;

    public void BeginMove(float normalizedSpeed)
    {
        (Tank.WishBrake, Tank.WishThrottle) = (false, normalizedSpeed > LeastThrottle ? normalizedSpeed : 0f);
        Tank.InputUpdate();
    }

    /// <param name="direction">In the body's own axes.</param>
    public void BeginTurn(Vector3 direction)
    {
        Tank.WishTurn = direction.X;
        Tank.InputUpdate();
    }

    public void StopTurn() => BeginTurn(Vector3.Forward);

    public override void StopMove()
    {
        Tank.WishThrottle = 0f;
        StopTurn();
    }

    protected override void Follow()
    {
        for (; FollowingPathPointIndex < Points.Count; FollowingPathPointIndex++)
        {
            LastTargetPointPosition = Points[FollowingPathPointIndex];
            Vector3 offset = LastTargetPointPosition - BodyTransform.Position;
            if (offset.Length() > ReachRange)
            {
                DriveAlong(offset);
                return;
            }
        }

        StopFollowing();
    }

    private void DriveAlong(Vector3 offset)
    {
        bool isNear = offset.Length() <= SlowRange;
        if (Maths.Angle(offset, BodyTransform.Forward) < (isNear ? 2f * MoveMaxAngle : MoveMaxAngle))
        {
            StopTurn();
            BeginMove(isNear ? SlowNormalizedSpeed : FullNormalizedSpeed);
        }
        else
        {
            BeginTurn(BodyTransform.DirectionToLocal(offset.Normalized));
            BeginMove(TurningThrottle);
        }
    }
}
