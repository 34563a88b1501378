/*
 * Eases a rider's wishes into the bike's input and decides how the rider leaves the saddle.
 * StopInteract sets them down beside the bike, while ThrowRider sends them off with a velocity and
 * reports a knock-out. Both hand the rider to Release, and LeaveToFall, which listens to
 * DriverOut, then marks the bike as crashed. WhenSeated takes that mark away for the next rider.
 */
namespace Game.InteractiveSystem;

using Game.Character;
using Tarnwick.Engine.Physics;
using Wendleby;

/// <summary>A motorbike as a capability. A crash throws its rider off, and so does getting off at speed.</summary>
public sealed partial class Bike : VehicleCapability, IBike, IFixedUpdateable, IGizmosUpdateable
{
    /// <summary>Metres a second that lift a thrown rider clear of the saddle.</summary>
    private const float ThrowLift = 4f;
    private const float ThrowTurn = 90f;

    [Authored] internal Input_Manager _input = null!;
    [Authored] internal RB_Controller _controller = null!;
    [Authored] internal CollisionObserver? _collisionObserver;
    [Authored] internal DamageableCore? _damageableCore;
    [Authored] internal BikeControlConfig _controlConfig = new();
    [Authored] internal BikeCharacterKnockOutConfig _knockOutConfig = new();
    [Authored] internal BikeCharacter _character = null!;

    /// <summary>Active only while someone is in the saddle.</summary>
    [Authored] internal SceneObject _riderColliders = null!;

    public override string Name => "BIKE";

    /// <summary>Getting off above this speed is a fall.</summary>
    public float KnockOutDriverOutSpeedThreshold { get; set; }

    /// <summary>
    /// Scales the throw only when the rider gets off too fast; a crash passes the bike's velocity
    /// unscaled. At 0.5, a bike doing 10 throws its rider at 5, before the lift is added.
    /// </summary>
    public float KnockOutDriverOutVelocityScale { get; set; } = 1f;
    public float WishThrottleValue { get; set; }
    public float WishSteerValue { get; set; }
    public Vector2 WishLeanValue { get; set; }
    public bool WishUseTurbo { get; set; }
    public CharacterAnimator? DriverCharacterAnimation { get; private set; }
    public bool IsCrashed => _controller.isCrashed;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _collisionObserver?.CollisionEnter += TakeImpact;
        _damageableCore?.Destroyed += KillDriver;
        DriverOut += LeaveToFall;
        WishUseTurbo = false;
        // The saddle starts empty, so the colliders stay off until WhenSeated.
        _riderColliders.SetActive(false);
        (_character.Bike, _character.DriverData, _character.Input) = (this, DriverData, _input);
        // Must follow the assignments above, so that the character starts with its bike, driver
        // data and input in place.
        _character.Init();
    }

    public override void Dispose()
    {
        _collisionObserver?.CollisionEnter -= TakeImpact;
        _damageableCore?.Destroyed -= KillDriver;
        base.Dispose();
        // Removed after the base call, so a DriverOut raised during that call still reaches
        // LeaveToFall.
        DriverOut -= LeaveToFall;
        _character.Dispose();
    }

    public override void StopInteract()
    {
        // With an empty saddle nothing happens, and no spot is looked for.
        if (CurrentDriver is { } rider)
            Release(rider, LeavingAt(FindDismountSpot()));
    }

    /// <summary>It is always the present rider who gets off.</summary>
    public override void OutDriver(IDriver? driver)
    {
        // The comparison is strict: with a threshold of 5, a speed of 5 is a normal dismount and
        // 5.1 a fall. Until it is set the threshold is 0, so any movement at all throws the rider.
        if (Rigidbody.Velocity.Length() > KnockOutDriverOutSpeedThreshold)
            ThrowRider(Rigidbody.Velocity * KnockOutDriverOutVelocityScale);
        else
            StopInteract();
    }

    public override void StopMoving() => _input.Clear();

    public void Stand()
    {
        _controller.Stand();
        _controller.StandCheckOrEnd();
    }

    public void InputUpdate()
    {
        var wishes = new BikeWishes(WishThrottleValue, WishSteerValue, WishLeanValue.Y, WishUseTurbo);
        // The frame time is passed along because the input moves towards the wishes by degrees
        // instead of taking them at once.
        wishes.EaseInto(_input, _controlConfig, Rigidbody, Clock.DeltaTime);
        _character.Update();
    }

    public void UpdatePhysics()
    {
        // Repeated in each physics step, so that input left by the last rider does not go on
        // driving an empty bike.
        if (CurrentDriver is null)
            _input.Clear();

        // Kept fresh here because FindDismountSpot reads the stored direction and does not work it
        // out itself.
        UpdateRightDirection();
        _character.UpdatePhysics();
    }

    protected override void WhenSeated(IDriver driver)
    {
        // Stays null for a driver who has no interactable or no character above them.
        DriverCharacterAnimation = driver.Driver.GetInParents<IInteractable>()?.GetInteractive<ICharacter>()?.CharacterAnimator;
        _riderColliders.SetActive(true);
        // Lifts the mark that LeaveToFall set when the last rider left. The wishes are zeroed
        // next, so the new rider does not inherit the old throttle or turbo.
        _controller.isCrashed = false;
        (WishThrottleValue, WishSteerValue, WishLeanValue, WishUseTurbo) = (0f, 0f, Vector2.Zero, false);
    }

    private void LeaveToFall(IDriver rider)
    {
        _riderColliders.SetActive(false);
        // Set after an orderly dismount too, so IsCrashed is also true of a bike that was merely
        // left.
        _controller.isCrashed = true;
    }

    private void TakeImpact(Contact contact)
    {
        if (_knockOutConfig.Throws(contact, Rigidbody.Transform.Up))
            ThrowRider(Rigidbody.Velocity);
    }

    private void ThrowRider(Vector3 velocity)
    {
        // An impact can come while nobody is in the saddle, and then there is no one to throw.
        if (CurrentDriver is not { } rider)
            return;

        // The rider starts from the body's place in the saddle, not from a dismount spot, and is
        // turned by 90 degrees. The lift follows the bike's own up: upright at 10 forward, the
        // rider leaves at 10 forward and 4 upward, while a bike on its side throws sideways.
        Release(rider, LeavingAt(DriverData.BodyIK.Position)
            .WithRotation(Rigidbody.Rotation * Quaternion.Around(Vector3.Up, ThrowTurn))
            .WithUnpinAndVelocity(velocity + Rigidbody.Transform.Up * ThrowLift)
            .WithPoseStorage(null));
        // Uses the local, since the rider has already been released by now.
        ReportKnockOut(rider);
    }
}
