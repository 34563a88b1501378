namespace CodeBase.Gameplay.Entities.Creatures;

using CodeBase.Gameplay.Entities.Building;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>Flies a body by drawing it on a damped spring after a point that is always a little ahead of it.</summary>
public sealed class FlyingMovement : Component, IMovement
{
    /// <summary>How far ahead the point lies for each unit of speed.</summary>
    private const float Lead = 0.1f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal RigAnimator _animator = null!;
    [Authored] internal float holdForce = 200f;
    [Authored] internal float dampingFactor = 20f;
    [Authored] internal float _moveSpeed = 5f;
    [Authored] internal float _boostMultiplier = 2f;
    [Authored] internal float _strafeMoveSpeed = 5f;
    [Authored] internal float _rotateSpeed = 5f;
    [Authored] internal float _rotateLerp = 10f;
    [Authored] internal float _boostForce = 200f;
    [Authored] internal MovementMode _movementMode;

    private Vector2 _targetInput;

    /// <summary>The body touched scenery.</summary>
    public event Action? Landed;

    /// <summary>The body touched another body.</summary>
    public event Action? Falled;

    [field: Authored]
    public Transform MoveTarget { get; internal set; } = null!;

    public bool BlockLandingIsEnabled { get; set; }

    public bool StrafeMoveSpeedEqualsMoveSpeedIsEnabled { get; set; }

    public bool IsBoosted { get; set; }

    /// <summary>Faces <see cref="MoveTarget"/> in either mode, as a first-person view needs.</summary>
    public bool FaceMoveTargetOverride
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            _animator.IfAlive()?.Set(MotionParameters.IsStrafing, IsFacingTarget);
        }
    }

    private float Boosting => IsBoosted ? _boostMultiplier : 1f;

    private bool IsFacingTarget => FaceMoveTargetOverride || _movementMode == MovementMode.Strafing;

    /// <summary>Eases towards the input, and so wants calling every frame.</summary>
    public void Move(Vector2 input) => _targetInput = Maths.Lerp(_targetInput, input, _rotateLerp * Clock.DeltaTime);

    public void Stop(bool immediate) => _targetInput = Vector2.Zero;

    public void Jump()
    {
    }

    public void Boost(bool boost) => IsBoosted = boost;

    public void Activate()
    {
        _rigidbody.UsesGravity = false;
        _rigidbody.FrozenPosition = _rigidbody.FrozenRotation = Axes.None;
        _rigidbody.AddForce(Vector3.Up * _boostForce, ForceKind.Impulse);
    }

    /// <summary>Sets the body upright, where it is: moved to what it touched, it would come out on top of a roof. Gravity stays off.</summary>
    public void Deactivate(bool saveVelocity)
    {
        _rigidbody.Rotation = Quaternion.FromAngles(0f, _rigidbody.Rotation.Angles.Y, 0f);
        if (!saveVelocity && !_rigidbody.IsKinematic)
            _rigidbody.Velocity = _rigidbody.AngularVelocity = Vector3.Zero;

        _rigidbody.FrozenRotation = Axes.X | Axes.Z;
        IsBoosted = false;
    }

    protected override void WhenEnabled()
    {
        _targetInput = Vector2.Zero;
        _animator.Set(MotionParameters.Fly, true);
    }

    protected override void EachFrame()
    {
        _animator.Set(MotionParameters.Forward, _targetInput.Y);
        _animator.Set(MotionParameters.Right, _targetInput.X);
        _animator.Set(MotionParameters.Turn, FaceMoveTargetOverride ? 0f : _targetInput.X);
        _animator.Set(MotionParameters.Fly, true);
    }

    protected override void EachPhysicsStep()
    {
        (Vector3 lead, Quaternion wanted) = IsFacingTarget ? PlanFacingFlight() : PlanDirectionalFlight();
        _rigidbody.SpringTo(_rigidbody.Position + _rigidbody.Rotation * lead, holdForce, dampingFactor);
        _rigidbody.SpinTo(Maths.Lerp(_rigidbody.Rotation, wanted, _rotateSpeed * Clock.DeltaTime));
    }

    protected override void WhenContactBegins(Contact contact)
    {
        if (!IsRunning)
            return;

        if (contact.Collider.GetInParents<IDemolishionable>() is { } obstacle)
            SmashThrough(obstacle, contact);
        else if (!BlockLandingIsEnabled)
            (contact.Body is null ? Landed : Falled)?.Invoke();
    }

    private void SmashThrough(IDemolishionable obstacle, Contact contact)
    {
        _rigidbody.Smash(obstacle);

        // A standing piece has stopped the body before it gave way.
        if (obstacle.IsDemolished && contact.Body is null)
            _rigidbody.Velocity = -contact.RelativeVelocity;
    }

    private (Vector3 Lead, Quaternion Rotation) PlanFacingFlight()
    {
        float speed = StrafeMoveSpeedEqualsMoveSpeedIsEnabled || FaceMoveTargetOverride ? _moveSpeed : _strafeMoveSpeed;
        Vector3 lead = new Vector3(_targetInput.X, 0f, _targetInput.Y) * (Lead * speed * Boosting);
        return (lead, Quaternion.Looking(MoveTarget.Position - _rigidbody.Position));
    }

    /// <summary>Pushing forward tilts the flight into the target's plane, which for a player is the camera's pitch.</summary>
    private (Vector3 Lead, Quaternion Rotation) PlanDirectionalFlight()
    {
        Vector3 forward = _rigidbody.Rotation * Vector3.Forward;
        Vector3 heading = Maths.Lerp(forward.Horizontal, forward.ProjectedOnPlane(MoveTarget.Up), _targetInput.Y);
        Vector3 up = Maths.Lerp(Vector3.Up, MoveTarget.Up, _targetInput.Y);
        return (
            Vector3.Forward * (_targetInput.Y * Lead * _moveSpeed * Boosting),
            Quaternion.Looking(heading, up) * Quaternion.Around(Vector3.Up, _targetInput.X * _rotateSpeed));
    }
}
