/*
 * Move, Crouch and Strafe only store what is wanted. Each physics step feels for the ground and,
 * when the body stands on it, sets the velocity from those wishes; each frame derives the movement
 * state and passes it to the animator. A jump adds an impulse and suspends the ground's hold for a
 * moment, or the next physics step would overwrite it.
 */
namespace Game.Character;

using Tarnwick.Engine.Physics;

public enum MovementState { Standing, Walking, Crouching, Straifing, Falling, Jumping }

/// <summary>Walks a character that is one rigid body, and tells its animator how it moves.</summary>
public sealed class CharacterMovement : CharacterCapability, ICharacterMovement
{
    /// <summary>A character this little above the ground is not yet shown in the air.</summary>
    private const float AirMargin = 0.7f;
    private const float TakeOffSeconds = 0.1f;
    private const float SlowestWalk = 0.1f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Transform _orientation = null!;
    [Authored] internal Transform _crouchPosition = null!;
    [Authored] internal LayerMask _groundLayers;
    [Authored] internal float _height;
    [Authored] internal float _groundCastSphereRadius;
    [Authored] internal float _slopeAngle;
    [Authored] internal float _speed;
    [Authored] internal float _crouchSpeed;
    [Authored] internal float _groundCheckOffset = 0.1f;
    [Authored] internal float _jumpForce;
    [Authored] internal float _movementSmooth;
    [Authored] internal float _rotationSmooth;
    [Authored] internal float _crouchSmooth;
    [Authored] internal Vector3 _standOrientationPosition;
    [Authored] internal Vector3 _crouchOrientationPosition;

    private Routine? _slopePausing;
    private RayHit _groundHit;
    private Vector2 _shownInput;
    private bool _isGrounded;
    private bool _isStraifing;
    private bool _inAir;

    public event Action<bool>? CrouchStateChanged;

    public event Action<bool>? StrafeStateChanged;

    public event Action? Jumped;

    /// <summary>Never raised: listen to <see cref="CrouchStateChanged"/>.</summary>
    public event Action<bool>? CrouchChanged { add { } remove { } }

    public override string Name => "CHARACTER MOVEMENT";

    public Body Rigidbody => _rigidbody;

    public MovementState CurentMovementState { get; private set; }

    /// <summary>A level unit vector, or zero.</summary>
    public Vector3 MoveDirection { get; private set; }

    public Vector3 LocalMoveDirection => _orientation.DirectionToLocal(MoveDirection);

    public bool IsCrouching { get; private set; }

    /// <summary>For callers to honour.</summary>
    public bool CrouchBlocked { get; set; }

    /// <summary>
    /// True for TakeOffSeconds after a jump, while the ground may still be within reach of the
    /// probe.
    /// </summary>
    private bool IsTakingOff => _slopePausing is { IsRunning: true };

    /// <summary>The direction is always the world's.</summary>
    public void Move(Vector3 direction, bool local) => MoveDirection = direction.Horizontal.Normalized;

    /// <summary>
    /// Height is dropped, so a point straight above or below gives no direction to walk in.
    /// </summary>
    public void MoveToPoint(Vector3 point) => Move(point - _orientation.Position, local: false);

    public void StopMoving() => MoveDirection = Vector3.Zero;

    /// <summary>
    /// The event is raised even when the value stays the same. The crouch point itself follows
    /// gradually in EachFrame.
    /// </summary>
    public void Crouch(bool isCrouching)
    {
        IsCrouching = isCrouching;
        CrouchStateChanged?.Invoke(isCrouching);
    }

    public void Strafe(bool isStrafing)
    {
        _isStraifing = isStrafing;
        StrafeStateChanged?.Invoke(isStrafing);
    }

    public void Jump()
    {
        // Being grounded is not enough: just after a jump the probe can still touch the ground,
        // and a second impulse would be added.
        if (!_isGrounded || IsTakingOff)
            return;

        // A crouching character only stands up, and needs a second call to leap.
        if (IsCrouching)
        {
            Crouch(false);
            return;
        }

        // Drops vertical speed, so that a jump made while walking up or down a slope rises as high
        // as one from level ground.
        _rigidbody.Velocity = _rigidbody.Velocity.Horizontal;
        _rigidbody.AddForce(Vector3.Up * _jumpForce, ForceKind.Impulse);
        _characterAnimator.Jump();
        _characterAnimator.SetAirState(true);
        _slopePausing = StartRoutine(PauseSlope());
        Jumped?.Invoke();
    }

    public void SetJumpForce(float force) => _jumpForce = force;

