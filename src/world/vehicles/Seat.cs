/*
 * Turns MoveInput into a push and a turn on each physics step, and judges each collision for
 * whether it throws the sitter out. A crash runs from the collision observer through TakeImpact
 * and KnockOutDriver to the base class's ThrowDriverOut, whose DriverOut event also unfastens the
 * belt. The handlers are attached on enabling and detached on disabling, so that a seat enabled
 * again does not handle one crash twice.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;

/// <summary>A seat that its sitter scoots about in. Unless they are belted in, a crash throws them out.</summary>
public sealed class Seat : RightableVehicle
{
    /// <summary>The share of a crash's speed that the sitter keeps on top of the seat's.</summary>
    private const float ThrowShare = 0.5f;

    /// <summary>In newton metres.</summary>
    private const float ParkingBrake = 20f;

    [Authored] internal DamageableCore? _damageableCore;
    [Authored] internal SceneObject[] _destroyWithSelfObjects = [];
    [Authored] internal BikeCharacterKnockOutConfig _characterKnockOutConfig = new();
    [Authored] internal VirtualCamera _TPPViewCamera = null!;
    [Authored] internal VirtualCamera _FPPViewCamera = null!;
    [Authored] internal CollisionObserver? _collisionObserver;
    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Transform? _centerOfMass;
    [Authored] internal float _pushForce = 10f;
    [Authored] internal float _pushUpForce = 1f;
    [Authored] internal float _turnTorque = 5f;
    [Authored] internal float _jumpForce = 8f;
    [Authored] internal float _groundCheckDistance = 0.3f;
    [Authored] internal LayerMask _groundLayerMask;

    /// <summary>The ground is looked for along its forward.</summary>
    [Authored] internal Transform _groundRaycastOrigin = null!;

    /// <summary>
    /// TakeImpact stores this before KnockOutDriver reads it. A direct call to KnockOutDriver uses
    /// the last throwing contact's velocity, or zero if there was none.
    /// </summary>
    private Vector3 _knockOutContactRelativeVelocity;

    /// <summary>A crash has thrown the sitter out.</summary>
    public event Action? DriverOutBySelf;

    /// <summary>
    /// Raised on every SetBelt, so also when a sitter who was not belted in is let out.
    /// </summary>
    public event Action? BeltChanged;

    public VirtualCamera TppViewCamera => _TPPViewCamera;

    public VirtualCamera FppViewCamera => _FPPViewCamera;

    /// <summary>Only the signs count: x turns, and a positive y pushes.</summary>
    public Vector2 MoveInput { get; set; }

    public bool IsInitialized { get; private set; }

    public bool BeltIsEnabled { get; private set; }

    public bool IsGrounded =>
        Cast.Ray(_groundRaycastOrigin.Position, _groundRaycastOrigin.Forward, out _, _groundCheckDistance, _groundLayerMask,
            Triggers.Ignore);

    /// <summary>The castors lock while nobody sits in it.</summary>
    public override void RunEngine(bool isRunning) =>
        GetAllInChildren<WheelCollider>().ForEach(castor => castor.BrakeTorque = isRunning ? 0f : ParkingBrake);

    public void ToggleBelt() => SetBelt(!BeltIsEnabled);

    public void Jump()
    {
        // VelocityChange leaves mass out: 8 adds 8 metres a second upwards, however heavy the seat
        // is. Off the ground the call does nothing.
        if (IsGrounded)
            _rigidbody.AddForce(Vector3.Up * _jumpForce, ForceKind.VelocityChange);
    }

    public void ApplyCenterOfMass()
    {
        // The body takes its centre of mass in its own space, so the marker's world position is
        // converted first. With no marker, the present centre stays.
        if (_centerOfMass is not null)
            _rigidbody.CenterOfMass = _rigidbody.Transform.InverseTransformPointUnscaled(_centerOfMass.Position);
    }

    public void ResetCenterOfMass() => _rigidbody.ResetCenterOfMass();

    public void KnockOutDriver()
    {
        // A seat stopped dead by a contact with a relative velocity of -8 along an axis throws the
        // sitter at 0 - (-8 * 0.5) = 4 along it. An empty seat throws nobody, and the event stays
        // silent.
        if (ThrowDriverOut(_rigidbody.Velocity - _knockOutContactRelativeVelocity * ThrowShare))
            DriverOutBySelf?.Invoke();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _collisionObserver?.CollisionEnter += TakeImpact;
        _damageableCore?.Destroyed += DestroyCompanions;
        DriverOut += Unbuckle;
        ResetCenterOfMass();
        IsInitialized = true;
    }

    protected override void WhenDisabled()
    {
        _collisionObserver?.CollisionEnter -= TakeImpact;
        _damageableCore?.Destroyed -= DestroyCompanions;
        DriverOut -= Unbuckle;
    }

    protected override void EachPhysicsStep()
    {
        // The base step keeps IsUpsideDown up to date, so it has to run for an empty seat too,
        // ahead of the driver check.
        base.EachPhysicsStep();
        if (!HasDriver)
            return;

        if (MoveInput.Y > 0f)
        {
            Vector3 push = Root.Forward * _pushForce + Root.Up * _pushUpForce;
            // A push at the centre of mass moves the seat without tipping it; a marker that lies
            // elsewhere makes the push turn it as well.
            _rigidbody.AddForceAt(push, _centerOfMass?.Position ?? _rigidbody.WorldCenterOfMass, ForceKind.Acceleration);
        }

        if (MoveInput.X != 0f)
            _rigidbody.AddTorque(Root.Up * (_turnTorque * MathF.Sign(MoveInput.X)), ForceKind.Acceleration);
    }

    private void TakeImpact(Contact contact)
    {
        if (BeltIsEnabled || !_characterKnockOutConfig.Throws(contact, _rigidbody.Transform.Up))
            return;

        _knockOutContactRelativeVelocity = contact.RelativeVelocity;
        KnockOutDriver();
    }

    private void Unbuckle() => SetBelt(false);

    private void SetBelt(bool isFastened)
    {
        BeltIsEnabled = isFastened;
        BeltChanged?.Invoke();
    }

    /// <summary>
    /// Companions that are already gone are skipped.
    /// </summary>
    private void DestroyCompanions() => Array.ForEach(_destroyWithSelfObjects, companion => companion.IfAlive()?.Destroy());
}
