namespace CodeBase.Gameplay.Entities.Creatures;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

public enum MovementSpeed { Walk, Run, Sprint }

public enum AirState { OnGround, InAir }

/// <summary>
/// Walks a body by its clips' root motion: it chooses the animator's inputs, turns the body, keeps it on the ground, lifts it onto
/// ledges, and fells it after a hard knock or a long fall.
/// </summary>
public sealed partial class RootMotionMovement : Component, IMovement
{
    private const float ArrivalDistance = 0.2f;
    private const float WalkFactor = 0.5f;
    private const float SprintFactor = 1.5f;

    /// <summary>What comes slower strikes nobody: it was run into, or landed on.</summary>
    private const float LeastBlowSpeed = 1f;

    private static readonly MotionId StandingUp = "StandingUp";

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal RagdollRig? _ragdoll;
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal float _airVelocityLerp = 3f;
    [Authored] internal float _strafeRotationLerp = 10f;
    [Authored] internal float _jumpForce;
    [Authored] internal float _jumpForwardForce;
    [Authored] internal LayerMask _ragdollFallMask;
    [Authored] internal float _impactToFall = 5f;
    [Authored] internal bool _rotateByPhysics;
    [Authored] internal float _rotateSpeed;
    [Authored] internal float _forwardInputInfluence;
    [Authored] internal float _inputLerp = 3f;
    [Authored] internal MovementMode _movementMode;
    [Authored] internal Callback _jumped = new();

    private Vector2 _storedInput;
    private Vector2 _smoothedInput;
    private float _airVelocity;
    private bool _needMoving;

    public Transform MoveTarget { get; set; } = null!;

    /// <summary>What the body faces while it strafes.</summary>
    public Transform LookTarget { get; set; } = null!;

    /// <summary>The pace of automatic movement.</summary>
    public MovementSpeed MovementSpeed { get; set; }

    /// <summary>Slows what is given to <see cref="Move"/>, which is otherwise always a run.</summary>
    public bool IsWalking { get; set; }

    /// <summary>Slows it as well: a runner would be past the foe before the blow lands.</summary>
    public bool IsStriking { get; set; }

    /// <summary>Makes for <see cref="MoveTarget"/> by itself, from <see cref="StartMoving"/> until <see cref="Stop"/>.</summary>
    public bool AutoMove { get; set; }

