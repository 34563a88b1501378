using Tarnwick.Engine.Physics;

/// <summary>Steers a car or a bike along a route, and backs it out when it is stuck.</summary>
public abstract class WheeledPathFollower : GroundVehiclePathFollower
{
    private const float MaxSteerAngle = 44f;
    private const float LeastThrottle = 0.05f;

    private readonly VectorPursuitSolver _solver = new();
    private Body _rigidbody = null!;

    /// <summary>Since when the vehicle has been slow under throttle.</summary>
    private float? _anchorTestBeganTime;
    private float? _reverseEndedTime;

    /// <summary>Where routes start, and what is kept on them. The body, unless it is set.</summary>
    public Transform NoseTransform { get; set; } = null!;

    public float MaxSpeed { get; set; }

    public float ReverseMaxSpeed { get; set; }

    public float PredictionMinDistance { get; set; }

    public float PredictionMaxDistance { get; set; }

    /// <summary>The seconds for which the vehicle may stay slow under throttle before it counts as stuck.</summary>
    public float AnchorTestDuration { get; set; }

    public float AnchorTestMaxSpeed { get; set; }

    public float AnchorReverseDuration { get; set; }

    public Vector3 LastTargetVelocity { get; private set; }

    public bool IsReversing => _reverseEndedTime is not null;

    /// <summary>The look-ahead that each metre a second adds.</summary>
    protected abstract float PredictionSeconds { get; }

    protected abstract float Throttle { get; }

    /// <summary>The speed over the ground, negative when going backwards.</summary>
    protected float FlatSignedSpeed
    {
        get
        {
            Vector3 velocity = BodyTransform.DirectionToLocal(_rigidbody.Velocity).Horizontal;
            return velocity.Length() * Maths.Sign(velocity.Z);
        }
    }

    public Transform GetPathBeginTransform() => NoseTransform;

    /// <param name="direction">In the body's own axes.</param>
    public abstract void BeginTurn(Vector3 direction);

    public void StopTurn() => BeginTurn(Vector3.Forward);

    /// <summary>Works the throttle and the brake towards a speed.</summary>
    public abstract void BeginMove(float targetSpeed);

    public void BeginMoveNormalized(float normalizedSpeed) => BeginMove(MaxSpeed * normalizedSpeed);

    public override void StopMove() => _anchorTestBeganTime = _reverseEndedTime = null;

    protected override void WhenCreated()
    {
        NoseTransform ??= BodyTransform;
        _rigidbody = BodyTransform.GetInParents<Body>()!;
        LastTargetPointPosition = BodyTransform.Position;
    }

    protected override void TakePoints(List<Vector3> points)
    {
        base.TakePoints(points);
        _solver.SetPathPointsWithCopy(points);
    }

    protected override void Follow()
    {
        float lookAhead = PredictionMinDistance + FlatSignedSpeed * PredictionSeconds;
        _solver.Pursue(this, MaxSpeed, Maths.Clamp(lookAhead, PredictionMinDistance, PredictionMaxDistance), NoseTransform, _rigidbody);

        Vector3 wanted = BodyTransform.DirectionToLocal(_solver.TargetVelocity).Horizontal;
        Vector3 heading = VectorUtility.MakeDirectionFromYaw(
            Maths.Clamp(Maths.SignedAngle(Vector3.Forward, wanted, Vector3.Up), -MaxSteerAngle, MaxSteerAngle));
        BeginTurn(heading);
        BeginMove(wanted.Length() * heading.Z);
        BackOutIfStuck();

        if (_solver.PathIsComplete)
            StopFollowing();

        (LastTargetPointPosition, LastTargetVelocity) = (_solver.PredictedPathPoint, _solver.TargetVelocity);
    }

    private void BackOutIfStuck()
    {
        bool isStraining = Throttle >= LeastThrottle && _rigidbody.Velocity.Length() <= AnchorTestMaxSpeed;
        _anchorTestBeganTime = isStraining ? _anchorTestBeganTime ?? Clock.Time : null;
        if (Clock.Time >= _reverseEndedTime)
            _anchorTestBeganTime = _reverseEndedTime = null;
        else if (Clock.Time - _anchorTestBeganTime > AnchorTestDuration)
            _reverseEndedTime ??= Clock.Time + AnchorReverseDuration;

        if (!IsReversing)
            return;

        StopTurn();
        BeginMove(-ReverseMaxSpeed);
    }
}
