namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>A car as a capability. A hard crash throws its driver out, and its end is the driver's too.</summary>
public sealed class Vehicle : VehicleCapability
{
    /// <summary>Of the stick, and of the speed in metres a second.</summary>
    private const float DeadZone = 0.1f;

    [Authored] internal WheeledDrive _vehicleController = null!;
    [Authored] internal CollisionObserver? _collisionObserver;
    [Authored] internal DamageableCore _damageableCore = null!;

    private float _oldSteerInput;

    public override string Name => "VEHICLE";
    public DamageableGlass ForwardGlass { get; set; } = null!;

    /// <summary>The share of the way to the stick that the steering goes in a second.</summary>
    public float WheelsRotateSmooth { get; set; }

    /// <summary>The impulse, in newton seconds, that the driver can still stay seated in.</summary>
    public float KnockOutForce { get; set; }

    /// <summary>Pushing against the way that the car rolls brakes it first.</summary>
    public static (float Throttle, float Brake) Pedals(float push, float forwardSpeed)
    {
        (float forwards, float backwards) = (Maths.Clamp01(push), Maths.Clamp01(-push));
        if (forwardSpeed > DeadZone)
            return (forwards, backwards);

        if (backwards > DeadZone)
            return (-backwards, 0f);

        if (forwards > DeadZone)
            return forwardSpeed < -DeadZone ? (0f, forwards) : (forwards, 0f);

        return (0f, 0f);
    }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _collisionObserver?.CollisionEnter += CollisionEnter;
        _damageableCore.Destroyed += KillDriver;
    }

    public override void Dispose()
    {
        _collisionObserver?.CollisionEnter -= CollisionEnter;
        _damageableCore.Destroyed -= KillDriver;
        base.Dispose();
    }

    public override void KnockOutDriver()
    {
        if (CurrentDriver is not null)
            ForwardGlass.DoDeath();

        base.KnockOutDriver();
    }

    public override void Move(Vector2 input)
    {
        _oldSteerInput = Maths.Lerp(_oldSteerInput, Maths.Clamp(input.X, -1f, 1f), Clock.DeltaTime * WheelsRotateSmooth);
        (_vehicleController.Steer, _vehicleController.Handbrake) = (_oldSteerInput, 0f);
        (_vehicleController.Throttle, _vehicleController.Brake) = Pedals(input.Y, _vehicleController.ForwardSpeed);
    }

    public override void StopMoving() => _vehicleController.LetGo();

    private void CollisionEnter(Contact contact)
    {
        if (contact.Impulse.Length() > KnockOutForce)
            KnockOutDriver();
    }
}