    /// <summary>Faces the way <see cref="MoveTarget"/> does in either mode, as a first-person view needs.</summary>
    public bool FaceMoveTargetOverride
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            _animator.Set(MotionParameters.IsStrafing, IsStrafing);
        }
    }

    /// <summary>Where the body faces, or turns to.</summary>
    public Vector3 Heading => (FaceMoveTargetOverride ? MoveTarget : _animator.Transform).Forward.Horizontal.Normalized;

    /// <summary>Whether someone steers it anywhere.</summary>
    public bool IsUnderWay => _storedInput != Vector2.Zero;

    private bool IsStrafing => FaceMoveTargetOverride || _movementMode == MovementMode.Strafing;

    private bool IsStandingUp => _animator.State().Tag == StandingUp;

    public void Move(Vector2 input)
    {
        float pace = IsWalking || IsStriking ? WalkFactor : 1f;
        _storedInput = input.Normalized * new Vector2(IsStrafing ? pace : 1f, pace);
    }

    public void Stop(bool immediate)
    {
        (_storedInput, _needMoving) = (Vector2.Zero, false);
        if (!immediate)
            return;

        _animator.Set(MotionParameters.Forward, 0f);
        _animator.Set(MotionParameters.Right, 0f);
    }

    public void Jump()
    {
        if (!IsRunning || AirState == AirState.InAir || _rigidbody.IsKinematic || IsStandingUp)
            return;

        _rise = (_jumpForce + _jumpForwardForce) / _rigidbody.Mass;
        (_airborneUntil, _stepGroundedUntil) = (Clock.Time + LiftOffSeconds * BodyScale, 0f);
        SetAirState(AirState.InAir);
        _jumped.Invoke();
    }

    public void StartMoving() => _needMoving = true;

    public void Activate() => _rigidbody.UsesGravity = true;

    public void Deactivate()
    {
        _falling?.Stop();
        _falling = null;
    }

    /// <summary>Whether a thing came at the body, and not only the body at it.</summary>
    public bool IsStruckBy(Contact contact) =>
        contact.Body is not null && _ragdollFallMask.Contains(contact.Collider.SceneObject.Layer)
        && Vector3.Dot(contact.RelativeVelocity + _velocity - Carried, contact.Normal) > LeastBlowSpeed;

    public float GetMovementSpeed() => MovementSpeed switch
    {
        MovementSpeed.Walk => WalkFactor,
        MovementSpeed.Sprint => SprintFactor,
        _ => 1f,
    };

    protected override void WhenDisabled()
    {
        // Someone who takes off in the middle of a jump is no longer falling.
        Deactivate();
        (AirState, _rise) = (AirState.OnGround, null);
    }

    protected override void EachFrame()
    {
        _animator.Set(MotionParameters.OnGround, AirState == AirState.OnGround);
        if (AutoMove)
        {
            _storedInput = _needMoving ? InputTowardsTarget() : Vector2.Zero;
            if (!_needMoving)
                return;
        }

        if (FaceMoveTargetOverride)
            _animator.Set(MotionParameters.IsStrafing, true);

        if (IsStrafing)
            AnimateStrafing();
        else
            AnimateDirectional();
    }

    protected override void EachPhysicsStep()
    {
        _stagger *= MathF.Exp(-StaggerDecay * Clock.DeltaTime);
        if (_rigidbody.IsKinematic)
            return;

        FeelForFloor();
        if (_rotateByPhysics || IsStrafing)
            _rigidbody.SpinTo(IsStandingUp ? _rigidbody.Rotation : WantedRotation());
        else
            _rigidbody.AngularVelocity = _animator.AngularVelocity;

        _rigidbody.Velocity = _velocity = NextVelocity();
        if (AirState == AirState.OnGround)
            PressToFloor();
    }

    protected override void WhenContactBegins(Contact contact)
    {
        NoteObstacle(contact);
        if (_rigidbody.IsKinematic || !IsStruckBy(contact))
            return;

        // What strikes with a corner fells as surely as what strikes flat.
        if (MathF.Max(contact.Impulse.Length(), contact.HeadOnImpulse) * Clock.DefaultStep >= _impactToFall)
            _ragdoll.IfAlive()?.Fall();
    }

    private Vector2 InputTowardsTarget()
    {
        Transform body = _animator.Transform;
        Vector3 offset = MoveTarget.Position - body.Position;
        if (offset.Length() < ArrivalDistance)
            return Vector2.Zero;

        // Whoever runs faster turns faster, or would swing out at a corner and off narrow stairs.
        Vector2 way = _movementMode == MovementMode.Strafing
            ? body.DirectionToLocal(offset).XZ.Normalized
            : new Vector2(Steering.TurnInputFor(offset.ProjectedOnPlane(body.Up).Normalized, body.Forward, body.Up), 1f);
        return way * GetMovementSpeed();
    }

    private void AnimateStrafing()
    {
        _smoothedInput = Maths.Lerp(_smoothedInput, _storedInput, _inputLerp * Clock.DeltaTime);
        _animator.Set(MotionParameters.Forward, _smoothedInput.Y);
        _animator.Set(MotionParameters.Right, _smoothedInput.X);
    }

    private void AnimateDirectional()
    {
        _airVelocity = Maths.Lerp(_airVelocity, _rigidbody.Velocity.Y, _airVelocityLerp * Clock.DeltaTime);
        Vector2 input = AirState == AirState.OnGround ? _storedInput : Vector2.Zero;
        _smoothedInput = Maths.Lerp(_smoothedInput, input, _inputLerp * Clock.DeltaTime);
        _animator.Set(MotionParameters.Forward, _smoothedInput.Y);
        _animator.Set(MotionParameters.Turn, _smoothedInput.X);
        _animator.Set(MotionParameters.AirVelocity, _airVelocity);
    }

    private Quaternion WantedRotation()
    {
        Quaternion rotation = _rigidbody.Rotation;
        if (!IsStrafing)
        {
            float ease = Maths.Lerp(1f, _storedInput.Y, _forwardInputInfluence);
            return rotation * Quaternion.Around(Vector3.Up, _storedInput.X * _rotateSpeed * ease * (Clock.Step / Clock.DefaultStep));
        }

        const float ShortestHeading = 0.01f;
        Vector3 heading = (FaceMoveTargetOverride ? MoveTarget.Forward : LookTarget.Position - _rigidbody.Position).Horizontal;
        return heading.Length() < ShortestHeading
            ? rotation
            : Maths.Lerp(rotation, Quaternion.Looking(heading), _strafeRotationLerp * Clock.DeltaTime);
    }
}
