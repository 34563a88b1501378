/*
 * Steers a flying vehicle by means of a pursuit solver. SetPath hands the points to the solver and
 * starts the following; Follow then gives it a look-ahead distance and the present motion, and
 * passes the resulting velocity to Fly, which the derived classes turn into controls. The
 * following stops once the solver reports the path complete.
 */
using Tarnwick.Engine.Physics;

/// <summary>A follower that flies in straight lines, and needs no path finder.</summary>
public abstract class AirVehiclePathFollower : VehiclePathFollower
{
    public Transform NoseTransform { get; set; } = null!;

    public float MaxSpeed { get; set; }

    public float PredictionMinDistance { get; set; }

    public float PredictionMaxDistance { get; set; }

    public IReadOnlyList<Vector3> Path { get; private set; } = [];

    public Vector3 LastTargetVelocity { get; protected set; }

    public Vector3 PathBeginPosition => NoseTransform.Position;

    protected VectorPursuitSolver Solver { get; } = new();

    protected Body Rigidbody { get; private set; } = null!;

    protected float HorizontalSpeed => Rigidbody.Velocity.Horizontal.Length();

    /// <summary>The look-ahead that each metre a second adds.</summary>
    protected abstract float PredictionSeconds { get; }

    public void SetPath(IReadOnlyList<Vector3> path)
    {
        (Path, PathSetTime, IsFollowing, FollowingPathPointIndex) = (path, Clock.Time, true, 0);
        Solver.SetPathPointsWithCopy(path);
        // An empty path leaves the former target point standing.
        if (path is [.., var end])
            LastTargetPointPosition = end;
    }

    public virtual void SetPathWithPoint(Vector3 point) => SetPath([PathBeginPosition, point]);

    /// <summary>Works the controls for the solver's target velocity, given in the body's own axes.</summary>
    protected abstract void Fly(Vector3 velocity);

    protected override void WhenCreated()
    {
        // The nose falls back to the body, which must be assigned by now and have a physics body
        // that GetInParents can find.
        NoseTransform ??= BodyTransform;
        Rigidbody = BodyTransform.GetInParents<Body>()!;
        LastTargetPointPosition = BodyTransform.Position;
    }

    protected override void Follow()
    {
        // With limits of 10 and 60 and 1.5 seconds, a level speed of 20 looks 40 ahead, while 40
        // would give 70 and is held to 60.
        float lookAhead = PredictionMinDistance + HorizontalSpeed * PredictionSeconds;
        Solver.Pursue(this, MaxSpeed, Maths.Clamp(lookAhead, PredictionMinDistance, PredictionMaxDistance), BodyTransform, Rigidbody);
        Fly(BodyTransform.DirectionToLocal(Solver.TargetVelocity));
        if (Solver.PathIsComplete)
            StopFollowing();
    }
}
