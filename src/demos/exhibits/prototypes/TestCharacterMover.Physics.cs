/*
 * On each physics step, puts the velocity and rotation worked out by the frame code onto the body,
 * then feels for the ground. While the animation travels fast enough, FollowRootMotion sets the
 * velocity instead and the step leaves it alone, as _isMovedByAnimation tells it.
 */
using Tarnwick.Engine.Physics;

// What each step does to the body.
public sealed partial class TestCharacterMover
{
    private const float DirectWithinDegrees = 50f;
    private const float GroundStick = 2.5f;
    private const float ReachOnGround = 1.2f, ReachInAir = 1.01f;
    private const float LeastRootSpeed = 0.1f;

    private bool _isMovedByAnimation;

    public LayerMask GroundMask { get; set; }

    public float ExtraRaycastDistance { get; set; } = 0.01f;

    /// <summary>Above 0, the ground is felt with a ball.</summary>
    public float RaycastRadius { get; set; }

    public bool IgnoresRootMotion { get; set; }

    public bool isGrounded { get; private set; } = true;

    public void ResetPhysics()
    {
        if (Rigb.IsAlive())
            (Rigb.IsKinematic, Rigb.DetectsCollisions) = (false, true);
    }

    public void CheckGroundedState()
    {
        // The animator hears of the ground just when the answer changes.
        if (DoRaycasting() == isGrounded)
            return;

        isGrounded = !isGrounded;
        BodyAnimator?.Set(Grounded, isGrounded);
    }

    public bool DoRaycasting()
    {
        // The cast starts 1 above the position. By default it reaches 0.21 below the feet on the
        // ground but 0.02 in the air, so small bumps do not flip the state.
        Vector3 from = Transform.Position + Transform.Up;
        float reach = ExtraRaycastDistance + (isGrounded ? ReachOnGround : ReachInAir);
        return RaycastRadius <= 0f
            ? Cast.Ray(from, Vector3.Down, out _, reach, GroundMask, Triggers.Ignore)
            : Cast.Sphere(from, RaycastRadius, Vector3.Down, out _, reach - RaycastRadius / 2f, GroundMask, Triggers.Ignore);
    }

    protected override void EachPhysicsStep()
    {
        if (Rigb.IfAlive() is not { } body)
            return;

        if (!_isMovedByAnimation && !body.IsKinematic)
        {
            Vector3 ahead = body.Rotation * Vector3.Forward * currentWorldAccel.Length();
            // The vertical speed stays the body's own, less a small pull on the ground that holds
            // it down on slopes.
            float rise = body.Velocity.Y - (isGrounded ? GroundStick * Clock.DeltaTime : 0f);
            body.Velocity = Maths.Lerp(currentWorldAccel, ahead, Directness(body)) with { Y = rise };
        }

        if (FixedRotation)
            body.Rotation = _targetRotation;
        else
            body.AngularVelocity = BodyMotion.TurnBetween(body.Rotation, _targetRotation) / Clock.DeltaTime;

        CheckGroundedState();
    }

    private float Directness(Body body)
    {
        // With Interia 1, a gap of 180 degrees gives 0, 115 gives half of DirectMovement and 50
        // gives all of it. With Interia 0 the gap has no effect.
        float gap = MathF.Abs(Maths.DeltaAngle(body.Rotation.Angles.Y, _targetInstantRotation.Angles.Y));
        return DirectMovement * Maths.Lerp(1f, Maths.InverseLerp(180f, DirectWithinDegrees, gap), Interia);
    }

    private void FollowRootMotion()
    {
        // The limit is a speed times the frame's length: in 0.02 seconds the animation must travel
        // more than 0.002.
        _isMovedByAnimation = !IgnoresRootMotion && BodyAnimator!.FrameTravel.Length() > LeastRootSpeed * Clock.RealDeltaTime;
        if (_isMovedByAnimation && Rigb is { IsKinematic: false } body)
            body.Velocity = BodyAnimator!.Velocity with { Y = body.Velocity.Y };
    }
}
