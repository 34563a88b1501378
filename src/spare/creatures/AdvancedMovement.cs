/*
 * Plans a horizontal velocity each frame and applies it to the body each physics step. EachFrame
 * turns the input into a direction, smooths the yaw and eases currentWorldAccel towards the wanted
 * velocity. EachPhysicsStep bends that velocity towards the body's facing, writes velocity and
 * rotation to Rigb and then probes for ground. While the animator's root motion carries the body,
 * the velocity is not written, but the rotation still is.
 */
namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>Moves a body over the ground with inertia and smoothed turning. Only <see cref="MoveInput"/> steers it.</summary>
public sealed class AdvancedMovement : Component, IMovement
{
    private const float MaxSpin = 30f;
    private const float SpeedingUp = 5f;
    private const float SlowingDown = 7f;
    private const float GroundPull = 2.5f;
    private const float ProbeToKeepGround = 1.2f;
    private const float ProbeToFindGround = 1.01f;
    private const float SlowestRootMotion = 0.1f;

    private Quaternion _targetRotation = Quaternion.Identity;
    /// <summary>
    /// The goal of the turn. _targetRotation holds the smoothed yaw on the way there, and that is
    /// what the physics step applies.
    /// </summary>
    private Quaternion _targetInstantRotation = Quaternion.Identity;
    private float _rotationAngle;
    private float _rotationRate;
    private bool _wasRootMotion;
    private bool _hasStarted;

    public Body Rigb { get; set; } = null!;

    public float MovementSpeed { get; set; } = 2f;

    /// <summary>0 does not turn at all, 1 turns almost at once.</summary>
    public float RotateToSpeed { get; set; } = 0.8f;

    public bool FixedRotation { get; set; } = true;

    /// <summary>How far the velocity is bent towards the way the body faces, 0 to 1.</summary>
    public float DirectMovement { get; set; }

    /// <summary>
    /// Runs from 0 to 1. At 1 the velocity changes in a straight line at a steady rate; lower
    /// values mix in a Slerp and weaken the effect of being off course on the bend.
    /// </summary>
    public float Interia { get; set; } = 1f;

    public LayerMask GroundMask { get; set; }

    public float ExtraRaycastDistance { get; set; } = 0.01f;

    public float RaycastRadius { get; set; }

    public RigAnimator? BodyAnimator { get; set; }

    /// <summary>An animator flag that freezes the input while it is on.</summary>
    public MotionId IsBusyProperty { get; set; }

    public bool DisableRootMotion { get; set; }

    public bool UpdateInput { get; set; } = true;

    /// <summary>Along the world's X and Z.</summary>
    public Vector2 MoveInput { get; set; }

    public Vector2 moveDirectionLocalNonZero { get; set; }

    public Vector3 moveDirectionWorld { get; set; }

    /// <summary>The horizontal velocity that is planned.</summary>
    public Vector3 currentWorldAccel { get; set; }

    public bool isGrounded { get; private set; } = true;

    public Transform MoveTarget { get; set; } = null!;

    public void Move(Vector2 input)
    {
    }

    public void Stop(bool immediate)
    {
    }

    public void Jump()
    {
    }

    /// <summary>
    /// Sets the smoothed angle along with the goal, so the turn is not eased. Only the yaw of the
    /// direction reaches _targetRotation.
    /// </summary>
    public void SetRotation(Vector3 dir)
    {
        _targetInstantRotation = Quaternion.Looking(dir);
        _rotationAngle = _targetInstantRotation.Angles.Y;
        _targetRotation = Quaternion.FromAngles(0f, _rotationAngle, 0f);
    }

    public void SetTargetRotation(Vector3 dir)
    {
        _targetInstantRotation = Quaternion.Looking(dir);

        // Only a moving body turns.
        if (currentWorldAccel == Vector3.Zero)
            currentWorldAccel = new Vector3(1e-7f, 0f, 0f);
    }

    /// <summary>Holds for one frame, and only while <see cref="UpdateInput"/> is off.</summary>
    public void MoveTowards(Vector3 wPos, bool setDir = true)
    {
        moveDirectionWorld = (wPos - Transform.Position).Horizontal.Normalized;
        if (setDir)
            SetTargetRotation(moveDirectionWorld);
    }

    public void Reset()
    {
        TakeRotation();
        currentWorldAccel = Vector3.Zero;
        (Rigb.IsKinematic, Rigb.DetectsCollisions) = (false, true);
        // Starts from the animator's own flag, so that CheckGround writes to the animator only if
        // the probe disagrees with it.
        isGrounded = BodyAnimator?.Flag(MotionParameters.Grounded) ?? true;
        CheckGround();
    }

    public void ResetStates() => isGrounded = true;

    protected override void WhenEnabled()
    {
        BodyAnimator?.RootMoved += FollowRootMotion;
        // On the first enable WhenStarted has not run yet and Rigb may still be unset, so only
        // later enables reset.
        if (_hasStarted)
            Reset();
    }

    protected override void WhenStarted()
    {
        _hasStarted = true;
        Rigb ??= Require<Body>();
        (Rigb.MaxSpin, Rigb.Interpolates, Rigb.FrozenRotation) = (MaxSpin, true, Axes.X | Axes.Z);
        TakeRotation();
        BodyAnimator?.Set(MotionParameters.Grounded, true);
    }

