namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Wendleby;

/// <summary>A motorbike. Whoever rides it sets the wishes and calls <see cref="InputUpdate"/>. A crash throws the rider off.</summary>
public sealed class Bike : Vehicle
{
    /// <summary>The tag of the colliders that stand for the rider.</summary>
    public const string RiderTag = "BikeCharacter";

    private const float ThrowShare = 0.5f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal RB_Controller _controller = null!;
    [Authored] internal Input_Manager _input = null!;
    [Authored] internal CollisionObserver? _collisionObserver;
    [Authored] internal DamageableCore? _damageableCore;
    [Authored] internal List<SceneObject> _destroyWithSelfObjects = [];
    [Authored] internal BikeControlConfig _controlConfig = new();
    [Authored] internal BikeCharacterKnockOutConfig _characterKnockOutConfig = new();
    [Authored] internal VirtualCamera _TPPViewCamera = null!;
    [Authored] internal VirtualCamera _FPPViewCamera = null!;

    /// <summary>Active only while someone is in the saddle.</summary>
    [Authored] internal SceneObject? _riderColliders;

    private Vector3 _knockOutContactRelativeVelocity;

    /// <summary>A crash has thrown the rider off.</summary>
    public event Action? DriverOutBySelf;

    public VirtualCamera TppViewCamera => _TPPViewCamera;

    public VirtualCamera FppViewCamera => _FPPViewCamera;

    public bool IsCrashed => _controller.isCrashed;

    public float WishThrottleValue { get; set; }

    public float WishSteerValue { get; set; }

    /// <summary>Only y counts: forwards puts the nose down.</summary>
    public Vector2 WishLeanValue { get; set; }

    public bool WishUseTurbo { get; set; }

    /// <summary>Eases the controls towards the wishes over a time. Zero stands for the frame's.</summary>
    public void InputUpdate(float deltaTime)
    {
        // The first try may have failed, and a fallen bike ignores its controls.
        if (IsCrashed && !IsExploded && WishThrottleValue != 0f && !_controller.StandingActive)
            Stand();

        float seconds = deltaTime == 0f ? Clock.DeltaTime : deltaTime;
        new BikeWishes(WishThrottleValue, WishSteerValue, WishLeanValue.Y, WishUseTurbo)
            .EaseInto(_input, _controlConfig, _rigidbody, seconds);
    }

    /// <summary>Lets go of the controls. The path follower would go on easing them towards wishes that were left behind.</summary>
    public void StopMoving()
    {
        (WishThrottleValue, WishSteerValue, WishLeanValue, WishUseTurbo) = (0f, 0f, Vector2.Zero, false);
        _input.Clear();
    }

    /// <summary>Tries to pick a fallen bike up.</summary>
    public void Stand()
    {
        _controller.Stand();
        _controller.StandCheckOrEnd();
    }

    public override void Drive(DriverData? driverData)
    {
        base.Drive(driverData);
        _riderColliders?.SetActive(HasDriver);
        Stand();
    }

    public override void Explode()
    {
        base.Explode();
        _controller.isCrashed = true;
    }

    public void KnockOutDriver()
    {
        _controller.isCrashed = true;
        if (ThrowDriverOut(_rigidbody.Velocity - _knockOutContactRelativeVelocity * ThrowShare))
            DriverOutBySelf?.Invoke();
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _collisionObserver?.CollisionEnter += TakeImpact;
        _damageableCore?.Destroyed += DestroyCompanions;
        DriverOut += StopMoving;
        WishUseTurbo = false;
    }

    protected override void WhenDisabled()
    {
        _collisionObserver?.CollisionEnter -= TakeImpact;
        _damageableCore?.Destroyed -= DestroyCompanions;
        DriverOut -= StopMoving;
    }

    // A rider who dies or falls off raises no event of the bike's.
    protected override void EachPhysicsStep()
    {
        if (HasDriver || _riderColliders is not { IsActive: true })
            return;

        _riderColliders.SetActive(false);
        StopMoving();
    }

    private void TakeImpact(Contact contact)
    {
        // Whoever picks up a bike from its roof begins with their head on the ground.
        if (_controller.StandingActive || !_characterKnockOutConfig.Throws(contact, Transform.Up))
            return;

        _knockOutContactRelativeVelocity = contact.RelativeVelocity;
        KnockOutDriver();
    }

    private void DestroyCompanions() => _destroyWithSelfObjects.ForEach(companion => companion.IfAlive()?.Destroy());
}
