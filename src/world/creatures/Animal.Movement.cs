/*
 * Turns the player's stick into movement of the animal. EachFrame reads the stick relative to the
 * camera, then eases _yaw and _velocity towards what it asks for. DriveBody hands these two to the
 * rigidbody, while Animate shows the animator the wanted direction. FeelForGround sets IsGrounded,
 * on which both the downward pull in DriveBody and the length of its own next probe depend.
 */
using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

// From the stick to a velocity and a heading, and from those to the body and the animator.
public sealed partial class Animal
{
    /// <summary>Top speeds a second.</summary>
    private const float Acceleration = 5f, Braking = 7f;

    /// <summary>
    /// A lerp speed of 0.5 gives 0.255 seconds. At exactly 0 EachFrame does not turn at all.
    /// </summary>
    private const float SlowestTurnSeconds = 0.5f, QuickestTurnSeconds = 0.01f;
    private const float StandstillSquared = 1e-10f;

    /// <summary>Facing further from the wanted way than this, the body carries on more and more as it was going.</summary>
    private const float WellAlignedDegrees = 50f;

    private const float GroundPull = 2.5f;
    /// <summary>
    /// Measured from one unit above the feet, so before any extra distance the probe reaches 0.2
    /// below them on the ground but 0.01 in the air. The slack keeps small bumps from flipping the
    /// flag.
    /// </summary>
    private const float GroundedProbe = 1.2f, AirborneProbe = 1.01f;

    private static readonly MotionId GroundedFlag = "IsGrounded";
    private static readonly MotionId VelocityX = "MovementVelocityX";
    private static readonly MotionId VelocityZ = "MovementVelocityZ";
    private static readonly MotionId SpeedScale = "MovementSpeedScale";

    [Authored] internal float _movementSpeedScale;
    [Authored] internal float _movementSpeed;

    /// <summary>How much the velocity is bent towards the way the body faces, 0 to 1.</summary>
    [Authored] internal float _movementDirectAmount;

    /// <summary>From an eased change of velocity at 0 to a steady one at 1.</summary>
    [Authored] internal float _movementInertiaAmount;
    [Authored] internal bool _movementRotationEnabled;
    [Authored] internal float _movementRotationLerpSpeed;
    [Authored] internal bool _movementRotationUseRigidbodyRotation;
    [Authored] internal LayerMask _groundCheckLayerMask;

    /// <summary>0 probes with a ray.</summary>
    [Authored] internal float _groundCheckRaycastRadius;
    [Authored] internal float _groundCheckExtraRaycastDistance;
    [Authored] internal float _animatorMovementVelocityLerpSpeed;

    private Vector3 _worldDirection;
    private Vector3 _velocity;
    private Vector3 _animationVelocity;
    private float _wantedYaw;
    private float _yaw;
    /// <summary>
    /// SmoothDampAngle carries its turning speed from frame to frame in this field.
    /// </summary>
    private float _yawRate;
    private bool _turnsOnTheSpot;

    /// <summary>Turns that way by and by, even from a standstill.</summary>
    public void SetMovementTargetRotation(Vector3 direction) => (_wantedYaw, _turnsOnTheSpot) = (direction.Yaw, true);

    /// <summary>Turns that way at once.</summary>
    public void SetMovementRotation(Vector3 direction) => _yaw = _wantedYaw = direction.Yaw;

    protected override void EachFrame()
    {
        ReadStick();
        if (_movementRotationLerpSpeed > 0f && (_turnsOnTheSpot || _velocity.LengthSquared() >= StandstillSquared))
        {
            float seconds = Maths.Lerp(SlowestTurnSeconds, QuickestTurnSeconds, _movementRotationLerpSpeed);
            _yaw = Maths.SmoothDampAngle(_yaw, _wantedYaw, ref _yawRate, seconds);
        }

        Vector3 wanted = _worldDirection * _movementSpeed;
        // The same number serves as a share for Slerp and as a step for MoveTowards. At speed 4
        // and 0.02 seconds it is 0.4 when accelerating: 40% of the remaining way, or 0.4 units a
        // second. The steady kind thus takes 0.2 seconds from rest to full speed, whatever that
        // speed is.
        float change = (_worldDirection == Vector3.Zero ? Braking : Acceleration) * _movementSpeed * Clock.DeltaTime;
        Vector3 eased = Maths.Slerp(_velocity, wanted, Maths.Clamp01(change));
        _velocity = Maths.Lerp(eased, Maths.MoveTowards(_velocity, wanted, change), _movementInertiaAmount);
    }

