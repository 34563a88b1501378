/*
 * Each frame feels for the ground, jumps, caps the speed and sets the drag, while each physics
 * step pushes the body the way the keys point. The two halves share _grounded, which the frame
 * writes and the step reads to weaken the push in the air.
 */
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;

/// <summary>Walks and jumps a body, whose origin is at its middle, by the keyboard.</summary>
public sealed class OldPlayerMovement : Component
{
    private const float GroundReach = 0.3f;

    [Authored] internal float moveSpeed;
    [Authored] internal float groundDrag;
    [Authored] internal float jumpForce;
    [Authored] internal float jumpCooldown;
    [Authored] internal float airMultiplier;
    [Authored] internal Key jumpKey = Key.Space;
    [Authored] internal float playerHeight;
    [Authored] internal LayerMask whatIsGround;
    [Authored] internal Transform orientation = null!;

    private float _readyToJumpAt;
    private bool _grounded;

    private Body Body => field ??= Require<Body>();

    protected override void WhenStarted() => Body.FrozenRotation = Axes.X | Axes.Y | Axes.Z;

    protected override void EachFrame()
    {
        // The ray starts at the middle, so a height of 2 gives a reach of 1.3: 1 to the soles and
        // 0.3 below them.
        _grounded = Cast.Ray(Transform.Position, Vector3.Down, out _, playerHeight / 2f + GroundReach, whatIsGround);
        // The key is tested as held, so keeping it down jumps again on landing once the cooldown
        // has passed.
        if (_grounded && Keyboard.IsHeld(jumpKey) && Clock.Time >= _readyToJumpAt)
        {
            _readyToJumpAt = Clock.Time + jumpCooldown;
            BodyWalking.Jump(Body, Transform.Up * jumpForce, ForceKind.Impulse);
        }

        BodyWalking.CapSpeed(Body, moveSpeed);
        Body.LinearDamping = _grounded ? groundDrag : 0f;
    }

    protected override void EachPhysicsStep()
    {
        Vector2 keys = BodyWalking.Keys;
        BodyWalking.Push(Body, orientation.Forward * keys.Y + orientation.Right * keys.X, moveSpeed * (_grounded ? 1f : airMultiplier));
    }
}
