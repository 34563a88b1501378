using Tarnwick.Engine.Physics;

/// <summary>Holds a free body to a target: by its velocity for the place, and by a damped torque for the rotation.</summary>
public sealed class PinRigidbodyByForce : Component
{
    private const float SnapDistance = 0.005f;
    private const float FullPullDegrees = 2f, PullPerDegree = 0.25f;
    private const float SpringPerStrength = 90f, Damping = 50f;

    [Authored] internal Body body = null!;
    [Authored] internal Transform moveTo = null!;
    [Authored] internal bool pin;
    [Authored] internal float followPositionStrength;
    [Authored] internal float followRotationStrength;

    /// <summary>The body is to be to its parent as the target is to its own.</summary>
    [Authored] internal bool pinInLocalSpace;

    public void StartPining() => pin = true;

    public void StopPinning() => pin = false;

    protected override void EachPhysicsStep()
    {
        if (!pin)
            return;

        Pose goal = pinInLocalSpace ? body.Transform.LocalPoseOf(moveTo) : moveTo.Pose;
        MoveTo(goal.Position);
        TorqueTo(goal.Rotation);
    }

    private void MoveTo(Vector3 point)
    {
        if (Vector3.Distance(point, body.Position) < SnapDistance)
            body.Position = point;

        body.Velocity = (point - body.Position) * followPositionStrength;
    }

    private void TorqueTo(Quaternion target)
    {
        Quaternion now = body.Rotation;
        Quaternion next = Maths.Lerp(now, target, MathF.Min(Maths.Angle(now, target), FullPullDegrees) * PullPerDegree);
        Vector3 wanted = BodyMotion.TurnBetween(now, next) * (followRotationStrength * SpringPerStrength) - body.AngularVelocity * Damping;
        Quaternion axes = now * body.InertiaAxes;
        body.AddTorque(axes * (body.Inertia * (axes.Inverted * wanted)));
    }
}