    public void RotateTo(Vector3 point)
    {
        Transform body = _characterAnimator.Transform;
        // A character that stands still without strafing does not turn. A point straight above or
        // below has no level direction to look in, and is ignored.
        if ((_isStraifing || MoveDirection != Vector3.Zero) && (point - body.Position).Horizontal is { HasDirection: true } direction)
            body.Rotation = Maths.Slerp(body.Rotation, Quaternion.Looking(direction), Clock.DeltaTime * _rotationSmooth);
    }

    void IMoveable.Move(Vector2 input)
    {
        // This unit takes directions in the world only.
    }

    void ICroucheable.SwitchCrouch()
    {
        // It has to be told which way.
    }

    void IRestoreable.Restore()
    {
        // Nothing of it wears out.
    }

    protected override void EachPhysicsStep()
    {
        // The cast moves the sphere's centre, so its radius is taken off for the bottom to end at
        // the wanted depth. Height 2, offset 0.1 and radius 0.3 give a reach of 0.8, with the
        // bottom 1.1 below the orientation point.
        float reach = _height / 2f + _groundCheckOffset - _groundCastSphereRadius;
        _isGrounded = FeelGround(reach, out _groundHit);
        // A longer probe runs only when the first finds nothing. With the reach of 0.8 it goes to
        // 1.5, and ground found between the two leaves the body ungrounded but not shown in the
        // air, as on a small step down.
        _inAir = !_isGrounded && !FeelGround(reach + AirMargin, out _);
        // Off the ground the velocity is left to physics, so falls and leaps keep their momentum.
        // Dividing by the time scale keeps the pace in slow motion: speed 3 at scale 0.5 becomes
        // 6. A scale of zero is shut out, as it would divide by zero.
        if (_isGrounded && !IsTakingOff && !_rigidbody.IsKinematic && Clock.Scale > 0f)
            _rigidbody.Velocity = MovementVelocity() / Clock.Scale;
    }

    protected override void EachFrame()
    {
        CurentMovementState = StateOfBody();
        Vector3 local = LocalMoveDirection.Normalized;
        // The shown input trails the real one, so that the animation blends between directions and
        // does not snap.
        _shownInput = Maths.Lerp(_shownInput, new Vector2(local.X, local.Z), Clock.DeltaTime * _movementSmooth);
        _characterAnimator.SetMovementInput(_shownInput);
        _characterAnimator.SetCrouchState(IsCrouching);
        _characterAnimator.SetAirState(_inAir);
        _characterAnimator.SetStrafeState(_isStraifing);

        Vector3 wanted = IsCrouching ? _crouchOrientationPosition : _standOrientationPosition;
        // The clamp stops a long frame from overshooting: a smoothing of 10 over 0.2 seconds gives
        // 2, which counts as 1 and lands on the target.
        _crouchPosition.LocalPosition = Maths.Lerp(_crouchPosition.LocalPosition, wanted, Maths.Clamp01(_crouchSmooth * Clock.DeltaTime));
    }

    /// <summary>Gives a jump the time to lift the body before the ground holds it again.</summary>
    private static IEnumerator<Wait> PauseSlope()
    {
        yield return Wait.Seconds(TakeOffSeconds);
    }

    private bool FeelGround(float reach, out RayHit hit) =>
        Cast.Sphere(_orientation.Position, _groundCastSphereRadius, Vector3.Down, out hit, reach, _groundLayers, Triggers.Ignore);

    private Vector3 MovementVelocity()
    {
        // Walking speed is also the ceiling for crouching: a crouch speed of 5 with a speed of 3
        // gives 3.
        Vector3 velocity = (MoveDirection * (IsCrouching ? _crouchSpeed : _speed)).ClampedTo(_speed);
        Vector3 normal = _groundHit.Normal;
        // Turns the velocity along the ground without changing its length, so that the body
        // follows a slope. With a limit of 45, ground at 30 degrees is followed, while at 50 the
        // velocity stays level.
        return Maths.Angle(Vector3.Up, normal) < _slopeAngle ? Quaternion.FromTo(Vector3.Up, normal) * velocity : velocity;
    }

    private MovementState StateOfBody()
    {
        Vector3 velocity = _rigidbody.Velocity;
        // Judged by the body and not by the order to jump: anything that rises off the ground
        // counts as jumping, and a vertical speed of exactly zero as falling.
        if (!_isGrounded)
            return velocity.Y > 0f ? MovementState.Jumping : MovementState.Falling;

        // Measures the real velocity, so a character that pushes against a wall without moving
        // counts as standing.
        if (velocity.Length() <= SlowestWalk)
            return MovementState.Standing;

        return IsCrouching ? MovementState.Crouching : MovementState.Walking;
    }
}
