/*
 * Moves the creature's single body by forces. Move and StopMoving only store a direction; each
 * physics step then checks the ground, limits the pace, sets the damping, turns the body and
 * pushes it along. Jump relies on the ground check of the latest step.
 */
using Tarnwick.Engine.Physics;

public abstract partial class SkibidiBody
{
    /// <summary>
    /// The ray starts 1 above the body's position and is 1.3 long, so ground counts down to 0.3
    /// below it. Starting higher keeps the origin out of the floor.
    /// </summary>
    private const float GroundRayStart = 1f, GroundRayLength = 1.3f;
    private const float LeastMoveToTurn = 0.1f;

    [Authored] internal float _moveSpeed;
    [Authored] internal float _groundDrag;
    [Authored] internal float _airMultiplier;
    [Authored] internal float _rotationLerp;
    [Authored] internal float _jumpForce;
    [Authored] internal float _jumpCooldown;
    [Authored] internal LayerMask _whatIsGround;

    private Vector3 _moveDirection;
    private bool _isGrounded;
    private float _nextJumpTime;

    public event Action? Jumped { add { } remove { } }

    /// <summary>The direction is always the world's.</summary>
    public void Move(Vector3 direction, bool local) => _moveDirection = direction;

    public void StopMoving() => _moveDirection = Vector3.Zero;

    public void SetJumpForce(float force) => _jumpForce = force;

    public void SetMoveSpeed(float speed) => _moveSpeed = speed;

    public void Jump()
    {
        // Calls that come too early, in the air or after death are dropped, not saved for later.
        if (Clock.Time < _nextJumpTime || !_isGrounded || IsHealthEnded)
            return;

        _nextJumpTime = Clock.Time + _jumpCooldown;
        _rigidbody.Hop(_jumpForce);
    }

    void IMoveable.Move(Vector2 input)
    {
        // It moves by directions only.
    }

    void ILookable.LookAt(Vector3 point)
    {
        // It looks where its head's target is.
    }

    void ILookable.LookInput(Vector3 input)
    {
    }

    protected override void EachPhysicsStep()
    {
        if (IsHealthEnded)
            return;

        Vector3 above = _rigidbody.Position + Vector3.Up * GroundRayStart;
        _isGrounded = Cast.Ray(above, Vector3.Down, out _, GroundRayLength, _whatIsGround, Triggers.Ignore);
        _rigidbody.LimitPace(_moveSpeed);
        // There is no damping in the air, where it would slow the fall as well.
        _rigidbody.LinearDamping = _isGrounded ? _groundDrag : 0f;

        // In combat the creature faces its look point while still moving in its own direction, so
        // it can step sideways or back.
        if (CombatMode)
            TurnTowards(LookPoint - _rigidbody.Position);
        else if (_moveDirection.Length() > LeastMoveToTurn)
            TurnTowards(_moveDirection);

        // PushAlong normalises the direction, so its length does not matter. The acceleration is
        // five times the speed: 1000 at a speed of 200 on the ground, scaled by the air multiplier
        // off it.
        _rigidbody.PushAlong(_moveDirection.Horizontal, _moveSpeed, _isGrounded ? 1f : _airMultiplier);
    }

    private void TurnTowards(Vector3 direction)
    {
        // A target straight above or below leaves no level heading, and the rotation is then kept.
        // Clamping the share to 1 stops a large step from turning past the heading.
        if (direction.Horizontal is { HasDirection: true } heading)
            _rigidbody.Rotation = Maths.Lerp(_rigidbody.Rotation, Quaternion.Looking(heading), Maths.Clamp01(Clock.Step * _rotationLerp));
    }
}
