/*
 * Moves a body in two rhythms: each frame checks the ground, reads the keys, jumps and limits the
 * speed, and each physics step pushes along the input stored last. The rotation is frozen on all
 * axes, so contacts can't tip the body, and _orientation alone gives the directions.
 */
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>Walks a body by the keyboard alone, without a player.</summary>
public sealed class PlayerMovementTutorial : Component
{
    private const float GroundMargin = 0.3f;

    [Authored] internal float _moveSpeed;
    [Authored] internal float _groundDrag;
    [Authored] internal float _jumpForce;
    [Authored] internal float _jumpCooldown;
    [Authored] internal float _airMultiplier;
    [Authored] internal Key _jumpKey = Key.Space;
    [Authored] internal float _playerHeight;
    [Authored] internal LayerMask _whatIsGround;
    [Authored] internal Transform _orientation = null!;

    private Body _body = null!;
    private Vector2 _input;
    private bool _isGrounded;
    private float _nextJumpTime;

    protected override void WhenStarted()
    {
        _body = Require<Body>();
        _body.FrozenRotation = Axes.X | Axes.Y | Axes.Z;
    }

    protected override void EachFrame()
    {
        // With a height of 2 the ray reaches 2 / 2 + 0.3 = 1.3 units down from the transform.
        _isGrounded = Cast.Ray(Transform.Position, Vector3.Down, out _, _playerHeight / 2f + GroundMargin, _whatIsGround, Triggers.Ignore);
        _input = new Vector2(InputAxes.Read("Horizontal"), InputAxes.Read("Vertical"));
        if (Keyboard.IsHeld(_jumpKey) && _isGrounded && Clock.Time >= _nextJumpTime)
        {
            // A held key jumps again after the cooldown, which also bars a second jump while the
            // ray still reaches the ground.
            _nextJumpTime = Clock.Time + _jumpCooldown;
            _body.Hop(_jumpForce);
        }

        _body.LimitPace(_moveSpeed);
        _body.LinearDamping = _isGrounded ? _groundDrag : 0f;
    }

    protected override void EachPhysicsStep() =>
        _body.PushAlong(_orientation.Forward * _input.Y + _orientation.Right * _input.X, _moveSpeed, _isGrounded ? 1f : _airMultiplier);
}
