using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>Moves a character's body with inertia and smoothed turns, and stands back while the animation moves it.</summary>
public sealed partial class TestCharacterMover : Component
{
    private const float MaxSpin = 30f;
    private const float SlowestTurn = 0.5f, TurnRange = 0.49f;
    private const float StartRate = 5f, StopRate = 7f;

    private static readonly MotionId Grounded = "Grounded", Moving = "Moving", Speed = "Speed";

    private Quaternion _targetRotation, _targetInstantRotation;
    private float _rotationAngle, _turnSpeed;
    private bool _wasInitialized;

    /// <summary>None for the one on this object.</summary>
    public Body? Rigb { get; set; }

    public float MovementSpeed { get; set; } = 2f;

    /// <summary>From 0, no turning, to 1, turning at once.</summary>
    public float RotateToSpeed { get; set; } = 0.8f;

    /// <summary>Sets the rotation, in place of spinning the body to it.</summary>
    public bool FixedRotation { get; set; } = true;

    /// <summary>How far the body goes the way that it faces, in place of the way that is asked for.</summary>
    public float DirectMovement { get; set; }

    /// <summary>At 1 a change of direction goes through a standstill; towards 0 it swings round.</summary>
    public float Interia { get; set; } = 1f;

    public RigAnimator? BodyAnimator { get; set; }

    /// <summary>An animator flag that holds the character still.</summary>
    public string IsBusyProperty { get; set; } = "";

    public bool UpdateInput { get; set; } = true;

    /// <summary>Along the world's X and Z.</summary>
    public Vector2 MoveInput { get; set; }

    public Vector2 moveDirectionLocalNonZero { get; private set; }

    public Vector3 moveDirectionWorld { get; private set; }

    /// <summary>The velocity that it has built up.</summary>
    public Vector3 currentWorldAccel { get; private set; }

    /// <summary>Holds for one frame, and only while <see cref="UpdateInput"/> is off.</summary>
    public void MoveTowards(Vector3 wPos, bool setDir = true)
    {
        moveDirectionWorld = (wPos - Transform.Position).Horizontal.Normalized;
        if (setDir && moveDirectionWorld.HasDirection)
            SetTargetRotation(moveDirectionWorld);
    }

    public void SetTargetRotation(Vector3 dir) => _targetInstantRotation = Quaternion.Looking(dir);

    public void SetRotation(Vector3 dir)
    {
        SetTargetRotation(dir);
        Face(dir.Yaw);
    }

    public void Reset()
    {
        ResetTargetRotation();
        ResetPhysics();
        ResetStates();
        ResetAnimator();
    }

    public void ResetTargetRotation()
    {
        _targetRotation = _targetInstantRotation = Transform.Rotation;
        (_rotationAngle, currentWorldAccel) = (Transform.Angles.Y, Vector3.Zero);
    }

    public void ResetStates() => isGrounded = true;

    public void ResetAnimator()
    {
        isGrounded = BodyAnimator?.Flag(Grounded) ?? isGrounded;
        CheckGroundedState();
    }

    protected override void WhenStarted()
    {
        if ((Rigb ??= Get<Body>()) is { } body)
            (body.MaxSpin, body.Interpolates, body.FrozenRotation) = (MaxSpin, true, Axes.X | Axes.Z);

        ResetTargetRotation();
        BodyAnimator?.Set(Grounded, true);
        _wasInitialized = true;
    }

    protected override void WhenEnabled()
    {
        BodyAnimator?.RootMoved += FollowRootMotion;
        if (_wasInitialized)
            Reset();
    }

    protected override void WhenDisabled() => BodyAnimator?.RootMoved -= FollowRootMotion;

    protected override void EachFrame()
    {
        if (!Rigb.IsAlive())
            return;

        ReadInput();
        if (RotateToSpeed > 0f && currentWorldAccel != Vector3.Zero)
        {
            float seconds = Maths.Clamp01(SlowestTurn - TurnRange * RotateToSpeed);
            Face(Maths.SmoothDampAngle(_rotationAngle, _targetInstantRotation.Angles.Y, ref _turnSpeed, seconds));
        }

        Accelerate();
        BodyAnimator?.Set(Moving, moveDirectionWorld != Vector3.Zero);
        BodyAnimator?.Set(Speed, currentWorldAccel.Length());
        moveDirectionWorld = Vector3.Zero;
    }

    private void Face(float yaw) => (_rotationAngle, _targetRotation) = (yaw, Quaternion.Around(Vector3.Up, yaw));

    private void ReadInput()
    {
        bool isBusy = BodyAnimator is not null && !string.IsNullOrWhiteSpace(IsBusyProperty) && BodyAnimator.Flag(IsBusyProperty);
        if (isBusy || (UpdateInput && !MoveInput.HasDirection))
        {
            moveDirectionWorld = Vector3.Zero;
        }
        else if (UpdateInput)
        {
            moveDirectionLocalNonZero = MoveInput.Normalized;
            moveDirectionWorld = new Vector3(moveDirectionLocalNonZero.X, 0f, moveDirectionLocalNonZero.Y);
            SetTargetRotation(moveDirectionWorld);
        }
    }

    private void Accelerate()
    {
        Vector3 wanted = moveDirectionWorld * MovementSpeed;
        float change = (wanted == Vector3.Zero ? StopRate : StartRate) * MovementSpeed * Clock.DeltaTime;
        Vector3 straight = Maths.MoveTowards(currentWorldAccel, wanted, change);
        currentWorldAccel = Interia < 1f ? Maths.Lerp(Maths.Slerp(currentWorldAccel, wanted, change), straight, Interia) : straight;
    }
}
