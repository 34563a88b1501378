/*
 * Seats one driver and, in each physics step, turns the move and turn inputs into acceleration and
 * yaw. The ways out, including tipping over and Dispose, run through OutDriver, which empties the
 * seat, stops the boost and then tells the driver and the listeners.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A seat that drives: a bumper car with a turbine. It puts its driver out when it tips over or is removed.</summary>
public sealed class Dodgem : CapabilityComponent, IChair
{
    /// <summary>
    /// Compared with the height of the car's up axis, which is the cosine of its tilt: 0.3 is
    /// reached at about 73 degrees.
    /// </summary>
    private const float LeastUprightness = 0.3f;
    private const float TurbineBoost = 2.2f;

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal Transform _exitPoint = null!;
    [Authored] internal ParticleEmitter _exhaust = null!;
    [Authored] internal float _acceleration;

    /// <summary>In radians a second.</summary>
    [Authored] internal float _turnSpeed;

    private bool _isBoosting;

    public event Action<IDriver>? DriverOut;

    public override string Name => "DODGEM";

    public ObserveSetup FPPSetup { get; set; } = null!;

    public ObserveSetup TPPSetup { get; set; } = null!;

    public float MoveInput { get; set; }

    public float TurnInput { get; set; }

    /// <summary>
    /// Reads as null once the driver is destroyed, so HasDriver turns false even without a call to
    /// OutDriver.
    /// </summary>
    public IDriver? CurentDriver { get => field.IfAlive(); private set; }

    public bool HasDriver => CurentDriver is not null;

    public bool HasTurbines => true;

    public void PutDriver(IDriver driver) => CurentDriver = driver;

    public void OutDriver(IDriver? driver)
    {
        // Ignoring null lets callers pass CurentDriver without checking whether the seat is taken.
        if (driver is null || driver != CurentDriver)
            return;

        // The seat is emptied before anyone is told, so a listener that calls OutDriver again
        // returns at once.
        CurentDriver = null;
        Boost(false);
        driver.StopDrive(DriverStopDriveArgs.Make(null).WithPosition(_exitPoint.Position));
        DriverOut?.Invoke(driver);
    }

    public void ToggleTurbines() => Boost(!_isBoosting);

    public override void Dispose() => OutDriver(CurentDriver);

    protected override void EachPhysicsStep()
    {
        if (Transform.Up.Y < LeastUprightness)
            OutDriver(CurentDriver);
        if (!HasDriver)
            return;

        // The boost replaces the move input instead of adding to it: the car drives forward at 2.2
        // times its acceleration even with an input of 0 or -1.
        float throttle = _isBoosting ? TurbineBoost : MoveInput;
        _rigidbody.AddForce(Transform.Forward.Horizontal * (throttle * _acceleration), ForceKind.Acceleration);
        _rigidbody.AngularVelocity = _rigidbody.AngularVelocity with { Y = TurnInput * _turnSpeed };
    }

    private void Boost(bool isOn)
    {
        _isBoosting = isOn;
        if (isOn)
            _exhaust.Play();
        else
            _exhaust.Stop();
    }
}