    protected override void WhenDisabled() => BodyAnimator?.RootMoved -= FollowRootMotion;

    protected override void EachFrame()
    {
        if (!Rigb.IsAlive())
            return;

        ReadInput();
        if (RotateToSpeed > 0f && currentWorldAccel != Vector3.Zero)
        {
            // A higher RotateToSpeed means a shorter smoothing time: the default 0.8 gives 0.5 -
            // 0.49 * 0.8 = 0.108 seconds.
            float smoothTime = Maths.Lerp(0.5f, 0.01f, RotateToSpeed);
            _rotationAngle = Maths.SmoothDampAngle(_rotationAngle, _targetInstantRotation.Angles.Y, ref _rotationRate, smoothTime);
            _targetRotation = Quaternion.FromAngles(0f, _rotationAngle, 0f);
        }

        Accelerate();
        moveDirectionWorld = Vector3.Zero;
    }

    protected override void EachPhysicsStep()
    {
        if (!Rigb.IsAlive())
            return;

        if (!_wasRootMotion && !Rigb.IsKinematic)
        {
            float offCourse = MathF.Abs(Maths.DeltaAngle(_targetInstantRotation.Angles.Y, Rigb.Rotation.Angles.Y));
            // With DirectMovement and Interia both 1, the bend is full up to 50 degrees off
            // course, (180 - 115) / 130 = 0.5 at 115 degrees and 0 at 180. With Interia 0 the
            // angle has no effect.
            float bend = DirectMovement * Maths.Lerp(1f, MathF.Min((180f - offCourse) / 130f, 1f), Interia);
            Vector3 velocity = Maths.Lerp(currentWorldAccel, Transform.Forward * currentWorldAccel.Length(), bend);
            // The height part comes from the body, so falling goes on undisturbed; on the ground a
            // small extra pull is added at each step.
            Rigb.Velocity = velocity with { Y = Rigb.Velocity.Y - (isGrounded ? GroundPull * Clock.Step : 0f) };
        }

        if (FixedRotation)
            Rigb.Rotation = _targetRotation;
        else
            Rigb.SpinTo(_targetRotation);

        CheckGround();
    }

    private void TakeRotation()
    {
        _targetRotation = _targetInstantRotation = Transform.Rotation;
        _rotationAngle = Transform.Angles.Y;
    }

    /// <summary>
    /// A busy animator clears the direction, so the body slows down rather than halting at once.
    /// With UpdateInput off, the direction left by MoveTowards stands. Zero input keeps the last
    /// rotation goal.
    /// </summary>
    private void ReadInput()
    {
        if (!IsBusyProperty.IsNone && BodyAnimator?.Flag(IsBusyProperty) == true)
        {
            moveDirectionWorld = Vector3.Zero;
        }
        else if (UpdateInput)
        {
            Vector2 input = MoveInput.Normalized;
            moveDirectionWorld = new Vector3(input.X, 0f, input.Y);
            if (input.HasDirection)
                (moveDirectionLocalNonZero, _targetInstantRotation) = (input, Quaternion.Looking(moveDirectionWorld));
        }
    }

    private void Accelerate()
    {
        bool isMoving = moveDirectionWorld != Vector3.Zero;
        Vector3 wanted = moveDirectionWorld * MovementSpeed;
        // At speed 2 and a frame of 0.02 seconds this is 0.2 when moving, so full speed takes 10
        // frames. The step scales with MovementSpeed, so that time, a fifth of a second, is the
        // same at any speed.
        float change = MovementSpeed * Clock.DeltaTime * (isMoving ? SpeedingUp : SlowingDown);
        Vector3 straight = Maths.MoveTowards(currentWorldAccel, wanted, change);
        // Below full Interia, the same change also serves as the fraction of the Slerp.
        currentWorldAccel = Interia < 1f ? Maths.Lerp(Maths.Slerp(currentWorldAccel, wanted, change), straight, Interia) : straight;
        BodyAnimator?.Set(MotionParameters.Moving, isMoving);
        BodyAnimator?.Set(MotionParameters.Speed, currentWorldAccel.Length());
    }

    private void CheckGround()
    {
        Vector3 up = Transform.Up;
        Vector3 origin = Transform.Position + up;
        // The probe starts one unit above the position. With the default extra distance a ray
        // reaches 0.21 below it while grounded but only 0.02 while airborne, so small dips do not
        // end the grounded state.
        float length = ExtraRaycastDistance + (isGrounded ? ProbeToKeepGround : ProbeToFindGround);
        bool isFound = RaycastRadius > 0f
            ? Cast.Sphere(origin, RaycastRadius, -up, out _, length - RaycastRadius / 2f, GroundMask, Triggers.Ignore)
            : Cast.Ray(origin, -up, out _, length, GroundMask, Triggers.Ignore);
        if (isFound == isGrounded)
            return;

        isGrounded = isFound;
        BodyAnimator?.Set(MotionParameters.Grounded, isFound);
    }

    private void FollowRootMotion()
    {
        if (DisableRootMotion)
            return;

        // The limit is a speed: in a frame of 0.02 seconds, travel above 0.002 units counts as
        // root motion. The physics step reads the result.
        _wasRootMotion = BodyAnimator!.FrameTravel.Length() > SlowestRootMotion * Clock.RealDeltaTime;
        BodyAnimator.ApplyRootMotion();
    }
}