    private void ReadStick()
    {
        // Normalizing gives a slight tilt the same full speed as a whole one. While the animal may
        // not walk, the zero makes it brake rather than stop dead.
        Vector2 stick = IsPerformingAction || !IsStanding || IsCrouching ? Vector2.Zero : Input.Movement.Normalized;
        float viewYaw = Camera.Main?.Transform.Forward.Yaw ?? 0f;
        _worldDirection = Quaternion.FromAngles(0f, viewYaw, 0f) * new Vector3(stick.X, 0f, stick.Y);
        // A centred stick leaves the wanted yaw alone, so a turn asked for by
        // SetMovementTargetRotation can finish.
        if (_worldDirection != Vector3.Zero)
            (_wantedYaw, _turnsOnTheSpot) = (_worldDirection.Yaw, false);
    }

    private void DriveBody()
    {
        if (_rigidbody.IsKinematic)
            return;

        Vector3 facing = _rigidbody.Rotation * Vector3.Forward;
        // Gives 1 at 50 degrees off, 0.5 at 115 and 0 at 180. The inertia amount decides how far
        // this weakens the bend towards the facing: at 0 not at all.
        float alignment = Maths.InverseLerp(180f, WellAlignedDegrees, MathF.Abs(Maths.DeltaAngle(facing.Yaw, _wantedYaw)));
        float directAmount = _movementDirectAmount * Maths.Lerp(1f, alignment, _movementInertiaAmount);
        // The vertical speed stays with the physics, apart from a small pull that holds a grounded
        // body down, 0.05 in a step of 0.02 seconds.
        float climb = _rigidbody.Velocity.Y - (IsGrounded ? GroundPull * Clock.DeltaTime : 0f);
        // Under root motion the velocity is left alone, though the rotation below is still
        // applied.
        if (!Animator.AppliesRootMotion)
            _rigidbody.Velocity = Maths.Lerp(_velocity, facing * _velocity.Length(), directAmount) with { Y = climb };

        if (!_movementRotationEnabled)
            return;

        var rotation = Quaternion.FromAngles(0f, _yaw, 0f);
        if (_movementRotationUseRigidbodyRotation)
            _rigidbody.Rotation = rotation;
        else
            _rigidbody.SpinTo(rotation);
    }

    private void Animate()
    {
        float share = _animatorMovementVelocityLerpSpeed * Clock.DeltaTime;
        // Taken from the stick and not from the real velocity, so the legs keep walking against a
        // wall. In local axes, a body not yet turned shows a sidestep.
        _animationVelocity = Maths.Lerp(_animationVelocity, Transform.DirectionToLocal(_worldDirection), share);
        Animator.Set(VelocityX, _animationVelocity.X);
        Animator.Set(VelocityZ, _animationVelocity.Z);
        Animator.Set(SpeedScale, _movementSpeedScale);
    }

    private void FeelForGround()
    {
        (Vector3 up, float radius) = (Transform.Up, _groundCheckRaycastRadius);
        Vector3 origin = Transform.Position + up;
        float length = (IsGrounded ? GroundedProbe : AirborneProbe) + _groundCheckExtraRaycastDistance;
        // The sphere's centre travels half a radius less than the ray would: with a radius of 0.2,
        // a length of 1.2 becomes 1.1.
        IsGrounded = radius <= 0f
            ? Cast.Ray(origin, -up, out _, length, _groundCheckLayerMask, Triggers.Ignore)
            : Cast.Sphere(origin, radius, -up, out _, length - radius / 2f, _groundCheckLayerMask, Triggers.Ignore);
        Animator.Set(GroundedFlag, IsGrounded);
    }
}
