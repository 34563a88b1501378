namespace Tarnwick.Toolkit.Rails;

using Tarnwick.Engine.Physics;

/// <summary>
/// A free body that slides on frictionless wheels and is steered along any <see cref="Railway"/> that it stands on. The flanges hold
/// only so much, so a hard enough shove derails it. Its origin is on the ground, midway between its ends.
/// </summary>
public abstract class RailVehicle : Component
{
    private const float Stiffness = 8f;
    private const float WidestMiss = 0.7f;
    private const float LeastAlignment = 0.85f;

    /// <summary>In metres a second squared, as are the other strengths here.</summary>
    private const float FlangeGrip = 45f;
    private const float DerailedDrag = 7f;
    private const float RollingDrag = 0.6f;
    private const float GroundReach = 0.3f;

    public Body Body { get; set; } = null!;

    /// <summary>The axles. Each carries the ball colliders that hold the vehicle up, and is turned for show.</summary>
    public List<Transform> Wheels { get; set; } = [];

    public float WheelRadius { get; set; } = 0.5f;

    /// <summary>From coupler to coupler.</summary>
    public float Length { get; set; } = 8f;

    /// <summary>Whether it may be joined to another vehicle, at either end.</summary>
    public bool IsCouplingEnabled { get; set; } = true;

    public bool IsOnRails { get; private set; }

    /// <summary>Along its own forward axis.</summary>
    public float Speed => Vector3.Dot(Body.Velocity, Transform.Forward);

    public Wagon? Follower { get => field.IfAlive(); internal set; }

    internal Vector3 FrontCoupler => Body.Position + Transform.Forward * (Length / 2f);

    internal Vector3 RearCoupler => Body.Position - Transform.Forward * (Length / 2f);

    private bool HasWheels => Wheels[0].Get<SphereCollider>() is { IsEnabled: true };

    /// <summary>The speed that it should have after a step on the rails.</summary>
    protected virtual float NextSpeed(float step) => Maths.MoveTowards(Speed, 0f, RollingDrag * step);

    protected override void EachPhysicsStep()
    {
        IsOnRails = HasWheels && !Body.IsKinematic && TryFollowRails();
        if (IsOnRails)
            Body.AddForce(Transform.Forward * (NextSpeed(Clock.Step) - Speed), ForceKind.VelocityChange);
        else if (Cast.Ray(Body.Position + Vector3.Up * GroundReach, Vector3.Down, out _, GroundReach * 2f, triggers: Triggers.Ignore))
            Body.AddForce(-Body.Velocity.Horizontal.ClampedTo(DerailedDrag * Clock.Step), ForceKind.VelocityChange);
    }

    protected override void EachFrame()
    {
        if (!IsOnRails)
            return;

        var turn = new Vector3(Speed / WheelRadius * Maths.RadiansToDegrees * Clock.DeltaTime, 0f, 0f);
        foreach (Transform wheel in Wheels)
        {
            foreach (Transform look in wheel.ChildSpan)
                look.Turn(turn);
        }
    }

    private bool TryFollowRails()
    {
        if (Railway.Near(Body.Position, WidestMiss, out float place) is not { } railway)
            return false;

        // Like its bogies, it lies on a chord of the curve.
        (Vector3 ahead, Vector3 behind) = (railway.PointAt(place + Length / 3f), railway.PointAt(place - Length / 3f));
        Vector3 way = (ahead - behind).Normalized;
        float alignment = Vector3.Dot(way, Transform.Forward);
        if (MathF.Abs(alignment) < LeastAlignment || Transform.Up.Y < LeastAlignment)
            return false;

        var across = Vector3.Cross(Vector3.Up, way);
        float slip = Vector3.Dot(((ahead + behind) / 2f - Body.Position) * Stiffness - Body.Velocity, across);
        float grip = FlangeGrip * Clock.Step;
        Body.AddForce(across * Maths.Clamp(slip, -grip, grip), ForceKind.VelocityChange);

        float error = Maths.SignedAngle(Transform.Forward, way * Maths.Sign(alignment), Vector3.Up) * Maths.DegreesToRadians;
        Body.AngularVelocity = Body.AngularVelocity with { Y = error * Stiffness * 2f };
        return true;
    }
}
