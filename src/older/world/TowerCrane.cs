using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>A crane that is moved by physics alone: its boom is turned, its trolley pushed, and its rope is a joint's reach.</summary>
public sealed class TowerCrane : CapabilityComponent, ITowerCrane
{
    /// <summary>The rope is not let out further once the hook or its load has come to rest on something.</summary>
    private const float MostSlack = 0.6f;

    public Body boom_point_Rotation = null!;
    public Body truck = null!;
    public Body hook = null!;
    public Body hook_point_Rotation = null!;
    public AxisJoint joint = null!;
    public float speed_General = 0.01f;
    public float speed_Boom_Rotation = 0.25f;
    public float speed_Truck = 5f;
    public float speed_Hook = 5f;
    public float speed_Hook_Rotation = 0.25f;

    /// <summary>The length of the rope.</summary>
    public float distance;

    [Authored] internal Transform _exitPoint = null!;

    /// <summary>No lever moves it: a template may set it to have loads turn.</summary>
    [Authored] internal float _hookRotationInput;

    private IDriver? _driver;
    private float _boomRotationInput;
    private float _trackMovingInput;
    private float _hookMovingInput;
    private bool _previousHasGrabbedObjectState;
    private bool _previousHasObjectForGrab;

    public event Action<bool>? HasObjectForGrab;

    public event Action<bool>? HasGrabbedObject;

    public event Action? DriverSit;

    public override string Name => "TOWER CRANE";

    public Hook Hook { get; set; } = null!;

    public ObserveSetup FPPSetup { get; set; } = null!;

    public ObserveSetup TPPSetup { get; set; } = null!;

    public bool HasDriver { get; private set; }

    public Transform ExitPoint => _exitPoint;

    private float StepSpeed => speed_General * (Clock.Step / Clock.DefaultStep);

    public void RotateCabin(float value) => _boomRotationInput = value;

    public void MoveSlider(float value) => _trackMovingInput = value;

    public void MoveHook(float value) => _hookMovingInput = value;

    public void Grab() => Hook.Grab();

    public void Ungrab() => Hook.Ungrab();

    public void PutDriver(IDriver? driver)
    {
        (_driver, HasDriver) = (driver, true);
        driver?.Drive(DriverDriveArgs.Make(null));
        DriverSit?.Invoke();
    }

    public void OutDriver()
    {
        if (_exitPoint.IsAlive())
            _driver.IfAlive()?.StopDrive(DriverStopDriveArgs.Make(null).WithPosition(_exitPoint.Position));

        (_driver, HasDriver) = (null, false);
    }

    /// <summary>A crane that goes must not leave its load indestructible, nor its operator hidden for good.</summary>
    public override void Dispose()
    {
        if (Hook.IsAlive())
            Hook.Ungrab();

        OutDriver();
    }

    protected override void EachPhysicsStep()
    {
        boom_point_Rotation.AddLocalTorque(
            Vector3.Up * (StepSpeed * speed_Boom_Rotation * _boomRotationInput), ForceKind.VelocityChange);
        truck.AddLocalForce(Vector3.Forward * (StepSpeed * speed_Truck * _trackMovingInput), ForceKind.VelocityChange);
        hook_point_Rotation.AddLocalTorque(
            Vector3.Up * (StepSpeed * speed_Hook_Rotation * _hookRotationInput), ForceKind.VelocityChange);
        WindRope();
        truck.WakeUp();
        hook.WakeUp();
        Report(Hook.HasGrabbedObject, ref _previousHasGrabbedObjectState, HasGrabbedObject);
        Report(Hook.HasObjectToGrab, ref _previousHasObjectForGrab, HasObjectForGrab);
    }

    private static void Report(bool state, ref bool reported, Action<bool>? changed)
    {
        if (state == reported)
            return;

        reported = state;
        changed?.Invoke(state);
    }

    private void WindRope()
    {
        float longest = Vector3.Distance(hook.Position, truck.Position) + MostSlack;
        distance = Maths.Clamp(distance + _hookMovingInput * speed_Hook * StepSpeed, 0f, longest);
        joint.Reach = new AxisLimit(distance, joint.Reach.Bounciness);
    }
}
